import { parseArgs } from 'node:util'
import { memberList } from '../server/app'
import { serveApp } from '../server/serve'
import { buildWhenStale } from './build'

const { port, host } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '5180' },
    /** Lets in the whole network: for phones on the desk. */
    host: { type: 'boolean' },
  },
}).values

buildWhenStale()
const { address } = await serveApp({ port: Number(port), ...(host && { hostname: '0.0.0.0' }) })
console.info(`${address}\n\n${memberList()}`)
