import type { Context, Next } from 'hono'
import { clockText } from './clock'

/** Whether answers are written as other servers write them; for all that a stand-in does, or for one walk. */
const always = process.env.SPELLING === 'other'
let isOther = always
export const spellOtherwise = (wanted = always) => void (isOther = wanted)

const isQuantity = (name: string) => /price|fee|amount|money|num|count|total|distance|stock|sales|integral/i.test(name)
const isDate = (name: string) => /time|date/i.test(name)

/** "1,523.4", "5e-1", "12" */
function written(quantity: number) {
  if (Math.abs(quantity) >= 1000) return quantity.toLocaleString('en-US', { maximumFractionDigits: 9 })
  return Number.isInteger(quantity) ? String(quantity) : quantity.toExponential()
}

/** Numbers and flags as texts, times in words, and nothing in yet another way. */
function otherSpelling(name: string, value: unknown) {
  if (value === null) return isQuantity(name) ? 'N/A' : ''
  if (value === '') return isDate(name) ? 0 : null
  if (typeof value === 'boolean') return value ? '1' : '0'
  if (typeof value === 'string') return /^\d{4,}\.\d\d$/.test(value) ? value.replace(/\B(?=(\d{3})+\.)/g, ',') : value
  if (typeof value !== 'number') return value
  const isTime = name !== 'id' && value > 1e9 && value < 3e9
  return isTime ? clockText(value) : isQuantity(name) ? written(value) : String(value)
}

export async function spellings(c: Context, next: Next) {
  await next()
  const isAnswer = /^\/(mall|platform)\//.test(c.req.path) && c.res.headers.get('content-type')?.startsWith('application/json')
  if (isOther && isAnswer) c.res = new Response(JSON.stringify(JSON.parse(await c.res.text(), otherSpelling)), c.res)
}
