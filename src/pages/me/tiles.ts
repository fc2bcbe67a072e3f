import type { IconName } from '@/components/icons'
import type { QueryOf } from '@/navigation/navigate'
import type { Route } from '@/navigation/routes'

export interface Tile {
  label: string
  icon: IconName
  /** Gives the icon a coloured ground. */
  tone?: 'ok' | 'soft' | 'urgent'
  /** What waits there. */
  count?: number
  /** Where it leads, or the name of what the page does. */
  to: Route | 'company' | 'identity' | 'promotion' | 'workbench'
  query?: QueryOf<Route>
}

interface Who {
  role: number
  /** An app store checks the app. */
  underReview: boolean
  isStaff: boolean
  /** What waits in the office of the member's company, if they may see one. */
  office?: number
}

const when = (shown: boolean, ...tiles: Tile[]) => (shown ? tiles : [])

/** The two large ways into the member's own part. */
export const entries = ({ role, underReview }: Who): Tile[] =>
  underReview
    ? []
    : [
        ...when(role === 1, { label: '在线简历', icon: 'file', to: 'recruit/myResume/index' }),
        ...when(role === 2, { label: '职位管理', icon: 'manage', to: 'recruit/positionManagement/index' }),
        { label: '我的权益', icon: 'star', to: 'meinfo/entitlement/entitlement', query: { headerIndex: 0 } },
      ]

export const blocks = ({ underReview, isStaff, office }: Who): { title: string; tiles: Tile[] }[] => [
  {
    title: 'Velmora福利',
    tiles: [
      { label: '任务中心', icon: 'task', tone: 'ok', to: 'meinfo/taskCenter/index' },
      { label: '推广码', icon: 'qr', tone: 'soft', to: 'meinfo/exclusiveCode/poster' },
      { label: '推广收益', icon: 'money', tone: 'urgent', to: 'promotion' },
      { label: '红包', icon: 'redPacket', tone: 'urgent', to: 'meinfo/redenvelope/index' },
    ],
  },
  {
    title: '平台服务',
    tiles: [
      ...when(!underReview, { label: '商城', icon: 'cart', to: 'pages_c/index_c/index_c' }),
      ...when(!underReview && office !== undefined, { label: '智能办公', icon: 'screen', to: 'office/office/office', count: office }),
      ...when(
        !underReview,
        { label: '服务中心', icon: 'shop', to: 'service/index/index' },
        { label: '入驻平台', icon: 'house', to: 'settle/settlelist/settlelist' },
      ),
      { label: '企业信息', icon: 'building', to: 'company' },
      { label: '实名认证', icon: 'shield', to: 'identity' },
      ...when(!underReview, { label: '我的关注', icon: 'heart', to: 'meinfo/follow/follow' }),
      { label: '地址管理', icon: 'location', to: 'meinfo/setting/address/address' },
      ...when(
        !underReview,
        { label: '发票抬头', icon: 'file', to: 'meinfo/invoice/index/index' },
        { label: '订单管理', icon: 'handshake', to: 'meinfo/orderlist/orderlist' },
      ),
    ],
  },
  {
    title: '系统工具',
    tiles: [
      { label: '系统设置', icon: 'settings', to: 'meinfo/setting/setting/index' },
      { label: '意见反馈', icon: 'edit', to: 'meinfo/feedback/feedback' },
      { label: '举报投诉', icon: 'report', to: 'meinfo/report/report' },
      ...when(isStaff, { label: '客服工作台', icon: 'headset', to: 'workbench' }),
    ],
  },
]
