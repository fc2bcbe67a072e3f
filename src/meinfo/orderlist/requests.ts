import { api } from '@/api'
import type { BidTask } from '@/api/types/cooperation'
import type { Fact } from '@/components/FactList.vue'
import { modeFacts } from '../cooperationModes'

/** The lists of cooperation orders. */
export const requestStates = [
  { name: '待完成', key: 'waiting', read: api.company.usersWait.post },
  { name: '已完成', key: 'finished', read: api.company.usersFinish.post },
  { name: '已作废', key: 'voided', read: api.company.usersDelList.post },
] as const

export type RequestState = (typeof requestStates)[number]['key']

const BIDDING = 1
const PAID = 20
const REFUSED = 1
const ELECTRONIC = 1
const PAPER = 2

const isSet = (text: string | undefined) => Boolean(text) && text !== '0'

/** Refused orders are finished, too. */
const refusal = ({ is_use }: BidTask): Fact[] => (is_use === REFUSED ? [{ label: '授权状态：', value: '授权失败', tone: 'urgent' }] : [])

function letterFacts({ power_type, power_status, is_use, express_cname, express_no }: BidTask): Fact[] {
  if (!power_type) return []
  const isMailed = power_status === 1 && is_use !== REFUSED && power_type === PAPER
  const courier = isSet(express_cname) ? `【${express_cname}】` : ''
  return [
    { label: '授权书类型：', value: power_type === ELECTRONIC ? '电子版' : '纸质版' },
    ...(isMailed ? [{ label: '物流单号：', value: courier + (isSet(express_no) ? express_no : '-') }] : []),
  ]
}

export const factsOf = (request: BidTask, state: RequestState): Fact[] => [
  { label: '项目名称：', value: request.pro_name },
  ...modeFacts(request),
  ...(state === 'finished' ? [...refusal(request), ...letterFacts(request)] : []),
]

export type Act = 'cancel' | 'edit' | 'pay' | 'invoice' | 'letter' | 'download'

interface RequestButton {
  text: string
  /** None: the button only tells. */
  act?: Act
  kind?: 'primary' | 'soft' | 'plain'
}

export const isUnpaid = ({ pay_state }: Pick<BidTask, 'pay_state'>) => pay_state !== PAID

function letterButton({ type, power_type, power_status }: BidTask): RequestButton[] {
  if (type !== BIDDING) return []
  if (!power_status) return [power_type ? { text: '申请中', kind: 'plain' } : { text: '申请授权书', act: 'letter' }]
  return power_type === ELECTRONIC ? [{ text: '下载授权书', act: 'download' }] : []
}

/** What the member can do with an order, from left to right. */
export function buttonsOf(request: BidTask, state: RequestState): RequestButton[] {
  if (request.is_del) return []
  if (state === 'waiting' && isUnpaid(request)) {
    return [
      { text: '作废', act: 'cancel', kind: 'plain' },
      { text: '修改', act: 'edit', kind: 'soft' },
      { text: '支付授权费', act: 'pay', kind: 'primary' },
    ]
  }
  if (state !== 'finished' || request.is_use === REFUSED) return []
  return [...(request.invoice === 0 ? [{ text: '开发票', act: 'invoice', kind: 'plain' } as const] : []), ...letterButton(request)]
}

export const letterFiles = ({ empower }: Pick<BidTask, 'empower'>) => (empower ?? '').split(',').filter(Boolean)
