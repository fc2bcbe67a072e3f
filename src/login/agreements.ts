import type { Agreement } from '@/components/login/agreement'

const document = (title: string, type: number): Agreement => ({
  title,
  route: 'login/agreement/agreement',
  query: { type },
})

export const loginAgreements = [document('《用户协议》', 1), document('《隐私政策》', 2), document('《一键登录协议》', 7)]

export const registerAgreements: Agreement[] = [
  document('《Velmora网用户服务条款》、', 1),
  { title: '《Velmora网隐私政策》', route: 'pages/webView/index', query: { name: 'user' } },
  document('和《一键登录协议》', 13),
]
