import { onBackPress } from '@dcloudio/uni-app'
import { inject, type InjectionKey } from 'vue'
import { isUploading } from '@/composables/uploads/uploadsUnderWay'
import { leavePages, noteTopPage } from '@/navigation/navigate'
import { confirm } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'

/** Once for all that a page holds. */
let question: Promise<boolean> | undefined
export const askToLeave = (why = '内容尚未保存') =>
  (question ??= confirm({ content: `${why}，确定要离开吗？` }).finally(() => (question = undefined)))

/** The page asks by itself. */
export const asksToLeave: InjectionKey<boolean> = Symbol()

/** Asks before files are lost that are still on their way; `useUnsaved` sees to those of its page. */
export function useUnsavedFiles() {
  if (inject(asksToLeave, false)) return
  let left = false
  async function leave() {
    const isOnTop = noteTopPage()
    left = (await askToLeave()) && isOnTop()
    if (left) leavePages()
  }
  onBackPress(() => {
    if (left || isCovered() || !isUploading()) return false
    leave()
    return true
  })
}
