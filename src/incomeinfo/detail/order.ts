import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { together } from '@/api/failure'
import type { StoredOrder } from '@/api/types/cooperation'
import type { BidResult, DuePayment, MadePayment } from '@/api/types/fees'
import { readExtras } from '@/components/cooperation/orderExtras'
import { modes, openingDay, placeText, splitTexts } from '@/components/cooperation/orderFacts'
import type { Fact } from '@/components/FactList.vue'
import { numberToChinese } from '@/utils/formatNumber'
import { yuan } from '@/utils/money'

/** What there is to do: report the bid's result, wait for the platform to check it, report payments, or nothing more. */
export type Phase = 'report' | 'checking' | 'won' | 'lost'

export interface OrderDetail {
  phase: Phase
  order: StoredOrder
  result?: BidResult
  due: DuePayment[]
  paid: MadePayment[]
}

/** The platform's word on the order counts for more than what was reported. */
export function phaseOf(state: number, result: Pick<BidResult, 'bid_status'> | undefined): Phase {
  if (state === 2) return 'won'
  if (state === 3) return 'lost'
  return (result?.bid_status ?? 0) === 0 ? 'report' : 'checking'
}

/** `type` is 2 for who has brought the company in, else 1. */
export async function readOrder({ id, type }: { id: number; type: 1 | 2 }): Promise<OrderDetail | undefined> {
  const [reported, brief] = await together([api.money.getBidResult.get({ id, type }), api.company.getBriefInfo.post({ id })])
  const order = readRecord(brief)
  if (!order) return
  const result = readRecord(reported)
  const phase = phaseOf(order.state, result)
  if (phase !== 'won' || !result) return { phase, order, result, due: [], paid: [] }

  const [due, paid] = await together([
    api.money.get_order_price_list.get({ bid: id, type }),
    api.money.get_order_actual_price_list.get({ bid: id, type }),
  ])
  return { phase, order, result, due: readRecord(due)?.pay_num_list ?? [], paid: readPage(paid).rows }
}

export const projectRows = ({ order }: OrderDetail): Fact[] => [
  { label: '项目名称', value: order.pro_name },
  { label: '合作模式', value: modes[order.type] },
  { label: '发标单位/地区', value: placeText(readExtras(order.extend_text).address, order.pro_unit) },
  ...(order.type === 1 ? [{ label: '开标日期', value: openingDay(order.bid_date) }] : []),
]

export function moreProjectRows({ order }: OrderDetail, openTender: () => void): Fact[] {
  const person = order.enterprise_bid_personal
  return [
    { label: '发标金额', value: yuan(order.bid_price) },
    { label: '专人服务电话', value: order.jlr_phone },
    { label: '联营合作人姓名', value: person?.personal_name },
    { label: '联营合作人身份证', value: person?.personal_idcard_num },
    { label: '联营合作人电话', value: person?.personal_tel },
    ...(order.pro_file ? [{ label: '招标文件', value: '查看文件', action: openTender }] : []),
  ]
}

export const companyRows = ({ order }: OrderDetail): Fact[] => [
  { label: '企业资质', value: splitTexts(order.qualifications).length ? splitTexts(order.qualifications) : '-' },
  { label: '企业名称', value: order.company_name },
  { label: '建企地址', value: order.company_address },
]

/** The server counts no further than four. */
const timesText = (count: number | undefined) => (count === 4 ? '4次及以上' : `${count || 0}次`)

export const resultRows = ({ order, result }: OrderDetail, openContract: () => void): Fact[] => [
  { label: '中标结果', value: '已中标', tone: 'ok' },
  { label: '施工合同', value: '下载施工合同', action: openContract },
  { label: '中标日期', value: order.bid_time?.slice(0, 10) },
  { label: '施工日期', value: [result?.construction_time, result?.completion_time].filter(Boolean).join(' ~ ') },
  { label: '施工金额', value: yuan(result?.content) },
  { label: '服务费', value: yuan(result?.service_fee) },
  { label: '打款次数', value: timesText(result?.price_num) },
]

/** 首次, 二次, 三次 … by place. */
export const turnOf = (place: number) => `${place ? numberToChinese(place + 1) : '首'}次`
