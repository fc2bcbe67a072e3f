import type { Plugin } from 'vite'

/** Faults of the framework's browser side, which walks and developers would meet: mended as its files are read. */
const browserMends = [
  // A scroll-view that goes while its page is hidden would still be scrolled when the page shows again.
  { file: /uni-h5\.es\.js$/, fault: /(realScroll[XY]\.value) && \(main\.value/g, mended: 'main.value && $1 && (main.value' },
  // Any page of the web, in a frame or with the app in one, could lead the user through the app: it may end itself.
  { file: /uni-h5\.es\.js$/, fault: 'evt.data.type === WEB_INVOKE_APPSERVICE', mended: '$& && evt.data.data.name === "navigateBack"' },
  // What a tap has redrawn is gone by the time that the elements around it hear of the tap.
  {
    file: /uni-h5\.es\.js$/,
    fault: /: findUniTarget\(target\)/,
    mended: ': findUniTarget(target.isConnected ? target : currentTarget)',
  },
  // The way back closed as many pages as it leads past, also the one below a page that was still to come.
  { file: /uni-h5\.es\.js$/, fault: 'i > end; i--', mended: 'i >= 0 && getPage$$BasePage(keys[i]).id > getStateId(); i--' },
  // A page whose script is late would count as the one on top, although another one has opened since.
  {
    file: /uni-h5\.es\.js$/,
    fault: 'currentPagesMap.set(normalizeRouteKey(page.path, page.id), vm);',
    mended: `$&
    for (const [key, other] of [...currentPagesMap]) {
      const areTabs = other !== vm && other.$.__isTabBar && other.$.__isActive && vm.$.__isTabBar;
      if (areTabs) (page.id === getStateId() ? other : vm).$.__isActive = false;
      if (other.$page.id > page.id) currentPagesMap.delete(key), currentPagesMap.set(key, other);
    }`,
  },
  // It would also take the address of the one that has opened since for its own.
  {
    file: /uni-h5\.es\.js$/,
    fault: 'let pageMeta = providePageMeta(getStateId());',
    mended: '$& const { fullPath, query } = usePageRoute(); pageMeta.opened = { fullPath, query };',
  },
  {
    file: /uni-h5\.es\.js$/,
    fault: /function initPublicPage\(route\) \{\s*const meta = usePageMeta\(\);/,
    mended: '$& route = { ...meta.opened, meta };',
  },
  {
    file: /uni-h5\.es\.js$/,
    fault: 'const query = decodedQuery(route.query);',
    mended: 'const query = decodedQuery(usePageMeta().opened.query);',
  },
  // After a reload the way forward leads to pages with higher numbers than the next one would get.
  { file: /uni-h5\.es\.js$/, fault: '__id__: __id__ || ++id', mended: '__id__: __id__ || newPageId()' },
  // An address that somebody types, or a link names, opens a page above the last one, like any other.
  {
    file: /uni-h5\.es\.js$/,
    fault: 'let id = /* @__PURE__ */ getStateId();',
    mended: '$& window.newPageId = () => id = Math.max(id, getStateId()) + 1;',
  },
  {
    file: /vue-router\.mjs$/,
    fault: /else \{\s*replace\(to\);/,
    mended:
      'else { historyState.value = { ...fromState, back: from, forward: null, position: fromState.position + 1 }; replace(to, { __id__: newPageId() });',
  },
  // The app draws its own tab bar.
  { file: /uni-h5\.es\.js$/, fault: /__UNI_FEATURE_TABBAR__ && createTabBarTsx\(.*?\)/, mended: 'null' },
  // A page that had been covered would live on after another one has taken its place: its copy on the screen kept the mark.
  { file: /vue\.runtime\.esm\.js$/, fault: /else if \(current\) \{\s*resetShapeFlag\(current\);/, mended: '$& resetShapeFlag(cached);' },
  // Templates inside a scroll-view, which draws its content by hand, would lose their compiler's marks at an
  // update; the next one then looks for elements that the last one had passed over.
  { file: /vue\.runtime\.esm\.js$/, fault: /if \(!optimized && type === 1\) \{\s*delete slots\._;\s*\}/, mended: '' },
  // The styles fetch pictures from the framework's maker, seconds after every start.
  { file: /\/uni-h5\/.*\.css$/, fault: /url\(['"]?https?:[^)]+\)/g, mended: 'none' },
]

export function mendFramework(): Plugin {
  const mends = process.env.UNI_PLATFORM === 'h5' ? browserMends : []
  const lost = new Set(mends)
  return {
    name: 'mend-framework',
    transform(code, id) {
      // The development server adds a version to the names of packages' files.
      const name = id.split('?')[0]!
      const found = mends.filter(({ file }) => file.test(name))
      for (const mend of found) {
        const mended = code.replace(mend.fault, mend.mended)
        if (mended !== code) lost.delete(mend)
        code = mended
      }
      if (found.length) return { code, map: null }
    },
    generateBundle(_options, bundle) {
      // The app's styles are built by themselves first.
      if ('app.css.js' in bundle) return
      for (const { fault } of lost) this.error(`The framework no longer has what is mended here: ${fault}`)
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

/** The framework reads the tokens of all styles once: a change of them starts the server anew. */
export const followTokens = (): Plugin => ({
  name: 'follow-tokens',
  configureServer: (server) => void server.watcher.on('change', (file) => file.endsWith('uni.scss') && server.restart()),
})

/** The framework calls the file of a package after the way there, "../node_modules/…", and no browser resolves an import of it. */
export const namePackages = (): Plugin => ({
  name: 'name-packages',
  outputOptions(options) {
    const { chunkFileNames: nameOf } = options
    if (typeof nameOf !== 'function') return
    return { ...options, chunkFileNames: (chunk) => nameOf(chunk).replace(/\/[.-]+/, '/') }
  },
})
