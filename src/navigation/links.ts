import { isSecure } from '@/utils/webAddress'
import { openPage } from './navigate'
import { pageOf } from './pages'

/** Splits "?a=1&b=2" as it comes from servers, messages and codes; bad escapes stay as they are. */
export function parseQuery(text: string): Record<string, string> {
  const query: Record<string, string> = {}
  for (const pair of text.replace(/^\?/, '').split('&')) {
    if (!pair) continue
    const at = pair.indexOf('=')
    const [key, value] = at < 0 ? [pair, ''] : [pair.slice(0, at), pair.slice(at + 1)]
    query[decode(key)] = decode(value)
  }
  return query
}

function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Opens an address from outside: a page of the route table, a secure page of the web, or nothing. */
export function openLink(address: string): boolean {
  const link = address.trim()
  const page = pageOf(link)
  if (page) return openPage(page, parseQuery(link.split('?').slice(1).join('?')))
  return isSecure(link) && openPage('pages/webView/webView', { url: link })
}
