/** How much of a scrolled text has come into view, in percent. */
function readPercent(scrollTop: number, window: number, content: number) {
  if (content <= window) return 0
  return Math.round(Math.min(100, Math.max(0, (scrollTop / (content - window)) * 100)))
}

/** The deepest point that the reader reached; a text that needs no scrolling is read at once. */
export function useReadingDepth(heights: () => Promise<[window: number, content: number]>) {
  let window = 0
  let content = 0
  let deepest = 0

  return {
    async measure() {
      ;[window, content] = await heights()
      if (content < window) deepest = 100
    },
    scrolled(scrollTop: number) {
      deepest = Math.max(deepest, readPercent(scrollTop, window, content))
    },
    largest: () => deepest,
  }
}
