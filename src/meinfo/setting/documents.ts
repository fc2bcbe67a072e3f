import type { QueryOf } from '@/navigation/navigate'
import type { Route } from '@/navigation/routes'

export interface MenuEntry {
  label: string
  route: Route
  query?: QueryOf<Route>
}

const document = (label: string, type: number): MenuEntry => ({ label, route: 'login/agreement/agreement', query: { type } })
const cancelling = (label: string): MenuEntry => ({ label, route: 'meinfo/setting/agreement/agreement' })
const permissions: MenuEntry = { label: 'APP设备权限清单', route: 'meinfo/deviceagreement/deviceagreement' }

export const settings: MenuEntry[] = [
  { label: '关于我们', route: 'meinfo/setting/about/about' },
  { label: '资质规则', route: 'meinfo/setting/rule/rule' },
  { label: '注销账号', route: 'meinfo/setting/logout/logout' },
]

export const about: MenuEntry[] = [document('软件隐私政策', 2), document('个人信息收集清单', 5)]

export const rules: { title: string; rows: MenuEntry[] }[] = [
  {
    title: '协议/规则',
    rows: [
      document('用户隐私政策', 2),
      document('用户注册协议', 32),
      cancelling('用户注销协议'),
      permissions,
      document('第三方共享个人信息清单', 5),
    ],
  },
  {
    title: '资质证照',
    rows: [
      { label: '营业执照', route: 'meinfo/vlzizhi/index', query: { type: 1 } },
      { label: '企业资质', route: 'meinfo/vlzizhi/index', query: { type: 2 } },
    ],
  },
]

export const agreements: MenuEntry[] = [
  document('Velmora网App用户注册协议', 32),
  cancelling('Velmora网用户注销协议'),
  document('Velmora网隐私政策', 2),
  { label: 'Velmora网App第三方共享个人信息清单', route: 'meinfo/infoshare/infoshare' },
  permissions,
]
