import { ApiFailure, isUnclear, LOGIN_CHANGED, takeFailure } from '@/api/failure'
import { findNew, tellLoss, type Find } from '@/api/ledger/ledger'
import { allLines, linesFor, strike, write, type Line } from '@/api/ledger/lines'
import type { Id } from '@/api/types/values'
import { knownAmount } from '@/utils/money'
import { pause } from '@/utils/time'
import { BALANCE } from './mallPayable'
import { payables, type Payable, type PayableKind, type PayingPlace, type PayMethod } from './payables'

/** What the page after a payment is told. */
export type Receipt = Record<string, string | number>

/** What a payment is for. Its state tells whether it is paid. */
export interface PaidOrder {
  kind: PayableKind
  /** Left out as long as its number isn't known. */
  order?: Id
  receipt: Receipt
}

declare module '@/api/ledger/lines' {
  interface Line {
    /** Of a payment, whose `content` is the sum in yuan. */
    paid?: PaidOrder
  }
}

export type Payment = Line & { paid: PaidOrder }

const isPayment = (line: Line): line is Payment => Boolean(line.paid)
export const paymentsFor = (item: string) => linesFor(item).filter(isPayment)
/** The one whose page is open. */
export const newestPayment = () => allLines().filter(isPayment).at(-1)

/** What a tap buys. */
export interface Purchase {
  kind: PayableKind
  /** Makes the order, at the price that the user has read. */
  order: (sum: string) => Promise<Id>
  /** Where its payment goes on, when making the order has begun it. */
  begun?: () => PayingPlace
  /** Finds what shows that the balance has paid, for an order whose number got lost. */
  find?: Find
  /** Comes back with `onPaid`, even after a new start of the app. */
  receipt: Receipt
}

/** Without an answer, or with one that nobody has heard, the money may have gone. */
const isOpen = (error: unknown) => isUnclear(error) || !(error instanceof ApiFailure) || error.code === LOGIN_CHANGED

/**
 * Makes the order and begins its payment, which stands in the ledger before any money can flow. Gives where it goes on;
 * without a place it is paid.
 */
export async function beginPayment({ kind, order, begun, find, receipt }: Purchase, item: string, sum: string, method: PayMethod) {
  const { what, begin }: Payable = payables[kind]
  const payment: Payment = {
    subject: item,
    words: `${what} ¥${knownAmount(sum)} `,
    content: sum,
    since: Date.now(),
    before: [],
    paid: { kind, receipt },
  }
  const takesAtOnce = method === BALANCE
  if (takesAtOnce && begun) write(payment)
  try {
    payment.paid.order = await order(sum)
    if (takesAtOnce) write(payment)
    const place = begun ? begun() : await begin(payment.paid.order, method)
    if (place) write(payment)
    return { payment, place }
  } catch (error) {
    if (!takesAtOnce || !isOpen(error)) strike(payment)
    if (!takesAtOnce || !isUnclear(error)) throw error
    takeFailure(error)
  }
  if (!(await findNew(payment, find)) && !(await findPaid([payment]))) throw tellLoss(payment)
  return { payment }
}

const stateOf = async ({ kind, order }: PaidOrder) => (order ? payables[kind].state(order) : 'unclear')

const ASK_MS = 2000
/** So many unpaid answers after the first one, or so many failures, end the question. */
const MOST_TURNS = 3

/** Asks until the answer is final, but not for ever; gives nothing once nobody waits for it. */
export async function findEnd({ paid }: Payment, isAwaited: () => boolean = () => true) {
  let unpaid = 0
  let failed = 0
  while (isAwaited()) {
    const state = await stateOf(paid).catch(takeFailure)
    if (!isAwaited()) return
    if (state === 'paid') return 'paid'
    if (state === 'unpaid') unpaid++
    else if (typeof state === 'string') return 'unclear'
    else failed++
    if (unpaid > MOST_TURNS) return 'unpaid'
    if (failed === MOST_TURNS) return 'unclear'
    await pause(ASK_MS)
  }
}

/** The first of them that is paid. */
export async function findPaid(payments: Payment[]) {
  for (const payment of payments) {
    const state = await stateOf(payment.paid).catch((error) => void takeFailure(error))
    if (state === 'paid') return payment
  }
}
