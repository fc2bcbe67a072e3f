import type { HttpBindings } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { chatDesk } from './chat/desk'
import { fullAddresses } from './core/addresses'
import { platform } from './core/platform'
import { readFields } from './core/request'
import { spellings } from './core/spellings'
import { standin, switchboard } from './core/switchboard'
import { notFromOtherPages, onlyByAddress } from './core/visitors'
import { mall } from './mall/service'
import { cast, castPassword } from './members/cast'
import { pictures } from './pictures'
import { payments } from './orders/payments'
import { map } from './places/map'
import './topics'
import { webPages } from './web/pages'
import { uploadEndpoint, uploads } from './web/uploads'

/** First parts of the addresses that the stand-in answers; all others belong to the app. */
const rooms = ['platform', 'mall', 'burial_log', 'map', 'images', 'clips', 'uploads', 'documents', 'pay', 'carrier', 'standin']

export const isForStandin = (address = '') => rooms.includes(/^\/+(\w*)/.exec(address)?.[1] ?? '')

const singleSlashes = (request: Request) => new URL(request.url).pathname.replace(/\/{2,}/g, '/')

export const app = new Hono<{ Bindings: HttpBindings }>({ getPath: singleSlashes })
  .use(onlyByAddress)
  // Logs in anybody and tells what they typed.
  .use('/standin/*', notFromOtherPages)
  .route('/standin/chat', chatDesk)
  .route('/standin', standin)
  .use(cors())
  .use(switchboard)
  .use(spellings)
  .use(async (c, next) => {
    await next()
    if (!c.res.headers.get('content-type')?.startsWith('application/json')) return
    c.res = new Response(fullAddresses(await c.res.text(), c.req.url), c.res)
  })
  .route('/platform/mobile/Users/uplodeing', uploadEndpoint)
  .route('/platform/mobile/settled/uplodeing', uploadEndpoint)
  .route('/platform/mobile', platform)
  .get('/platform/uploads/*', (c) => c.redirect('/images/wechat/images/share.png'))
  .route('/platform', webPages)
  .route('/documents', webPages)
  .route('/mall/api', mall)
  .post('/burial_log/collect/save', (c) => c.json({ code: 200, message: '' }))
  .route('/map', map)
  .route('/images', pictures)
  .get('/clips/*', serveStatic({ root: 'server/web' }))
  .route('/uploads', uploads)
  .route('/pay', payments)
  // The cloud function that asks the carriers.
  .post('/carrier', async (c) => {
    const { access_token } = await readFields(c)
    return c.json({ res: { phoneNumber: String(access_token).replace('carrier-', '') } })
  })

export { cutSockets, takeSocket } from './chat/service/socket'

/** Who can log in here, for the console. */
export const memberList = () =>
  [
    `测试账号（密码 ${castPassword}，短信验证码见控制台）：`,
    ...Object.values(cast).map(({ phone, name, about }) => `  ${phone}  ${name}  ${about}`),
  ].join('\n')
