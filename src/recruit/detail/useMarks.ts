import { ref } from 'vue'
import { api } from '@/api'
import { sendOrFind } from '@/api/renewals'
import type { MarkType } from '@/api/types/marks'
import type { Id } from '@/api/types/values'
import { requireLogin } from '@/app/session'
import { askText } from '@/components/form/askText'
import { useTask } from '@/composables/actions/useTask'
import { useLeadOn } from '@/composables/page/useLeadOn'
import { handBack } from '@/composables/page/usePageOffers'
import { goBack, noteTopPage } from '@/navigation/navigate'
import { noteWork } from '@/screen/loading'

interface Subject {
  /** As the marks name it. */
  id: Id
  /** As the list below names it. */
  listId: number
  favorite: unknown
  unsuitable: unknown
  /** When the server was asked for them. */
  asked: number
}

interface Options {
  type: MarkType
  /** Lets a tap through. */
  accept: () => boolean
  onFavorite: (on: boolean) => void
  onUnsuitable: (reason: string) => void
  /** The server has taken it out of its lists, or back into them. */
  onListed: () => void
  /** Loads the subject again, which reads its marks. */
  renew: () => unknown
}

const LEAVE_MS = 2000

/**
 * The member's marks on a post or a worker. The server toggles them: a second call before the first
 * has ended would undo it.
 */
export function useMarks({ type, accept, onFavorite, onUnsuitable, onListed, renew }: Options) {
  const favorite = ref(false)
  const unsuitable = ref(false)
  let subject: Subject | undefined
  let favouring: Id | undefined
  /** The last change that has reached the server: an answer from before doesn't know of it. */
  let changed: { id: Id; at: number } | undefined

  /** Without an answer the subject itself tells whether its mark has changed. */
  async function send(id: Id, mark: () => Promise<unknown>, isChanged: (subject: Subject) => boolean) {
    const findChange = async () => {
      await renew()
      return subject!.id === id && isChanged(subject!)
    }
    await sendOrFind(() => noteWork(mark()), findChange)
    changed = { id, at: Date.now() }
  }

  async function toggleFavorite() {
    if (!requireLogin() || favouring !== undefined || !accept()) return
    const { id } = subject!
    const before = favorite.value
    favorite.value = !before
    onFavorite(!before)
    favouring = id
    try {
      await send(
        id,
        () => api.work.mark_favorite({ fid: id, type }),
        (now) => Boolean(now.favorite) !== before,
      )
    } catch (error) {
      if (subject!.id === id) favorite.value = before
      throw error
    } finally {
      favouring = undefined
    }
  }

  const leadOn = useLeadOn()
  async function markUnsuitable({ id, listId }: Subject, on: boolean, notes = '') {
    const isOnTop = noteTopPage()
    if (on) onUnsuitable(notes)
    await send(
      id,
      () => api.work.mark_unsuitable({ mark_id: id, notes, type }),
      (now) => Boolean(now.unsuitable) === on,
    )
    onListed()
    if (subject!.id !== id) return
    unsuitable.value = on
    if (!on || !isOnTop()) return
    handBack('removeFromList', listId)
    leadOn(LEAVE_MS, () => {
      if (subject!.id === id && unsuitable.value) goBack()
    })
  }

  /** "不合适" asks for a reason first, and takes none for an answer, too; "取消标记" doesn't ask. */
  const { run: toggleUnsuitable } = useTask(async () => {
    const marked = subject!
    if (unsuitable.value) return markUnsuitable(marked, false)
    const send = (reason: string) => markUnsuitable(marked, true, reason)
    await askText({ title: '标记不合适', placeholder: '请输入不合适原因', maxlength: 200, send })
  })

  return {
    favorite,
    unsuitable,
    toggleFavorite,
    toggleUnsuitable,

    /** Takes the marks that the server tells of what the page shows now. */
    read(next: Subject) {
      subject = next
      if (changed && changed.id === next.id && next.asked <= changed.at) return
      if (favouring !== next.id) favorite.value = Boolean(next.favorite)
      unsuitable.value = Boolean(next.unsuitable)
    },
  }
}
