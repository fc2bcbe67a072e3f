import { computed, onScopeDispose, ref, watch } from 'vue'

const AT_ONCE = 2
const FIRST_PAUSE_MS = 60
const FRAME_MS = 32

/**
 * The rows to draw, in blocks: the first two at once, then one more row each frame until all are there.
 * A whole page of cards drawn in one go would hold up the first screen, and later a scroll.
 * A block whose rows are unchanged stays the same array, so its cards need not be compared again.
 */
export function useCardBlocks<Row extends object>(rows: () => Row[], blockSize = 3) {
  const shown = ref(0)
  let timer: ReturnType<typeof setTimeout>

  function grow(pause: number) {
    clearTimeout(timer)
    if (shown.value >= rows().length) return
    timer = setTimeout(() => {
      shown.value++
      grow(FRAME_MS)
    }, pause)
  }

  watch(
    () => rows().length,
    (total) => {
      const isFirst = !shown.value
      shown.value = Math.min(total, Math.max(shown.value, AT_ONCE))
      grow(isFirst ? FIRST_PAUSE_MS : FRAME_MS)
    },
    { immediate: true },
  )
  onScopeDispose(() => clearTimeout(timer))

  return computed<Row[][]>((before = []) => {
    const all = rows()
    return Array.from({ length: Math.ceil(shown.value / blockSize) }, (_, index) => {
      const start = index * blockSize
      const end = Math.min(start + blockSize, shown.value)
      const block = before[index]
      const isSame = block?.length === end - start && block.every((row, place) => row === all[start + place])
      return isSame ? block : all.slice(start, end)
    })
  })
}
