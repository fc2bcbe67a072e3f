import type { EnterpriseRow } from '@/api/types/enterprises'

/** The event of a company being chosen in a list. */
export const cooperationClick = ({ id, yd_fee }: EnterpriseRow, loading_time: number) => ({
  event_name: 'cooperation_click',
  loading_time,
  en_eid: id,
  visit_time: Date.now(),
  yd_fee,
  process_progress: 20,
})
