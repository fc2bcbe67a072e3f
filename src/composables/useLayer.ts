import { onBackPress } from '@dcloudio/uni-app'
import { onScopeDispose, watch } from 'vue'
import { topPage } from '@/utils/hosts'
import { restTaps } from '@/utils/taps'

/** Sheets, dialogs and menus over the pages, the newest last. */
const layers: { page: unknown }[] = []

const layerOnTop = () => layers.filter(({ page }) => page === topPage()).pop()

/** Something lies over the page: the phone's back key is not for the page itself. */
export const isCovered = () => Boolean(layerOnTop())

/** Lets the phone's back key close what lies over a page before it leaves the page. */
export function useLayer(isOpen: () => boolean, close: () => void) {
  let layer: { page: unknown } | undefined

  function lift() {
    if (!layer) return
    layers.splice(layers.indexOf(layer), 1)
    layer = undefined
    restTaps()
  }

  watch(
    isOpen,
    (open) => {
      lift()
      if (!open) return
      layers.push((layer = { page: topPage() }))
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
