import type { Browser } from 'playwright-core'
import { fieldOn, keepPicture, phoneLook, storedLogin, textOn } from '../phone'
import { connectStandin, type Order } from '../standin'
import { Device, type Model } from './device/device'

export type AppPhone = Awaited<ReturnType<typeof openAppPhone>>

/** A phone with the app's own build on it, used in the same words as that of a browser. */
export async function openAppPhone(browser: Browser, server: string, model: Partial<Model> = {}) {
  const device = new Device(model, await browser.newContext(phoneLook), server)
  await device.switchOn()
  const standin = connectStandin(server)
  const glass = device.screen.page
  /** The app's page on top. */
  const page = glass.frameLocator('section.top iframe')
  let start: Promise<void> | undefined

  /** What shows this text: a part of the page, or what the system draws above it. */
  async function find(words: string | RegExp) {
    const [above, inside] = [textOn(glass, words), textOn(page, words)]
    await Promise.race([inside.waitFor(), above.waitFor()])
    return (await above.isVisible()) ? above : inside
  }

  const tap = async (words: string | RegExp) => (await find(words)).tap()
  const type = (placeholder: string, words: string) => fieldOn(page, placeholder).fill(words)

  return {
    device,
    page,
    standin: {
      ...standin,
      next(order: Order) {
        device.faults.disturbed.push(order.path)
        return standin.next(order)
      },
    },
    see: async (words: string | RegExp) => void (await find(words)),
    tap,
    type,
    shot: (name: string) => keepPicture(glass, name),

    /** Logs in past the login page; the app finds the login when it starts. */
    async login(phone: string, withMall?: boolean) {
      for (const [key, value] of Object.entries(await storedLogin(standin, phone, withMall))) device.stored.set(key, value)
    },

    /** Logs in at the login page. */
    async logInThere(phone: string) {
      await tap('密码登录')
      await type('请输入手机号', phone)
      await type('请输入您的登录密码', 'abc123456')
      await tap('登录')
      await tap('同意并登录')
    },

    /** Starts the app; a page opens above the first one. */
    async open(route = '', query: Record<string, string | number> = {}) {
      await (start ??= device.startApp())
      const search = Object.entries(query)
        .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
        .join('&')
      if (route) await device.openPage(route, search)
      await glass.waitForFunction(isPageDrawn).catch(() => Promise.reject(new Error(`${route} shows nothing`)))
    },
  }
}

/** A page of the web may have nothing of its own but the system's title bar. */
const isPageDrawn = () =>
  document.querySelector('section.top header') ??
  document.querySelector<HTMLIFrameElement>('section.top iframe')?.contentDocument?.querySelector('uni-view')
