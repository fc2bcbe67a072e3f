import type { SoldAfterSaleRow } from '@/mall/endpoints/soldOrders'

const APPLIED = 0
export const RETURN_ASKED = 2
export const RETURN_AGREED = 4
const SENT_BACK = 5

const MONEY_ALONE = 1
const BY_PARCEL = 2
const TO_STORE = 3

/** As those who sell read them. */
export const afterSaleStates: Record<number, string> = {
  0: '待审核',
  1: '退款中',
  2: '待审核',
  3: '已拒绝',
  4: '待买家退货',
  5: '待收货',
  6: '已退款',
}

export type AfterSale = Pick<SoldAfterSaleRow, 'order_id' | 'apply_type' | 'refund_type' | 'remark'>
export type AfterSaleWork = 'remark' | 'review' | 'track' | 'receive'

interface Action {
  name: AfterSaleWork
  label: string
  when: (afterSale: AfterSale) => boolean
  strong?: boolean
}

const goesBack = ({ apply_type }: AfterSale) => [BY_PARCEL, TO_STORE].includes(apply_type)

const actions: Action[] = [
  { name: 'remark', label: '订单备注', when: () => true },
  {
    name: 'review',
    label: '退款审核',
    when: (each) => isReturnAsked(each) || (each.apply_type === MONEY_ALONE && each.refund_type === APPLIED),
    strong: true,
  },
  { name: 'track', label: '查看物流', when: ({ apply_type, refund_type }) => apply_type === BY_PARCEL && refund_type === SENT_BACK },
  {
    name: 'receive',
    label: '确认收货',
    when: (each) => (each.apply_type === MONEY_ALONE || goesBack(each)) && [RETURN_AGREED, SENT_BACK].includes(each.refund_type),
    strong: true,
  },
]

export const worksOf = (afterSale: AfterSale) => actions.filter(({ when }) => when(afterSale))

/** The next step is to have the goods sent back, not yet to pay. */
export const isReturnAsked = (afterSale: AfterSale) => goesBack(afterSale) && [APPLIED, RETURN_ASKED].includes(afterSale.refund_type)
