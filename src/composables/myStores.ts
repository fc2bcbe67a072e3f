import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { useIndexStore } from '@/store/indexStore'

/** A service centre that the member works for. */
export interface MyStore {
  id: number
  name: string
}

/**
 * The member's service centres, each once: as its legal person, else as shop owner or salesman. Who has one
 * works there and not in an office of their own.
 */
export async function readMyStores(): Promise<MyStore[]> {
  const found = readRecord(await api.service.my_sign_service_list.get())
  const owned = (found?.sign_service ?? []).map(({ id, title }) => ({ id, name: title }))
  const worked = [...(found?.sign_service_shopowner ?? []), ...(found?.sign_service_staff ?? [])]
  const all = [...owned, ...worked.map(({ sign_service_id, title }) => ({ id: sign_service_id, name: title }))]
  if (all.length) useIndexStore().set_isOffice(false)
  else if (found?.enterprise?.length) useIndexStore().set_isOffice(await api.office.index_.get({}))
  return all.filter(({ id }, index) => all.findIndex((store) => store.id === id) === index)
}
