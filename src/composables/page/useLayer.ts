import { onBackPress } from '@dcloudio/uni-app'
import { onScopeDispose, watch } from 'vue'
import { topPage } from '@/screen/hosts'
import { layerOnTop, layers } from '@/screen/layers'
import { restTaps } from '@/screen/taps'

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
