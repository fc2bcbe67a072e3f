import type { Browser } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
import { serveApp } from '../server/serve'
import { launchBrowser, openPhone, type Phone } from './phone'
import { connectStandin, type Order } from './standin'

export interface App extends Phone {
  /** One more phone, with a member of its own. */
  anotherPhone(): Promise<Phone>
}

/** Milliseconds that a walk waits for anything to appear. */
export const patience = 20_000

/**
 * The app for the walks of one file; each walk gets a new phone and the stand-in's first data.
 * A walk fails on errors in the app's console, on missing answers and files, on requests to foreign hosts, and on
 * answers that it has ordered in vain.
 */
export function useApp(): App {
  const app = {} as App
  let address = process.env.APP_URL ?? ''
  let close = () => {}
  let browser: Browser
  let faults: string[]
  let disturbed: string[]

  async function watchedPhone() {
    const phone = await openPhone(browser, address)
    const { context, page, standin } = phone
    context.setDefaultTimeout(patience)
    await context.clock.install()
    const note = (fault: string) => faults.push(`${page.url().replace(address, '')} ${fault}`)
    const judgeHost = (url: string) => /^http/.test(url) && !url.startsWith(address) && note(`foreign host: ${url}`)
    context.on('request', (request) => judgeHost(request.url()))
    page.on('websocket', (socket) => judgeHost(socket.url().replace(/^ws/, 'http')))
    page.on('pageerror', (error) => note(String(error)))
    page.on('console', (message) => {
      // Missing files and failed answers are judged by their status below.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load')) note(message.text())
    })
    page.on('response', (response) => {
      const isExpected = disturbed.some((path) => response.url().includes(path))
      if (response.status() >= 400 && !isExpected) note(`${response.status()} ${response.url()}`)
    })
    const next = (order: Order) => {
      disturbed.push(order.path)
      return standin.next(order)
    }
    return { ...phone, standin: { ...standin, next } }
  }

  beforeAll(async () => {
    if (!address) ({ address, close } = await serveApp())
    browser = await launchBrowser()
  })

  beforeEach(async () => {
    faults = []
    disturbed = []
    await connectStandin(address).reset()
    Object.assign(app, await watchedPhone(), { anotherPhone: watchedPhone })
  })

  afterEach(async ({ task }) => {
    if (task.result?.state === 'fail') console.info(`${task.name}\n${await app.seen()}`)
    await Promise.all(browser.contexts().map((context) => context.close()))
    expect([...faults, ...(await app.standin.inVain())]).toEqual([])
  })

  afterAll(async () => {
    await browser?.close()
    close()
  })

  return app
}
