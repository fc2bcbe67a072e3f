import { isRefusal, takeFailure } from '@/api/failure'
import { pause } from '@/utils/time'
import { forgetPayment, isSame, openPaymentsFor, type OpenPayment } from './begunPayments'
import { payables } from './payables'

const ASK_MS = 2000
/** After so many unpaid answers, or so many failures, the question ends. */
const MOST_TURNS = 3

const stateOf = async ({ kind, order, isLost }: OpenPayment) => (isLost ? 'unclear' : payables[kind].state(order))

/** Asks until the answer is final, but not for ever; gives nothing once nobody waits for it. */
export async function findEnd(payment: OpenPayment, isAwaited: () => boolean = () => true) {
  let unpaid = 0
  let failed = 0
  while (isAwaited()) {
    const state = await stateOf(payment).catch(takeFailure)
    if (!isAwaited()) return
    if (state === 'paid') return 'paid'
    if (state === 'unpaid') unpaid++
    else if (typeof state === 'string') return 'unclear'
    else failed++
    if (unpaid === MOST_TURNS) return 'unpaid'
    if (failed === MOST_TURNS) return 'unclear'
    await pause(ASK_MS)
  }
}

/** What a page sells, with its order if that was there before any payment: somebody else may pay it. */
export interface Sale {
  item: string
  standing?: OpenPayment
}

/** Has an earlier payment of the item gone through meanwhile, or may it have? */
export async function findEarlier({ item, standing }: Sale): Promise<{ end: 'paid' | 'unclear'; payment: OpenPayment } | undefined> {
  const begun = openPaymentsFor(item)
  const others = standing && !begun.some((each) => isSame(each, standing)) ? [standing] : []
  let unclear: OpenPayment | undefined
  for (const payment of [...begun, ...others]) {
    try {
      const state = await stateOf(payment)
      if (state === 'paid') return { end: 'paid', payment }
      if (state === 'unclear' || (state === 'payable' && begun.includes(payment))) unclear ??= payment
    } catch (error) {
      if (!isRefusal(error)) throw error
      // There is no such order.
      takeFailure(error)
      forgetPayment(payment)
    }
  }
  return unclear && { end: 'unclear', payment: unclear }
}
