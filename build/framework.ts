import type { Plugin } from 'vite'

/** Faults of the framework's browser side, mended as its files are read. */
const mends = [
  // A scroll-view that goes while its page is hidden would still be scrolled when the page shows again.
  { file: /uni-h5\.es\.js$/, fault: /(realScroll[XY]\.value) && \(main\.value/g, mended: 'main.value && $1 && (main.value' },
  // The styles fetch pictures from the framework's maker, seconds after every start.
  { file: /\/uni-h5\/.*\.css$/, fault: /url\(['"]?https?:[^)]+\)/g, mended: 'none' },
]

export function mendFramework(): Plugin {
  return {
    name: 'mend-framework',
    transform(code, id) {
      const mend = mends.find(({ file }) => file.test(id))
      return mend && { code: code.replace(mend.fault, mend.mended), map: null }
    },
  }
}

/** The framework puts the pages before all that `main.ts` imports; the polyfills go before the pages. */
export function polyfillsFirst(): Plugin {
  return {
    name: 'polyfills-first',
    enforce: 'pre',
    transform: (code, id) => (id.endsWith('/src/main.ts') ? { code: `import '@/polyfills';${code}`, map: null } : undefined),
  }
}
