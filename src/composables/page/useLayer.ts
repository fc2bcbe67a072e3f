import { onBackPress } from '@dcloudio/uni-app'
import { onScopeDispose, watch } from 'vue'
import { letSwipeBack } from '@/platform/swipeBack'
import { topPage } from '@/screen/hosts'
import { layerOnTop, layers } from '@/screen/layers'
import { restTaps } from '@/screen/taps'

/** What lies over the page holds it in its place. */
const judgeSwipe = (page: unknown) => letSwipeBack(page, !layers.some((layer) => layer.page === page))

/** Lets the phone's back key close what lies over a page before it leaves the page. */
export function useLayer(isOpen: () => boolean, close: () => void) {
  let layer: { page: unknown } | undefined

  function lift() {
    if (!layer) return
    layers.splice(layers.indexOf(layer), 1)
    judgeSwipe(layer.page)
    layer = undefined
    restTaps()
  }

  watch(
    isOpen,
    (open) => {
      lift()
      if (!open) return
      layers.push((layer = { page: topPage() }))
      judgeSwipe(layer.page)
      restTaps()
    },
    { immediate: true },
  )
  onScopeDispose(lift)
  onBackPress(({ from }) => {
    if (from !== 'backbutton' || !layer || layer !== layerOnTop()) return false
    close()
    return true
  })
}
