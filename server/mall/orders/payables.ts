import type { PaidThing, PayResult, PayType } from '../../../src/mall/endpoints/orders'
import { unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { takePayments } from '../../orders/payments'
import { moneyText } from '../money'

/** Anything that the mall's cashier takes money for. */
export interface Payable {
  title: string
  price: number
  /** The buyer's `member_id`. */
  uid: number
  paid: 0 | 1
  pay_type: PayType
  types: PayType[]
  /** From then on it is too late. */
  stop_time: number
  /** The money is there; refuses when it can't be taken. */
  settle: (pay_type: PayType) => void
  /** What the page after the payment says, besides how it was paid. */
  result: Omit<PayResult, 'order_pay_info'> & { order_pay_info: Omit<NonNullable<PayResult['order_pay_info']>, 'paid' | 'pay_type'> }
}

declare module '../../core/db' {
  interface Db {
    /** Payments that went on at WeChat or Alipay. */
    mallPayments: (PaidThing & { pay_type: PayType })[]
  }
}

seed('mallPayments', [])

type FindPayable = (db: Db, order_id: string) => Payable | undefined

const kinds = new Map<string, FindPayable>()

/** Lets things of this kind be paid at the mall's cashier, by the `from_type` that pages send; "" are orders. */
export const takeMallPayments = (fromType: string, find: FindPayable) => void kinds.set(fromType, find)

export const findPayable = (db: Db, { order_id, from_type }: PaidThing) => kinds.get(from_type ?? '')?.(db, String(order_id))

export const isTooLate = ({ paid, pay_type, stop_time }: Payable) => !paid && pay_type !== 'offline' && stop_time <= unixNow()

const beginPayment = takePayments('mall', (db, id) => {
  const begun = db.mallPayments[id - 1]
  const payable = begun && findPayable(db, begun)
  if (!payable || isTooLate(payable)) return undefined
  const { title, price, paid, settle } = payable
  return { title, price: moneyText(price), isPaid: paid === 1, settle: () => settle(begun.pay_type) }
})

/** The address of the page on which the buyer pays. */
export const payPage = (db: Db, { order_id, from_type }: PaidThing, pay_type: PayType) =>
  beginPayment(db.mallPayments.push({ order_id, from_type, pay_type })).acc_resp_fields.code
