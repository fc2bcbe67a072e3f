import { existsSync, readFileSync } from 'node:fs'
import uniModule from '@dcloudio/vite-plugin-uni'
import { getRequestListener } from '@hono/node-server'
import { Logger } from 'sass'
import { defineConfig, type Plugin } from 'vite'

const uni = (uniModule as unknown as { default?: typeof uniModule }).default ?? uniModule

/** In browser builds `name.h5.ts` takes the place of its twin `name.ts`. */
function platformFiles(): Plugin {
  return {
    name: 'platform-files',
    enforce: 'pre',
    load(id) {
      const twin = id.replace(/\.ts$/, '.h5.ts')
      if (process.env.UNI_PLATFORM === 'h5' && id.includes('/src/') && twin !== id && existsSync(twin)) {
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

export default defineConfig({
  plugins: [platformFiles(), mendFramework(), standin(), uni()],
  css: { preprocessorOptions: { scss: { logger: Logger.silent } } },
  server: { port: Number(process.env.PORT) || 5173, host: true },
})
