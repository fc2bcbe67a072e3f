import { serveApp } from '../../server/serve'
import { launchBrowser, openPhone, type Phone } from '../../tests/phone'
import { buildWhenStale } from '../build'
import { buildBlankPage } from './blankPage'
import { isBrief } from './options'

/** The path that the board's first posts come from. */
export const boardPosts = 'job_member_resume/jobList'

if (!isBrief) buildWhenStale()
const servers = { app: await serveApp(), blank: await serveApp({ root: buildBlankPage() }) }
// A page that is scrolled by a script looks idle to the engine, which then tidies its memory in the middle of it.
const browser = await launchBrowser('--js-flags=--no-memory-reducer')

/** A phone with the app, or with a page that holds one word. */
export const openFastPhone = (what: keyof typeof servers = 'app') => openPhone(browser, servers[what].address)

export type SlowPhone = Awaited<ReturnType<typeof openSlowPhone>>

/** A phone whose processor is four times slower than this machine's. */
export async function openSlowPhone(what?: keyof typeof servers) {
  const phone = await openFastPhone(what)
  // tsx wraps named functions in a helper, which the functions handed to the page would miss.
  await phone.page.addInitScript('window.__name = (value) => value')
  const devtools = await phone.context.newCDPSession(phone.page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { ...phone, devtools }
}

/** Members and shops send photos; the stand-in's drawings cost more, each of them being a document. */
export async function showPhotos({ page }: Pick<Phone, 'page'>) {
  await page.setContent('<body style="background: repeating-conic-gradient(#2f6fe8, #fef0ee, #0d8040 30deg)">')
  const body = await page.screenshot({ type: 'jpeg', clip: { x: 0, y: 0, width: 390, height: 390 } })
  const headers = { 'Cache-Control': 'max-age=3600' }
  await page.route(/\/images\//, (route) => route.fulfill({ body, contentType: 'image/jpeg', headers }))
}

export async function closeAll() {
  await browser.close()
  Object.values(servers).forEach((server) => server.close())
}
