import { onBackPress, onUnload } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { confirm } from '@/utils/feedback'
import { isLeaving, leavePages } from '@/utils/navigate'
import { readStored } from '@/utils/storage'
import { isCovered } from './useLayer'

/** Input of pages that closed without a question: the browser's own way back can't be held up. */
const leftBehind = new Map<string, unknown>()

/** Keeps what is typed from getting lost on the way back; `input` gives what is not stored yet. */
export function useUnsaved<Input>(page: () => string, input: () => Input | undefined) {
  let left = false
  /** Whoever logs in later gets nothing of it. */
  let owner = readStored('member_id')
  const key = () => `${(owner ||= readStored('member_id'))} ${page()}`

  /** Leaves without a question, unless the user has left by themselves. */
  function close(go: () => void = leavePages) {
    leftBehind.delete(key())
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
  onUnload(() => {
    const typed = left ? undefined : input()
    if (typed) leftBehind.set(key(), typed)
    left = true
  })

  return {
    leave,
    close,
    /** What was left behind here the last time, once. */
    takeBack() {
      const typed = leftBehind.get(key()) as Input | undefined
      leftBehind.delete(key())
      return typed
    },
  }
}

/** The same for the form of a record: it is unsaved once it differs from what had loaded. */
export function useUnsavedRecord(page: () => string, form: { data?: unknown }) {
  let loaded: string | undefined
  const entered = () => JSON.stringify(form.data)
  watch(() => form.data, () => (loaded = entered()), { flush: 'sync' })
  const ways = useUnsaved(page, () => (form.data && entered() !== loaded) || undefined)
  return { ...ways, saved: () => void (loaded = entered()) }
}
