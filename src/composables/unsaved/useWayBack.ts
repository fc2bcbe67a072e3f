import { onBackPress } from '@dcloudio/uni-app'
import { inject, type InjectionKey } from 'vue'
import { isUploading } from '@/composables/uploads/uploadsUnderWay'
import { goBack, leavePages, noteTopPage } from '@/navigation/navigate'
import { confirm } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'

/** Once for all that a page holds. */
let question: Promise<boolean> | undefined
export const askToLeave = () =>
  (question ??= confirm({ content: '内容尚未保存，确定要离开吗？', confirmText: '离开' }).finally(() => (question = undefined)))

/** How the page leads back, when it has an input to ask for. */
export const wayBack: InjectionKey<() => void> = Symbol()

/** The page's way back. It asks before an input is lost, or files that are still on their way. */
export function useWayBack() {
  const own = inject(wayBack, undefined)
  if (own) return own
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
  return goBack
}
