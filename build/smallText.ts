import type { Plugin } from 'postcss'

/** Pixels; what is smaller can't be read. */
const SMALLEST = 12
/** Of a phone as narrow as they come. */
const RPX_PER_PIXEL = 750 / 320

/** Sizes follow the width of the phone, down to the smallest text that can still be read. */
export const smallText: Plugin = {
  postcssPlugin: 'small-text',
  Once(root) {
    // The phone itself draws these pages, and knows no `max`.
    if (root.source?.input.file?.includes('.nvue')) return
    root.walkDecls('font-size', (declaration) => {
      const [, number, unit] = /^([\d.]+)(rpx|em)$/.exec(declaration.value) ?? []
      const isAlwaysLarge = unit === 'rpx' ? Number(number) >= SMALLEST * RPX_PER_PIXEL : Number(number) >= 1
      // `max` came to the web views with Chrome 79; older ones keep the plain size.
      if (unit && !isAlwaysLarge) declaration.cloneAfter({ value: `max(${declaration.value}, ${SMALLEST}px)` })
    })
  },
}
