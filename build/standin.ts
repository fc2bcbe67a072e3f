import type { Plugin } from 'vite'

/** The stand-in server answers at the dev server's own address; a change in `server/` starts it afresh. */
export function standin(): Plugin {
  return {
    name: 'standin',
    apply: 'serve',
    configureServer(vite) {
      let running: typeof import('../server/app') | undefined
      async function load() {
        const server = (await vite.ssrLoadModule('/server/app.ts')) as typeof import('../server/app')
        // Who is connected to the one before finds the new one.
        if (running !== server) running?.cutSockets()
        return (running = server)
      }

      vite.middlewares.use(async (request, response, next) => {
        try {
          const { app, isForStandin } = await load()
          if (!isForStandin(request.url)) return next()
          const { getRequestListener } = await import('@hono/node-server')
          await getRequestListener(app.fetch)(request, response)
        } catch (error) {
          next(error)
        }
      })
      vite.httpServer?.on('upgrade', async (request, socket, head) => (await load()).takeSocket(request, socket, head))
      vite.httpServer?.once('listening', async () => console.info((await load()).memberList()))
    },
  }
}
