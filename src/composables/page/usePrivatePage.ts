import { onHide, onShow } from '@dcloudio/uni-app'
import { onMounted, onUnmounted } from 'vue'
import { hideScreen } from '@/platform/screen'
import { ownPage, topPage } from '@/screen/hosts'

const privatePages: unknown[] = []

/** Another page is on top a moment after this one hides; who leaves the app stays on theirs. */
const judge = () => setTimeout(() => hideScreen(privatePages.includes(topPage())))

/** The page shows numbers of papers or cards: the phone's list of open apps gets no picture of it. */
export function usePrivatePage() {
  const page = ownPage()
  onMounted(() => {
    privatePages.push(page)
    judge()
  })
  onShow(judge)
  onHide(judge)
  onUnmounted(() => {
    privatePages.splice(privatePages.indexOf(page), 1)
    judge()
  })
}
