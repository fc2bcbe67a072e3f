import { onMounted, shallowRef } from 'vue'
import type { ApiResponse } from '@/api/endpoint'
import { afterLogin } from '@/composables/records/useChanges'
import { useSideLoad } from '@/composables/records/useSideLoad'

/** The first rows of a list, for a block that shows no more of it. */
export function useFirstRows<Row>(limit: number, load: (paging: { page: number; limit: number }) => Promise<ApiResponse<Row[]>>) {
  const rows = shallowRef<Row[]>([])
  const begin = useSideLoad(async () => void (rows.value = (await load({ page: 1, limit })).result?.slice(0, limit) ?? []))
  onMounted(() => void begin())
  afterLogin(() => void begin())
  return rows
}
