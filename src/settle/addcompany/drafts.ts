import type { StoreKind } from '@/api/types/stores'
import { readStored, writeStored } from '@/storage/storage'
import { draftOf, type Entries } from './form'

/** What a member has put aside, by the store that it upgrades; a new store is 0. */
interface Drafts {
  stores: Record<number, Entries | undefined>
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** Applications that were put aside, of service centres and of print shops. */
    settle_1: Drafts
    settle_2: Drafts
  }
}

const read = (kind: StoreKind) => readStored(`settle_${kind}`)?.stores ?? {}

const write = (kind: StoreKind, store: number, draft?: Entries) =>
  writeStored(`settle_${kind}`, { stores: { ...read(kind), [store]: draft } })

export const readDraft = (kind: StoreKind, store: number) => read(kind)[store]

/** False when the phone has no room for it. */
export const keepDraft = (kind: StoreKind, store: number, entries: Entries) => write(kind, store, draftOf(entries))

export const dropDraft = (kind: StoreKind, store: number) => void write(kind, store)
