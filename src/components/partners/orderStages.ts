import type { ManagerType, OrderStage, PartnerOrder, ProjectCounts } from '@/api/types/serviceWork'
import { modes, openingDay } from '@/components/cooperation/orderFacts'
import { withCount } from '@/utils/formatNumber'
import { knownAmount } from '@/utils/money'

export type StageCounts = Partial<ProjectCounts & { wait: number }>

interface Stage {
  type: OrderStage
  name: string
  count: keyof StageCounts
}

const stages: Stage[] = [
  { type: 0, name: '待接受', count: 'wait' },
  { type: 1, name: '待确认', count: 'wait_count' },
  { type: 2, name: '打款中', count: 'bid_count' },
  { type: 3, name: '已中标', count: 'bid_finish_count' },
  { type: 4, name: '未中标', count: 'no_bid_count' },
]

/** The tabs of a list of orders. Only who answers for a centre sees what it has still to accept. */
export const stageTabs = (accepts: boolean, counts: StageCounts) =>
  stages.slice(accepts ? 0 : 1).map(({ type, name, count }) => ({ type, name: withCount(name, counts[count]) }))

/** In which list an order stands, and as what the member looks at it. */
export interface OrderView {
  stage: OrderStage
  identity: ManagerType
}

const MANAGER = 1
const SALESMAN = 5
const CENTRE = 6

/** The list of a centre's orders from the platform. They are answered there and can't be opened yet. */
export const isDispatched = ({ stage, identity }: OrderView) => stage === 0 && identity === CENTRE

const isWon = ({ state }: PartnerOrder) => state === 2

export const titleOf = ({ pro_num, company_name }: PartnerOrder, { identity }: OrderView) =>
  (identity === MANAGER ? pro_num : company_name) ?? ''

const authorisations = ['等待授权', '拒绝授权', '同意授权']

export function linesOf(order: PartnerOrder, view: OrderView) {
  const { pro_name, type, bid_date, status, is_use, price_num, confirm_price_num, price } = order
  const earns = view.identity !== SALESMAN && view.identity !== CENTRE
  const lines: [isShown: unknown, label: string, value: string][] = [
    [true, '项目名称：', pro_name],
    [modes[type], '合作模式：', modes[type]],
    [type !== 2 && view.stage, '开标日期：', openingDay(bid_date)],
    [isDispatched(view) && status, '授权状态：', authorisations[is_use] ?? ''],
    [isWon(order), '打款次数：', `${price_num || 0}/${confirm_price_num || 0}`],
    [isWon(order) && earns, '预估收益：', `+￥${knownAmount(price)}`],
  ]
  return lines.filter(([isShown]) => isShown).map(([, label, value]) => ({ label, value }))
}

/** The company has still payments to make. */
export const isPaying = ({ price_num, confirm_price_num }: PartnerOrder, { stage }: OrderView) =>
  stage === 2 && (price_num || 0) !== (confirm_price_num || 0)

/** What a card offers; `open` ones lead to the order itself. */
export function actionsOf(order: PartnerOrder, view: OrderView) {
  const isOpen = isDispatched(view) && !order.status
  return {
    answer: isOpen,
    contract: isWon(order),
    open: { 1: '提交中标结果', 2: '提交打款' }[view.stage as number],
  }
}
