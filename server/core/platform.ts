import { type Context, Hono } from 'hono'
import { md5 } from 'js-md5'
import { checkPlace } from '../places/checkPlace'
import { unixNow } from './clock'
import { db } from './db'
import { Done, type Entry, fail, Failure, findHandler } from './handle'
import { readFields } from './request'
import { settings } from './settings'

/** Seconds that a phone's clock may be off. */
const clockTolerance = 300

function isSigned(signature = '') {
  const now = unixNow()
  for (let shift = 0; shift <= clockTolerance; shift++) {
    if ([now - shift, now + shift].some((second) => md5(second + settings.VITE_SIGN_SUFFIX) === signature)) return true
  }
  return false
}

const memberByToken = (token: unknown) => db.members.find((member) => member.token === token) ?? null

interface Outcome {
  code: number
  message: string
  result: unknown
}

/** Runs an endpoint's handler; whatever goes wrong becomes an answer too. */
export async function run(name: string, handler: Entry | undefined, answer: (handler: Entry) => unknown): Promise<Outcome> {
  if (!handler) {
    console.warn(`No handler for ${name}`)
    return { code: 404, message: '', result: null }
  }
  try {
    const answered = await answer(handler)
    const { result, message } = answered instanceof Done ? answered : new Done(answered, '')
    return { code: 200, message, result: result ?? '' }
  } catch (error) {
    if (error instanceof Failure) return { code: error.code, message: error.message, result: error.result }
    console.error(`${name}:`, error)
    return { code: 500, message: '服务器错误', result: null }
  }
}

export const httpStatus = ({ code }: Outcome) => (code === 404 || code === 500 ? code : 200)

export const pathAfter = (c: Context, prefix: string) => decodeURIComponent(c.req.path).replace(prefix, '')

export const platform = new Hono().all('/*', async (c) => {
  const path = pathAfter(c, '/platform/mobile/')
  const outcome = await run(`${c.req.method} ${path}`, findHandler(c.req.method, path), async (handler) => {
    if (!isSigned(c.req.header('vlkey'))) fail(403, '签名错误')
    const { token, ...query } = await readFields(c)
    const member = memberByToken(token)
    if (!member && !handler.guest) fail(215, '请先登录')
    checkPlace(query)
    return handler.answer({ query, member, db })
  })
  return c.json(outcome, httpStatus(outcome))
})
