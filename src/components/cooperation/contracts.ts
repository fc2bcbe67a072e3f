import { api } from '@/api'
import { readRecord } from '@/api/answers'
import type { Id } from '@/api/types/values'
import { noteTopPage } from '@/navigation/navigate'
import { openSheet } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import ContractPhotosSheet from './ContractPhotosSheet.vue'
import ContractSheet from './ContractSheet.vue'

/** Takes the construction contract of a special-project task; resolves to whether it was saved. */
export const handInContract = async (id: Id) => Boolean(await openSheet<boolean>(ContractPhotosSheet, { id }))

/** Shows the contract of a special-project task, and begins its signing. */
export async function signContract(id: Id) {
  const isOnTop = noteTopPage()
  const task = readRecord(await withLoading('加载中', () => api.company.specialInfo.post({ id })))
  if (task && isOnTop()) await openSheet(ContractSheet, { task })
}
