import { onUnmounted, ref, watch } from 'vue'

const AT_ONCE = 3
const FIRST_PAUSE_MS = 150
const FRAME_MS = 32

/**
 * How many of the rows to draw: a screenful at once, then one more each frame until all are there.
 * A whole page of cards drawn in one go would hold up the first screen, and later a scroll.
 */
export function useGradually(total: () => number) {
  const shown = ref(0)
  let timer: ReturnType<typeof setTimeout>

  function grow(pause: number) {
    clearTimeout(timer)
    if (shown.value >= total()) return
    timer = setTimeout(() => {
      shown.value++
      grow(FRAME_MS)
    }, pause)
  }

  watch(
    total,
    (rows) => {
      const isFirst = !shown.value
      shown.value = Math.min(rows, Math.max(shown.value, AT_ONCE))
      grow(isFirst ? FIRST_PAUSE_MS : FRAME_MS)
    },
    { immediate: true },
  )
  onUnmounted(() => clearTimeout(timer))

  return shown
}
