import type { HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { type Context, Hono, type Next } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { endMallLogin, mallTokenOf } from '../mall/logins'
import { memberByPhone, newMember } from '../members/memberData'
import { db, resetDb } from './db'
import { pathKey } from './handle'
import { type Fields, readFields } from './request'
import { spellOtherwise } from './spellings'

/** Decides over the next answers on one path. */
interface Order {
  path: string
  times: number
  /** Milliseconds. */
  delay?: number
  status?: number
  code?: number
  message?: string
  body?: unknown
  drop?: boolean
  isAsked?: boolean
}

const longestLog = 5000
/** Milliseconds that every answer takes. */
const slowness = Number(process.env.ANSWER_MS) || 0
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))
let orders: Order[] = []
/** Once set, all other paths tell of nothing. */
let toldPaths: string[] | undefined
let requests: { method: string; path: string; query: Fields; headers: Record<string, string> }[] = []

/** A path as the endpoint tables write it; outside platform and mall the whole address path. */
function namedPath(c: Context) {
  const path = decodeURIComponent(c.req.path).replace(/^\/(platform\/+mobile|mall\/+api)\//, '')
  return pathKey(path)
}

/** A list without rows, a page without rows, or no record. */
function nothingLike(result: unknown): unknown {
  if (Array.isArray(result)) return []
  if (typeof result !== 'object' || !result) return null
  if ('list' in result) return { list: nothingLike(result.list) }
  return 'data' in result && Array.isArray(result.data) ? { data: [], total: 0, last_page: 1 } : null
}

async function tellNothing(c: Context, next: Next) {
  await next()
  const key = /^\/mall/.test(c.req.path) ? 'data' : /^\/platform\/+mobile/.test(c.req.path) && 'result'
  if (!key) return
  const answer = await c.res.json()
  c.res = new Response(JSON.stringify({ ...answer, [key]: nothingLike(answer[key]) }), c.res)
}

/** Notes a request, and gives what `next` has ordered for it. Whoever asked has waited by then. */
export async function orderFor(request: (typeof requests)[number], ownDelay = slowness) {
  requests.push(request)
  if (requests.length > longestLog) requests.shift()

  const order = orders.find((each) => pathKey(each.path) === request.path)
  if (order) order.isAsked = true
  if (order && --order.times <= 0) orders = orders.filter((each) => each !== order)
  const delay = (order?.delay ?? 0) + ownDelay
  if (delay) await pause(delay)
  return order
}

export async function switchboard(c: Context<{ Bindings: HttpBindings }>, next: Next) {
  const path = namedPath(c)
  const request = { method: c.req.method, path, query: await readFields(c), headers: c.req.header() }
  const order = await orderFor(request, /^\/+images/.test(c.req.path) ? 0 : slowness)
  if (!order) return toldPaths && !toldPaths.includes(path) ? tellNothing(c, next) : next()
  if (order.drop) {
    c.env.incoming.socket.destroy()
    return RESPONSE_ALREADY_SENT
  }
  const { status = 200, code = status, message = '', body } = order
  if ([order.status, order.code, order.message, body].every((part) => part === undefined)) return next()
  const mall = c.req.path.startsWith('/mall/')
  return c.json(
    body ?? (mall ? { status: code, msg: message, data: null } : { code, message, result: null }),
    status as ContentfulStatusCode,
  )
}

/** For walks and demos: puts data back, logs members in, disturbs answers, tells what came in. */
export const standin = new Hono()
  .post('/reset', (c) => {
    resetDb()
    orders = []
    requests = []
    toldPaths = undefined
    spellOtherwise()
    return c.json({})
  })
  .post('/spelling', (c) => {
    spellOtherwise(true)
    return c.json({})
  })
  .post('/nothing', async (c) => {
    const { except } = await c.req.json<{ except: string[] }>()
    toldPaths = except.map(pathKey)
    return c.json({})
  })
  .post('/login', async (c) => {
    const { phone } = await c.req.json<{ phone: string }>()
    const member = memberByPhone(db, phone) ?? newMember(db, phone)
    return c.json({ token: member.token, member_id: member.member_id, mall_token: mallTokenOf(db, member) })
  })
  /** Ends a member's login at the mall alone. */
  .post('/end-mall-login', async (c) => {
    const { phone } = await c.req.json<{ phone: string }>()
    endMallLogin(db, memberByPhone(db, phone)!)
    return c.json({})
  })
  .post('/next', async (c) => {
    const order = await c.req.json<Omit<Order, 'times'> & { times?: number }>()
    orders.push({ ...order, times: order.times ?? 1 })
    return c.json({})
  })
  /** Ordered answers that nobody has asked for: under a path that isn't served, for instance. */
  .get('/unasked', (c) => c.json(orders.filter(({ isAsked }) => !isAsked).map(({ path }) => path)))
  .get('/requests', (c) => {
    const path = c.req.query('path')
    return c.json(path ? requests.filter((request) => request.path === pathKey(path)) : requests)
  })
  .delete('/requests', (c) => {
    requests = []
    return c.json({})
  })
  .get('/sms', (c) => c.json(db.smsCodes.filter(({ phone }) => phone === c.req.query('phone')).at(-1) ?? {}))
