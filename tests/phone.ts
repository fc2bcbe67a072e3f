import { mkdirSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { type Browser, chromium, type FrameLocator, type Page, type Request, type Route } from 'playwright-core'
import { findBrowser } from '../scripts/browser'
import { connectStandin } from './standin'

export function launchBrowser(...args: string[]) {
  const executablePath = findBrowser()
  if (!executablePath) throw new Error('No browser found: install chromium, or name one in CHROMIUM')
  return chromium.launch({ executablePath, args: ['--no-sandbox', ...args] })
}

/** The browser has no dialler: a page that calls one hangs at its next tap. The call is noted in its place. */
const noteCalls = `navigation.addEventListener('navigate', (event) => {
  const [, number] = /^tel:(.*)/.exec(event.destination.url) ?? []
  if (!number) return
  event.preventDefault()
  noteCall(number)
})`

export const phoneLook = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
}

type Layer = Page | FrameLocator

export const textOn = (layer: Layer, words: string | RegExp) => layer.getByText(words, { exact: true }).filter({ visible: true }).last()

/** The field that shows `placeholder`. */
export const fieldOn = (layer: Layer, placeholder: string) =>
  layer.locator('uni-input, uni-textarea').filter({ hasText: placeholder, visible: true }).locator('input, textarea')

/** Swipes up with a finger, as to the next video. */
export async function swipeUp(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 150, y }] : [] })
  await touch('touchStart', 650)
  for (let y = 600; y > 100; y -= 50) await touch('touchMove', y)
  await touch('touchEnd')
}

/** Logs a member in; answers what the app would have stored. */
export async function storedLogin(standin: ReturnType<typeof connectStandin>, phone: string, withMall = false) {
  const { token, member_id, mall_token } = await standin.login(phone)
  const number = (data: number) => JSON.stringify({ type: 'number', data })
  const mall = { mallToken: mall_token, UID: number(member_id), mallTokenExpires: number(Date.now() + 3_600_000) }
  return { token, userPhone: phone, member_id: number(member_id), ...(withMall && mall) }
}

/** Keeps a picture of the screen; a bare name goes to the folder that SHOTS names, if any. */
export async function keepPicture(page: Page, name: string) {
  const path = name.endsWith('.png') ? name : process.env.SHOTS && join(process.env.SHOTS, `${name}.png`)
  if (!path) return
  mkdirSync(dirname(path), { recursive: true })
  await page.screenshot({ path })
}

type Query = Record<string, string | number>

/** Where a page stands in the app's address. */
export function hashOf(route: string, query: Query = {}) {
  const search = new URLSearchParams(Object.entries(query).map(([key, value]) => [key, String(value)]))
  return `#/${route}${search.size ? `?${search}` : ''}`
}

/** What the page has sent and has no answer to yet. */
function followRequests(page: Page) {
  const underWay = new Set<Request>()
  const end = (request: Request) => underWay.delete(request)
  page.on('request', (request) => /xhr|fetch/.test(request.resourceType()) && underWay.add(request))
  page.on('requestfinished', end)
  page.on('requestfailed', end)
  return underWay
}

/** Milliseconds; what takes longer hangs. */
const LONGEST_ANSWER = 5000

export type Phone = Awaited<ReturnType<typeof openPhone>>

/** A phone with the app of `address` on it. */
export async function openPhone(browser: Browser, address: string) {
  const context = await browser.newContext(phoneLook)
  const calls: string[] = []
  await context.exposeFunction('noteCall', (number: string) => calls.push(number))
  await context.addInitScript(noteCalls)
  const page = await context.newPage()
  const standin = connectStandin(address)
  const underWay = followRequests(page)

  /** Waits until everything that the page has sent is answered; what hangs is not waited for. */
  async function answered() {
    const until = Date.now() + LONGEST_ANSWER
    // What the last tap sends is known once the page has had its turn.
    do await page.waitForTimeout(20)
    while (underWay.size && Date.now() < until)
  }

  /** Decides over the next request alone. The route stays: when the last one goes, the browser can lose what is on its way. */
  async function meetNext(path: RegExp, meet: (route: Route) => Promise<void>) {
    let isMet = false
    await context.route(path, (route) => {
      if (isMet) return route.fallback()
      isMet = true
      return meet(route)
    })
  }

  /** What shows this text on the page on top. */
  const text = (words: string | RegExp) => textOn(page, words)

  return {
    context,
    page,
    standin,
    /** The numbers dialled so far. */
    calls,
    text,
    tap: (words: string | RegExp) => text(words).tap(),
    see: (words: string | RegExp) => text(words).waitFor(),
    /** By the arrow of the page on top. */
    back: () => page.getByLabel('返回').filter({ visible: true }).last().tap(),
    /** Where the app is, and what it says there. */
    seen: async () => `${page.url()}\n${await page.locator('body').innerText()}`,

    /** Waits for what the page still loads, and until this text is not, or no longer, there. */
    async gone(words: string | RegExp) {
      await answered()
      await text(words).waitFor({ state: 'hidden' })
    },

    type: (placeholder: string, words: string) => fieldOn(page, placeholder).fill(words),

    underWay,
    answered,
    meetNext,

    /** Lets this time pass for the page, with all that follows by then; nobody waits for it. */
    async pass(ms: number) {
      await answered()
      await page.clock.runFor(ms)
      await answered()
    },

    /** The server does what it is told next, and nobody hears of it. */
    loseAnswer: (path: RegExp) => meetNext(path, (route) => route.fetch().then(() => route.abort())),

    /** What is sent next stays on its way until the function that this gives is called. */
    async holdNext(path: RegExp) {
      let release = () => {}
      const released = new Promise<void>((resolve) => (release = resolve))
      await meetNext(path, (route) => released.then(() => route.continue()))
      return release
    },

    /** Opens a page as a link from outside does: the app starts anew, once it has its answers, and stands before more is done. */
    async open(route: string, query?: Query) {
      await answered()
      await page.goto('about:blank')
      await page.goto(`${address}/${hashOf(route, query)}`, { waitUntil: 'commit' })
      await page.locator('uni-page-body > *').first().waitFor({ state: 'attached' })
    },

    /** Opens one page more in the running app. */
    async openNext(route: string, query?: Query) {
      await page.goto(`${address}/${hashOf(route, query)}`)
    },

    /** Logs in past the login page, maybe in another tab; the next `open` finds the login. */
    async login(phone: string, withMall?: boolean, tab = page) {
      const stored = await storedLogin(standin, phone, withMall)
      await tab.goto(`${address}/documents/login`)
      await tab.evaluate((stored) => Object.assign(localStorage, stored), stored)
    },

    /** Logs in on the login page that has opened. */
    async enterAs(phone: string) {
      await text('密码登录').tap()
      await fieldOn(page, '请输入手机号').fill(phone)
      await fieldOn(page, '请输入您的登录密码').fill('abc123456')
      await text('登录').tap()
      await text('同意并登录').tap()
      await text('登录成功').waitFor()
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

    shot: (name: string) => keepPicture(page, name),
  }
}
