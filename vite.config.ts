import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import uniModule from '@dcloudio/vite-plugin-uni'
import { getRequestListener } from '@hono/node-server'
import { Logger } from 'sass'
import { defineConfig, type Plugin } from 'vite'
import { chunkOf } from './build/firstPage'
import { flexGap } from './build/flexGap'
import { iconFunctions } from './build/iconSheet'

const isBrowser = process.env.UNI_PLATFORM === 'h5'
const uni = (uniModule as unknown as { default?: typeof uniModule }).default ?? uniModule

/** In browser builds `name.h5.ts` takes the place of its twin `name.ts`. */
function platformFiles(): Plugin {
  return {
    name: 'platform-files',
    enforce: 'pre',
    load(id) {
      const twin = id.replace(/\.ts$/, '.h5.ts')
      if (isBrowser && id.includes('/src/') && twin !== id && existsSync(twin)) {
        this.addWatchFile(twin)
        return readFileSync(twin, 'utf8')
      }
    },
  }
}

/** Faults of the framework's browser side, mended as its files are read. */
const mends = [
  // A scroll-view that goes while its page is hidden would still be scrolled when the page shows again.
  { file: /uni-h5\.es\.js$/, fault: /(realScroll[XY]\.value) && \(main\.value/g, mended: 'main.value && $1 && (main.value' },
  // The styles fetch pictures from the framework's maker, seconds after every start.
  { file: /\/uni-h5\/.*\.css$/, fault: /url\(['"]?https?:[^)]+\)/g, mended: 'none' },
]

function mendFramework(): Plugin {
  return {
    name: 'mend-framework',
    transform(code, id) {
      const mend = mends.find(({ file }) => file.test(id))
      return mend && { code: code.replace(mend.fault, mend.mended), map: null }
    },
  }
}

/** The stand-in server answers at the dev server's own address; a change in `server/` starts it afresh. */
function standin(): Plugin {
  return {
    name: 'standin',
    apply: 'serve',
    configureServer(vite) {
      const load = () => vite.ssrLoadModule('/server/app.ts') as Promise<typeof import('./server/app')>

      vite.middlewares.use(async (request, response, next) => {
        try {
          const { app, isForStandin } = await load()
          if (!isForStandin(request.url)) return next()
          await getRequestListener(app.fetch)(request, response)
        } catch (error) {
          next(error)
        }
      })
      vite.httpServer?.once('listening', async () => console.info((await load()).memberList()))
    },
  }
}

/** The framework puts the pages before all that `main.ts` imports; the polyfills go before the pages. */
function polyfillsFirst(): Plugin {
  return {
    name: 'polyfills-first',
    enforce: 'pre',
    transform: (code, id) => (id.endsWith('/src/main.ts') ? { code: `import '@/polyfills';${code}`, map: null } : undefined),
  }
}

/** Android's first prompt links to the agreements before any code of the app runs. */
function privacyLinks(): Plugin {
  let documents = ''
  return {
    name: 'privacy-links',
    apply: 'build',
    configResolved({ env }) {
      documents = env.VITE_DOCUMENT_URL
    },
    closeBundle() {
      const prompt = join(process.env.UNI_OUTPUT_DIR!, 'androidPrivacy.json')
      if (!existsSync(prompt)) return
      writeFileSync(prompt, readFileSync(prompt, 'utf8').split('$DOCUMENT_URL$').join(documents))
    },
  }
}

export default defineConfig({
  plugins: [platformFiles(), mendFramework(), standin(), uni(), polyfillsFirst(), privacyLinks()],
  // The oldest phones that the app runs on; `polyfills.ts` and the types in `tsconfig.json` go with it.
  build: { target: ['chrome70', 'ios13'], rollupOptions: { output: isBrowser ? { manualChunks: chunkOf } : {} } },
  css: { preprocessorOptions: { scss: { logger: Logger.silent, functions: iconFunctions } }, postcss: { plugins: [flexGap] } },
  server: { port: Number(process.env.PORT) || 5173, host: true },
})
