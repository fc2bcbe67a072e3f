import { onUnmounted, ref, watch } from 'vue'

const FRAME_MS = 32
const AT_ONCE = 3

/**
 * How many of the rows to draw: a screenful at once, then one more each frame until all are there.
 * A whole page of cards drawn in one go would hold up a scroll.
 */
export function useGradually(total: () => number) {
  const shown = ref(0)
  let timer: ReturnType<typeof setTimeout>

  function grow() {
    clearTimeout(timer)
    if (shown.value >= total()) return
    timer = setTimeout(() => {
      shown.value++
      grow()
    }, FRAME_MS)
  }

  watch(
    total,
    (rows) => {
      shown.value = Math.min(rows, Math.max(shown.value, AT_ONCE))
      grow()
    },
    { immediate: true },
  )
  onUnmounted(() => clearTimeout(timer))

  return shown
}
