import type { WonBidQuery } from '@/api/types/enterprises'
import type { Id } from '@/api/types/values'
import { rangeText } from '@/components/form/dateRange'

export type BidNeeds = Omit<WonBidQuery, 'id' | 'page' | 'pro_name'>

/** What the records of a list must have besides their names. */
export interface Needs {
  bids?: BidNeeds
  personnel?: Id
  grade?: string
}

export const noBidNeeds = (): BidNeeds => ({
  project_manager: '',
  bid_begin_time: '',
  bid_end_time: '',
  pro_start: '',
  pro_end: '',
})

const sumsText = (from: Id, to: Id) => (from || to ? `${from || 0}~${to || '不限'}元` : '')

export const daysText = ({ bid_begin_time: start, bid_end_time: end }: BidNeeds) => rangeText({ start, end })

export const bidsText = (needs: BidNeeds) =>
  [needs.project_manager, daysText(needs), sumsText(needs.pro_start, needs.pro_end)].filter(Boolean).join('，')
