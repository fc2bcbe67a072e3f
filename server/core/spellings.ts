import type { Context, Next } from 'hono'
import { clockText } from './clock'

/** Whether answers are written as other servers write them; for all that a stand-in does, or for one walk. */
const always = process.env.SPELLING === 'other'
let isOther = always
export const spellOtherwise = (wanted = always) => void (isOther = wanted)

/** Numbers and flags as texts, times in words, and nothing as an empty text. */
function otherSpelling(name: string, value: unknown) {
  if (value === null) return ''
  if (typeof value === 'boolean') return value ? '1' : '0'
  if (typeof value !== 'number') return value
  const isTime = name !== 'id' && value > 1e9 && value < 3e9
  return isTime ? clockText(value) : String(value)
}

export async function spellings(c: Context, next: Next) {
  await next()
  const isAnswer = /^\/(mall|platform)\//.test(c.req.path) && c.res.headers.get('content-type')?.startsWith('application/json')
  if (isOther && isAnswer) c.res = new Response(JSON.stringify(JSON.parse(await c.res.text(), otherSpelling)), c.res)
}
