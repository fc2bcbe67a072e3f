import type { Context, Next } from 'hono'

const addressOf = (c: Context) => new URL(c.req.url)

/** Any web page may give this machine a name of its own, and would then read all that it tells. */
export const onlyByAddress = async (c: Context, next: Next) =>
  /^(localhost|[\d.]+|\[.+\])$/.test(addressOf(c).hostname) ? next() : c.text('只能通过 localhost 或 IP 地址访问', 403)

export async function notFromOtherPages(c: Context, next: Next) {
  const origin = c.req.header('origin')
  return !origin || origin === addressOf(c).origin ? next() : c.text('不接受其他网页的请求', 403)
}
