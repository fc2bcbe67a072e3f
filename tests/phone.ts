import { mkdirSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { type Browser, chromium } from 'playwright-core'
import { findBrowser } from '../scripts/browser'
import { connectStandin } from './standin'

export function launchBrowser() {
  const executablePath = findBrowser()
  if (!executablePath) throw new Error('No browser found: install chromium, or name one in CHROMIUM')
  return chromium.launch({ executablePath, args: ['--no-sandbox'] })
}

/** The browser has no dialler: a page that calls one hangs at its next tap. The call is noted in its place. */
const noteCalls = `navigation.addEventListener('navigate', (event) => {
  const [, number] = /^tel:(.*)/.exec(event.destination.url) ?? []
  if (!number) return
  event.preventDefault()
  noteCall(number)
})`

const device = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
}

export type Phone = Awaited<ReturnType<typeof openPhone>>

/** A phone with the app of `address` on it. */
export async function openPhone(browser: Browser, address: string) {
  const context = await browser.newContext(device)
  const calls: string[] = []
  await context.exposeFunction('noteCall', (number: string) => calls.push(number))
  await context.addInitScript(noteCalls)
  const page = await context.newPage()
  const standin = connectStandin(address)

  /** What shows this text on the page on top. */
  const text = (words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true }).last()

  return {
    context,
    page,
    standin,
    /** The numbers dialled so far. */
    calls,
    text,
    tap: (words: string | RegExp) => text(words).tap(),
    see: (words: string | RegExp) => text(words).waitFor(),

    /** Types into the field that shows `placeholder`. */
    type: (placeholder: string, words: string) =>
      page.locator('uni-input, uni-textarea').filter({ hasText: placeholder, visible: true })
        .locator('input, textarea').fill(words),

    /** Opens a page as a link from outside does: the app starts anew. */
    async open(route: string, query: Record<string, string | number> = {}) {
      const search = new URLSearchParams(Object.entries(query).map(([key, value]) => [key, String(value)]))
      await page.goto('about:blank')
      await page.goto(`${address}/#/${route}${search.size ? `?${search}` : ''}`, { waitUntil: 'commit' })
      await page.locator('uni-page').first().waitFor()
    },

    /** Logs in past the login page; the next `open` finds the login. */
    async login(phone: string) {
      const { token, member_id } = await standin.login(phone)
      await page.goto(`${address}/documents/login`)
      await page.evaluate(([token, member_id, phone]) => {
        localStorage.setItem('token', token)
        localStorage.setItem('userPhone', phone)
        localStorage.setItem('member_id', JSON.stringify({ type: 'number', data: member_id }))
      }, [token, member_id, phone] as const)
    },

    /** Shows another app for a moment: the dialler, say. */
    leaveAndReturn: () =>
      page.evaluate(() => {
        for (const state of ['hidden', 'visible']) {
          Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
          document.dispatchEvent(new Event('visibilitychange'))
        }
      }),

    /** Longitude and latitude; without them the phone refuses its position. */
    async locate(place?: [lng: number, lat: number]) {
      if (!place) return context.clearPermissions()
      await context.grantPermissions(['geolocation'])
      await context.setGeolocation({ longitude: place[0], latitude: place[1] })
    },

    /** Keeps a picture of the screen; a bare name goes to the folder that SHOTS names, if any. */
    async shot(name: string) {
      const path = name.endsWith('.png') ? name : process.env.SHOTS && join(process.env.SHOTS, `${name}.png`)
      if (!path) return
      mkdirSync(dirname(path), { recursive: true })
      await page.screenshot({ path })
    },
  }
}
