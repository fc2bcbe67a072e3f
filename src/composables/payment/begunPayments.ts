import type { Id } from '@/api/types/values'
import { readStored, writeStored } from '@/storage/storage'
import type { PayableKind } from './payables'

/** What the page after a payment is told. */
export type Receipt = Record<string, string | number>

/** A payment that the app has begun and not heard the end of. */
export interface OpenPayment {
  kind: PayableKind
  order: Id
  /** The order's number got lost, and nobody can ask for its state. */
  isLost?: boolean
  /** Names what it pays for. */
  item: string
  /** In yuan, as it stood on the screen. */
  sum: string
  receipt: Receipt
  /** Milliseconds. */
  since: number
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    openPayments: OpenPayment[]
  }
}

/** Nobody pays on a payment page that is older. */
const LONGEST_MS = 24 * 60 * 60 * 1000

export const isSame = (one: OpenPayment, other: OpenPayment) => one.kind === other.kind && one.order === other.order

const all = () => (readStored('openPayments') ?? []).filter(({ since }) => Date.now() - since < LONGEST_MS)

export const openPaymentsFor = (item: string) => all().filter((payment) => payment.item === item)

/** The one whose page is open. */
export const newestPayment = () => all().at(-1)

const without = (payment: OpenPayment) => all().filter((each) => !isSame(each, payment))

export const rememberPayment = (payment: OpenPayment) => writeStored('openPayments', [...without(payment), payment])

export const forgetPayment = (payment: OpenPayment) => writeStored('openPayments', without(payment))
