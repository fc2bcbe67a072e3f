import type { SettleApplication } from '@/api/types/settling'
import { openPage, type Opening } from '@/navigation/navigate'

const TO_SIGN = '00'

/** Leads to the agreement that waits to be signed, else to how the application stands. */
export function openApplication(
  { apply_status, ums_reg_id }: Pick<SettleApplication, 'apply_status' | 'ums_reg_id'>,
  query: { id: number } | { type: number },
  how: Opening = 'push',
) {
  if (apply_status === TO_SIGN) openPage('settle/sign/sign', { id: ums_reg_id }, { how })
  else openPage('settle/result/result', query, { how })
}
