import { isRefusal, isUnclear, takeFailure } from '@/api/failure'
import type { Id } from '@/api/types/values'
import { forgetPayment, rememberPayment, type OpenPayment, type Receipt } from './begunPayments'
import { BALANCE } from './mallPayable'
import { payables, type Payable, type PayableKind, type PayingPlace, type PayMethod } from './payables'

/** What a tap buys. */
export interface Purchase {
  kind: PayableKind
  /** Makes the order, at the price that the user has read. */
  order: (sum: string) => Promise<Id>
  /** Where its payment goes on, when making the order has begun it. */
  begun?: () => PayingPlace
  /** Whether the page, loaded anew, shows that the balance has paid: for an order whose number got lost. */
  isTaken?: () => boolean
  /** Comes back with `onPaid`, even after a new start of the app. */
  receipt: Receipt
}

/** Makes the order. One that takes the balance at once may have done so, even if its answer gets lost. */
export async function placeOrder({ kind, order, begun, receipt }: Purchase, item: string, sum: string, way: PayMethod) {
  const made = await order(sum).then(
    (order) => ({ order }),
    (error) => {
      if (!begun || way !== BALANCE || !isUnclear(error)) throw error
      takeFailure(error)
      return { order: '', isLost: true }
    },
  )
  const payment: OpenPayment = { kind, item, sum, receipt, ...made, since: Date.now() }
  // Money may flow from here on, whether an answer comes or not.
  rememberPayment(payment)
  return payment
}

export async function beginPayment(payment: OpenPayment, method: PayMethod) {
  const payable: Payable = payables[payment.kind]
  try {
    return await payable.begin(payment.order, method)
  } catch (error) {
    if (isRefusal(error)) forgetPayment(payment)
    throw error
  }
}
