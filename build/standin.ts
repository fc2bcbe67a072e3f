import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'

/** The stand-in server answers at the dev server's own address; a change in `server/` starts it afresh. */
export function standin(): Plugin {
  return {
    name: 'standin',
    apply: 'serve',
    configureServer(vite) {
      const load = () => vite.ssrLoadModule('/server/app.ts') as Promise<typeof import('../server/app')>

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
