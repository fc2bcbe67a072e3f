import { ref } from 'vue'
import { api } from '@/api'
import type { MarkType } from '@/api/types/marks'
import type { Id } from '@/api/types/values'
import { requireLogin } from '@/app/session'
import { useLeave } from '@/composables/useLeave'
import { handBack } from '@/composables/usePageOffers'
import { noteWork } from '@/utils/loading'
import { goBack, noteTopPage } from '@/utils/navigate'
import { restTaps } from '@/utils/taps'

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
}

const LEAVE_MS = 2000

/**
 * The member's marks on a post or a worker. The server toggles them: a second call before the first
 * has ended would undo it.
 */
export function useMarks({ type, accept, onFavorite, onUnsuitable, onListed }: Options) {
  const favorite = ref(false)
  const unsuitable = ref(false)
  const asking = ref(false)
  const reason = ref('')
  const sending = ref(false)
  let subject: Subject | undefined
  let favouring: Id | undefined
  /** The last change that has reached the server: an answer from before doesn't know of it. */
  let changed: { id: Id; at: number } | undefined

  async function toggleFavorite() {
    if (!requireLogin() || favouring !== undefined || !accept()) return
    const { id } = subject!
    const before = favorite.value
    favorite.value = !before
    restTaps()
    onFavorite(!before)
    favouring = id
    try {
      await noteWork(api.work.mark_favorite({ fid: id, type }))
      changed = { id, at: Date.now() }
    } catch (error) {
      if (subject!.id === id) favorite.value = before
      throw error
    } finally {
      favouring = undefined
    }
  }

  const leave = useLeave()
  async function toggleUnsuitable() {
    if (sending.value) return
    const { id, listId } = subject!
    const isOnTop = noteTopPage()
    const marking = !unsuitable.value
    if (marking) onUnsuitable(reason.value)
    sending.value = true
    try {
      await noteWork(api.work.mark_unsuitable({ mark_id: id, notes: reason.value, type }))
      changed = { id, at: Date.now() }
    } finally {
      sending.value = false
    }
    asking.value = false
    onListed()
    if (subject!.id !== id) return
    unsuitable.value = marking
    if (!marking || !isOnTop()) return
    handBack('removeFromList', listId)
    leave(LEAVE_MS, () => {
      if (subject!.id === id && unsuitable.value) goBack()
    })
  }

  return {
    favorite,
    unsuitable,
    /** The reason dialog: open, its text, and whether it waits for the answer. */
    asking,
    reason,
    sending,
    toggleFavorite,
    toggleUnsuitable,

    /** Takes the marks that the server tells of what the page shows now. */
    read(next: Subject) {
      if (subject?.id !== next.id) reason.value = ''
      subject = next
      if (changed?.id === next.id && next.asked <= changed.at) return
      if (favouring !== next.id) favorite.value = Boolean(next.favorite)
      unsuitable.value = Boolean(next.unsuitable)
    },

    /** "不合适" asks for a reason first, "取消标记" doesn't. */
    choose() {
      if (unsuitable.value) return toggleUnsuitable()
      asking.value = true
    },
    cancel() {
      if (sending.value) return
      asking.value = false
      reason.value = ''
    },
  }
}
