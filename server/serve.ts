import type { AddressInfo } from 'node:net'
import { type HttpBindings, serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { app as standin, isForStandin, takeSocket } from './app'
import { onlyByAddress } from './core/visitors'

export const builtApp = 'dist/build/h5'

/**
 * Serves a built browser app and the stand-in on one port: a free one for port 0, the next one for one that is taken.
 * Others reach it only at a wider host.
 */
export async function serveApp({ port = 0, root = builtApp, hostname = 'localhost' } = {}) {
  const site = new Hono<{ Bindings: HttpBindings }>()
    .use(onlyByAddress)
    .use(async (c, next) => (isForStandin(c.req.path) ? standin.fetch(c.req.raw, c.env) : next()))
    .use(serveStatic({ root }))
  return new Promise<{ address: string; close: () => void }>((resolve, reject) => {
    // Only the asking side closes a quiet connection: otherwise a request may meet a closed one.
    const serverOptions = { keepAliveTimeout: 0 }
    const server = serve({ fetch: site.fetch, port, hostname, serverOptions }, (info: AddressInfo) =>
      resolve({ address: `http://localhost:${info.port}`, close: () => server.close() }),
    )
    server.on('upgrade', takeSocket)
    server.on('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE') server.listen(++port, hostname)
      else reject(error)
    })
  })
}
