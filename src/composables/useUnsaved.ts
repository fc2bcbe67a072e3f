import { onBackPress, onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { confirm } from '@/utils/feedback'
import { isLeaving, leavePages } from '@/utils/navigate'
import { keepTyped, presentUser } from '@/utils/user'
import { isCovered } from './useLayer'

/**
 * Keeps what is typed from getting lost on the way back; `input` gives what is not stored yet. Pages also close
 * without a question: by the browser's own way back, when another member logs in, or with the app.
 */
export function useUnsaved<Input>(page: () => string, input: () => Input | undefined) {
  let left = false
  let hidden = false
  /** Until then something may still wait here from the last time. */
  let begun = false
  const { typed } = presentUser()

  /** Leaves behind what there is to lose. */
  function keep() {
    const unsent = left ? undefined : input()
    if (unsent) typed.set(page(), unsent)
    else if (begun) typed.delete(page())
    keepTyped()
  }

  /** Leaves without a question, unless the user has left by themselves. */
  function close(go: () => void = leavePages) {
    typed.delete(page())
    keepTyped()
    if (left) return
    left = true
    go()
  }

  async function leave() {
    if (isLeaving()) return
    if (!input() || (await confirm({ content: '内容尚未保存，确定要离开吗？' }))) close()
  }

  onBackPress(() => {
    if (left || isCovered() || !input()) return false
    leave()
    return true
  })
  onHide(() => {
    keep()
    hidden = true
  })
  onShow(() => {
    if (hidden) typed.delete(page())
    hidden = false
  })
  onUnload(() => {
    keep()
    left = true
  })

  return {
    leave,
    close,
    /** What was left behind here the last time, once. */
    takeBack() {
      begun = true
      const unsent = left ? undefined : (typed.get(page()) as Input | undefined)
      if (unsent) typed.delete(page())
      return unsent
    },
  }
}

interface RecordOptions {
  /** What was left behind stands in the form again: for one without numbers of papers and cards, and without state beside it. */
  returns?: boolean
}

/** The same for the form of a record: it is unsaved once it differs from what had loaded. */
export function useUnsavedRecord(page: () => string, form: { data?: object }, { returns = false }: RecordOptions = {}) {
  let loaded: string | undefined
  const entered = () => JSON.stringify(form.data)
  const ways = useUnsaved(page, () => (form.data && entered() !== loaded ? (returns ? form.data : {}) : undefined))
  watch(
    () => form.data,
    (data) => {
      loaded = entered()
      if (data && returns) Object.assign(data, ways.takeBack())
    },
    { flush: 'sync' },
  )
  return { ...ways, saved: () => void (loaded = entered()) }
}
