import { parseArgs } from 'node:util'
import { memberList } from '../server/app'
import { serveApp } from '../server/serve'
import { buildWhenStale } from './build'

const { port } = parseArgs({ options: { port: { type: 'string', default: process.env.PORT ?? '5180' } } }).values

buildWhenStale()
const { address } = await serveApp({ port: Number(port) })
console.info(`${address}\n\n${memberList()}`)
