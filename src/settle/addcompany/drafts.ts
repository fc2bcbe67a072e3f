import type { StoreKind } from '@/api/types/stores'
import { readStored, writeStored } from '@/utils/storage'
import { draftOf, type Entries } from './form'

/** What a member has put aside, by the store that it upgrades; a new store is 0. */
export interface Drafts {
  member_id: string
  stores: Record<number, Entries | undefined>
}

declare module '@/utils/storedKeys' {
  interface StoredKeys {
    /** Applications that were put aside, of service centres and of print shops. */
    settle_1: Drafts
    settle_2: Drafts
  }
}

const owner = () => String(readStored('member_id') ?? '')

function ownDrafts(kind: StoreKind): Drafts {
  const kept = readStored(`settle_${kind}`)
  return kept?.stores && kept.member_id === owner() ? kept : { member_id: owner(), stores: {} }
}

const write = (kind: StoreKind, store: number, draft?: Entries) => {
  const { member_id, stores } = ownDrafts(kind)
  return writeStored(`settle_${kind}`, { member_id, stores: { ...stores, [store]: draft } })
}

export const readDraft = (kind: StoreKind, store: number) => ownDrafts(kind).stores[store]

/** False when the phone has no room for it. */
export const keepDraft = (kind: StoreKind, store: number, entries: Entries) => write(kind, store, draftOf(entries))

export const dropDraft = (kind: StoreKind, store: number) => void write(kind, store)
