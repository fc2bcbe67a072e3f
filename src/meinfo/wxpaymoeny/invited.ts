import dayjs from 'dayjs'
import type { Invited } from '@/api/types/wallet'
import type { DateRange } from '@/components/form/dateRange'

/** From the same day of the month before, or its last one, until today. */
export const lastMonth = (today = dayjs()): DateRange => ({
  start: today.subtract(1, 'month').format('YYYY-MM-DD'),
  end: today.format('YYYY-MM-DD'),
})

/** By the promoter, not by somebody whom the promoter had invited. */
export const isDirect = ({ inviter_id, identity_inv_member_id }: Pick<Invited, 'inviter_id' | 'identity_inv_member_id'>) =>
  inviter_id === identity_inv_member_id
