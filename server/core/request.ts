import type { Context } from 'hono'

export type Fields = Record<string, unknown>

/** Whole numbers in an address arrive as numbers again; long ones (phones, ID numbers) stay text. */
const typed = (text: string) => (/^-?(0|[1-9]\d{0,9})$/.test(text) ? Number(text) : text)

/** The fields of address and body together. */
export async function readFields(c: Context): Promise<Fields> {
  const query = Object.fromEntries(Object.entries(c.req.query()).map(([key, text]) => [key, typed(text)]))
  const kind = c.req.header('content-type') ?? ''
  // Who puts a file sends it bare. Once read as text, it would be no picture any more.
  if (['GET', 'PUT'].includes(c.req.method)) return query
  if (kind.includes('form')) return { ...query, ...(await c.req.parseBody()) }
  return { ...query, ...parseJson(await c.req.text()) }
}

function parseJson(text: string): Fields {
  try {
    const value: unknown = JSON.parse(text)
    return value && typeof value === 'object' ? (value as Fields) : {}
  } catch {
    return {}
  }
}
