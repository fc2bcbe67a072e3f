import { shallowRef } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import { afterLogin } from '@/composables/records/useChanges'
import { useBlockLoad } from './useBlockLoad'

/** The first rows of a list, for a block that shows no more of it. */
export function useFirstRows<Row>(limit: number, load: (paging: { page: number; limit: number }) => Promise<ApiResponse<Row[]>>) {
  const rows = shallowRef<Row[]>([])
  const begin = useBlockLoad(async () => void (rows.value = (await load({ page: 1, limit })).result?.slice(0, limit) ?? []))
  afterLogin(() => void begin())
  return rows
}
