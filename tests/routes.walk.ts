import type { Route } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { useApp } from './harness'
import { lookOf } from './look'
import type { Phone } from './phone'
import { visits } from './visits'

const app = useApp()
const PHONES = 4
/** Pages that a phone holds before the app starts anew. */
const MOST_OPEN = 10
/** Milliseconds; several phones at once are slower than one. */
const PATIENCE = 20_000
const LOGIN = 'login/login/login'
/** Where little has room. */
const SMALL_PHONE = { width: 320, height: 844 }

/** Every member has these, and everybody the public lists. */
const alwaysThere = ['Users/index', 'Users/area_list', 'dict/get_dict_by_key', 'member_im/get_sig']

type Tell = (key: string, value: unknown) => unknown

const isRecord = (value: unknown) => value !== null && typeof value === 'object' && !Array.isArray(value)
/** Not what every answer is made of. */
const isOfRecord = (key: string) => !/^(result|data|list|userInfo|\d*)$/.test(key)
const isNeeded = (key: string) => /^(code|status|message|msg|info|infocode|\w*name|\w*id)$/i.test(key)

/** What servers leave out, or write in its place. */
const lies: Record<string, Tell> = {
  'no lists in records': (key, value) => (Array.isArray(value) && isOfRecord(key) ? null : value),
  'no records in records': (key, value) => (isRecord(value) && isOfRecord(key) ? null : value),
  'lists for records': (key, value) => (isRecord(value) && isOfRecord(key) ? [] : value),
  'of ids and names alone': (key, value) => (isNeeded(key) || !isOfRecord(key) || typeof value === 'object' ? value : undefined),
  'of success alone': (key, value) => (/^(result|data)$/.test(key) ? null : value),
}

const answerWith = (tell: Tell) => async (route: Route) => {
  // Without its signature nobody gets into the chat.
  if (route.request().url().includes('get_sig')) return route.continue()
  const response = await route.fetch()
  if (!response.headers()['content-type']?.includes('json')) return route.fulfill({ response })
  await route.fulfill({ response, json: JSON.parse(await response.text(), tell) })
}

/** How much of the page on top is there. */
function judge() {
  const [slip] = /NaN|Invalid Date|undefined|\[object/.exec(document.querySelector('uni-page-body')?.textContent ?? '') ?? []
  if (slip) return `shows ${slip}`
  const hasText = (element: Element) => [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.nodeValue!.trim())
  const seen = [...document.querySelectorAll('uni-page-body *, iframe')].filter((element) => {
    const { top, width, height } = element.getBoundingClientRect()
    const isBelowHeader = top > 36 && top < innerHeight
    return isBelowHeader && width && height
  })
  if (seen.some((element) => element.ariaLabel === '加载中')) return 'still loads'
  return seen.some((element) => element.matches('img, svg, canvas, iframe, input') || hasText(element)) ? 'is whole' : 'is blank'
}

/** Runs in each page: the chat service would sign a member out who comes with one device more. */
function beOneDevice() {
  // Its client would connect from there.
  Reflect.deleteProperty(window, 'Worker')
  const Socket = WebSocket
  window.WebSocket = class extends Socket {
    constructor(url: string | URL, protocols?: string | string[]) {
      super(String(url).replace(/instanceid=\w*/, 'instanceid=phones'), protocols)
    }
  }
}

/** Opens pages until none is left; answers what is wrong with them. */
async function openPages(phone: Phone, left: typeof visits, asMember: boolean, isJudged: boolean) {
  const faults: string[] = []
  phone.context.setDefaultTimeout(PATIENCE)
  await phone.context.addInitScript(beOneDevice)

  let loggedIn = ''
  let opened = 0
  for (let visit = left.shift(); visit; visit = left.shift()) {
    const { route, query, member, isBlank, withMall } = visit
    const login = `${member} ${withMall ? 'with the mall' : ''}`
    if (asMember && loggedIn !== login) {
      await phone.login(member, withMall)
      loggedIn = login
      opened = 0
    }
    await (opened++ % MOST_OPEN ? phone.openNext : phone.open)(route, query)

    let state = ''
    const isDone = async () => {
      const [request] = phone.underWay
      state = request ? `waits for ${request.url()}` : await phone.page.evaluate(judge)
      return state === (isBlank ? 'is blank' : 'is whole')
    }
    await vi.waitUntil(isDone, PATIENCE).catch(() => faults.push(`${route} ${state}`))
    if (isJudged) faults.push(...(await lookOf(phone.page)).map((fault) => `${route}: ${fault}`))

    if (loggedIn && route !== LOGIN && phone.page.url().includes(LOGIN)) {
      faults.push(`${route} sends a member to the login`)
      loggedIn = ''
    }
  }
  return faults
}

test.each([
  ['a guest', 'everything'],
  ['a guest', 'nothing'],
  ['a member', 'everything in other spellings'],
  ['a member', 'nothing'],
  ['a member', 'no lists in records'],
  ['a member', 'no records in records'],
  ['a member', 'of success alone'],
  ['a member', 'of ids and names alone'],
  ['a member', 'lists for records'],
])(
  'every page opens for %s when the servers tell %s',
  async (visitor, told) => {
    if (told === 'nothing') await app.standin.tellNothing(alwaysThere)
    if (told === 'everything in other spellings') await app.standin.spellOtherwise()
    const left = [...visits]
    const others = await Promise.all(Array.from({ length: PHONES - 1 }, app.anotherPhone))
    const phones = [app, ...others]
    const lie = lies[told]
    if (lie) await Promise.all(phones.map(({ context }) => context.route(/\/(platform\/mobile|mall\/api|map)\//, answerWith(lie))))
    const asMember = visitor === 'a member'
    const isJudged = asMember && told.startsWith('everything')
    if (isJudged) await Promise.all(phones.map(({ page }) => page.setViewportSize(SMALL_PHONE)))
    const faults = await Promise.all(phones.map((phone) => openPages(phone, left, asMember, isJudged)))
    // A late answer has nowhere to go once the phones close.
    await Promise.all(phones.map(({ context }) => context.unrouteAll({ behavior: 'ignoreErrors' })))
    expect(faults.flat()).toEqual([])
  },
  600_000,
)
