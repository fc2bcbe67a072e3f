import { reactive } from 'vue'
import type { StoreKind } from '@/api/types/stores'
import { useBankCard } from '@/composables/forms/useBankCard'
import { readAnybody, useIdCard } from '@/composables/forms/useIdCard'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import { toast } from '@/screen/feedback'
import { readStored } from '@/storage/storage'
import { COMPANY } from '../kinds'
import { dropDraft, keepDraft, readDraft } from './drafts'
import { emptyStore, type Entries } from './form'

/** What the application is for: a new store is 0. */
type Subject = () => { kind: StoreKind; storeId: number }

/** All that the member enters for a store, and what of it outlives the page. */
export function useEntries(subject: Subject) {
  const store = reactive(emptyStore())
  const idCard = useIdCard(readAnybody)
  const bankCard = useBankCard()
  const account = useBankCard()
  const draft = () => readDraft(subject().kind, subject().storeId)

  const entries = (): Entries => ({
    store: { ...store },
    idCard: { ...idCard.card },
    bankCard: { ...bankCard.card },
    account: { ...account.card },
  })

  function fill(given: Entries | undefined) {
    if (!given) return
    Object.assign(store, given.store)
    Object.assign(idCard.card, given.idCard)
    Object.assign(bankCard.card, given.bankCard)
    Object.assign(account.card, given.account)
  }

  /** The entries as they were brought or put aside; empty while there is nothing to lose. */
  let saved = ''
  const state = () => JSON.stringify(entries())
  const {
    saved: drop,
    takeBack,
    ...ways
  } = useUnsaved(
    () => `settle ${subject().kind} ${subject().storeId}`,
    () => (saved && state() !== saved ? entries() : undefined),
  )

  return {
    store,
    idCard,
    bankCard,
    account,
    entries,
    fill,
    hasDraft: () => Boolean(draft()),

    /** Goes on from what the member has put aside, or has left behind here. */
    begin(change: Partial<typeof store> = {}) {
      store.tel_num ||= readStored('userPhone') ?? ''
      const kept = draft()
      fill(kept)
      Object.assign(store, change)
      saved = state()
      fill(takeBack())
      if (kept) toast(store.types === COMPANY ? '已恢复暂存内容，证件和银行卡号需重新填写' : '已恢复暂存内容', 3000)
    },

    keep() {
      const isKept = keepDraft(subject().kind, subject().storeId, entries())
      if (isKept) saved = state()
      toast(isKept ? '暂存成功' : '暂存失败，请重试')
    },

    unsaved: {
      ...ways,
      saved() {
        saved = ''
        drop()
        dropDraft(subject().kind, subject().storeId)
      },
    },
  }
}
