import { quietly } from '@/api/failure'
import { sendEntered } from '@/api/ledger/ledger'
import { allLines, inWords, linesFor, write, type Line } from '@/api/ledger/lines'
import { renewPage } from '@/api/renewals'
import type { Id } from '@/api/types/values'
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
  /** Whether the balance shows that it has paid this sum, for an order whose number got lost. */
  isTaken?: (sum: string) => boolean
  /** Comes back with `onPaid`, even after a new start of the app. */
  receipt: Receipt
}

const stateOf = async ({ kind, order }: PaidOrder) => (order ? payables[kind].state(order) : 'unclear')

export const isPaid = async ({ paid }: Payment) => (await quietly(stateOf(paid))) === 'paid'

/**
 * Makes the order and begins its payment, which stands in the ledger before any money can flow. Gives where it goes on;
 * without a place it is paid.
 */
export async function beginPayment({ kind, order, begun, isTaken, receipt }: Purchase, item: string, sum: string, method: PayMethod) {
  const { what, begin }: Payable = payables[kind]
  const payment: Payment = { subject: item, words: inWords(what, sum), content: sum, since: Date.now(), paid: { kind, receipt } }

  async function start() {
    const number = (payment.paid.order = await order(sum))
    return { place: begun ? begun() : await begin(number, method) }
  }
  async function findTaken() {
    await renewPage()
    return isTaken?.(sum) || (await isPaid(payment)) ? { place: undefined } : undefined
  }

  // Only the balance pays without the user.
  const { place } = method === BALANCE ? await sendEntered(payment, start, findTaken) : await start()
  if (place) write(payment)
  return { payment, place }
}

const ASK_MS = 2000
/** So many unpaid answers after the first one, or so many failures, end the question. */
const MOST_TURNS = 3

/** Asks until the answer is final, but not for ever; gives nothing once nobody waits for it. */
export async function findEnd({ paid }: Payment, isAwaited: () => boolean) {
  let unpaid = 0
  let failed = 0
  while (isAwaited()) {
    const state = await quietly(stateOf(paid))
    if (!isAwaited()) return
    if (state === 'unpaid') unpaid++
    else if (state) return state
    else failed++
    if (unpaid > MOST_TURNS) return 'unpaid'
    if (failed === MOST_TURNS) return 'unclear'
    await pause(ASK_MS)
  }
}
