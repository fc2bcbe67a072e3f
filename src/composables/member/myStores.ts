import { shallowRef, watch } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import type { MyStores, StoreKind } from '@/api/types/stores'
import { logins } from '@/app/session'
import { useRecord } from '@/composables/records/useRecord'
import { choose } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import { useStatusStore } from '@/store/status'

type StoreRole = 'legalPerson' | 'shopOwner' | 'salesman'

/** A service centre or a print shop that the member works for. */
export interface MyStore {
  id: number
  name: string
  role: StoreRole
  kind?: StoreKind
}

/** Each store once: who has several roles there has the first of these. */
function storesIn(found: MyStores | undefined): MyStore[] {
  const worked = (rows: MyStores['sign_service_staff'] | undefined, role: StoreRole) =>
    (rows ?? []).map(({ sign_service_id, title, sign_service_type }) => ({
      id: sign_service_id,
      name: title,
      role,
      kind: sign_service_type,
    }))
  const all: MyStore[] = [
    ...(found?.sign_service ?? []).map(({ id, title, sign_service_type }) => ({
      id,
      name: title,
      role: 'legalPerson' as const,
      kind: sign_service_type,
    })),
    ...worked(found?.sign_service_shopowner, 'shopOwner'),
    ...worked(found?.sign_service_staff, 'salesman'),
  ]
  return all.filter(({ id }, index) => all.findIndex((store) => store.id === id) === index)
}

const ask = async () => readRecord(await api.service.my_sign_service_list.get())

export const readMyStores = async () => storesIn(await ask())

/** Who has a store works there and not in an office of their own. */
export async function decideOffice() {
  const found = await ask()
  if (storesIn(found).length) useStatusStore().set_isOffice(false)
  else if (found?.enterprise?.length) useStatusStore().set_isOffice(await api.office.index_.get({}))
}

/** The one that was chosen last counts, then the one that the page was opened for. */
export const storeToShow = (stores: MyStore[], ...wanted: (number | undefined)[]) =>
  wanted.map((id) => stores.find((store) => store.id === Number(id))).find(Boolean) ?? stores[0]

/** Lets the member choose one of several. */
export async function pickStore(stores: MyStore[], present?: MyStore) {
  const place = await choose(
    stores.map(({ name }) => name),
    '选择服务中心',
    stores.findIndex(({ id }) => id === present?.id),
  )
  return place === undefined ? undefined : stores[place]
}

/** Makes it the store that all pages with a chooser open with. */
export const keepStore = (id: number) => writeStored('sign_service_id', id)

/**
 * The store that a page works on, for a `StoreChooser`. `load(opened)` finds it; `onChosen` runs then, and each
 * time that the member chooses another.
 */
export function useStoreChoice(onChosen: (store: MyStore) => void = () => {}) {
  const store = shallowRef<MyStore>()
  let opened = 0

  function choose(next: MyStore) {
    store.value = next
    keepStore(next.id)
    onChosen(next)
  }

  const stores = useRecord<MyStore[]>(
    async () => {
      const found = await readMyStores()
      return found.length ? found : undefined
    },
    (found) => choose(storeToShow(found, readStored('sign_service_id'), opened)!),
  )
  watch(logins, () => {
    store.value = undefined
    stores.load()
  })

  return {
    stores,
    store,
    choose,
    load(id = 0) {
      opened = id
      return stores.load()
    },
  }
}

export type StoreChoice = ReturnType<typeof useStoreChoice>
