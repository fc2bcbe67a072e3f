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

/** The framework's own styles fetch pictures from its maker's server, seconds after every start. */
function noForeignPictures(): Plugin {
  return {
    name: 'no-foreign-pictures',
    transform: (code, id) => (/\/uni-h5\/.*\.css$/.test(id) ? code.replace(/url\(['"]?https?:[^)]+\)/g, 'none') : null),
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
  plugins: [platformFiles(), noForeignPictures(), standin(), uni()],
  css: { preprocessorOptions: { scss: { logger: Logger.silent } } },
  server: { port: Number(process.env.PORT) || 5173, host: true },
})
