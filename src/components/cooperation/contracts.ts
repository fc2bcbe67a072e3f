import { api } from '@/api'
import type { Id } from '@/api/types/values'
import { openSheet } from '@/utils/feedback'
import ContractPhotosSheet from './ContractPhotosSheet.vue'
import ContractSheet from './ContractSheet.vue'

/** Takes the construction contract of a special-project task; resolves to whether it was saved. */
export const handInContract = async (id: Id) => Boolean(await openSheet<boolean>(ContractPhotosSheet, { id }))

/** Shows the contract of a special-project task, and begins its signing. */
export async function signContract(id: Id) {
  const { result: task } = await api.company.specialInfo.post({ id })
  await openSheet(ContractSheet, { task })
}
