import { onLoad, onShow } from '@dcloudio/uni-app'
import { reactive } from 'vue'
import { readQueryText } from '@/platform/pageQuery'
import { toast } from '@/screen/feedback'
import { HOME, isTabPage, routeExists } from './pages'
import { defaultsOf, type PageData, type Route, type Routes } from './routes'

type Query = Record<string, unknown>
export type Opening = 'push' | 'replace' | 'relaunch'

type Plain = string | number | boolean
/** What a page may be opened with: texts, numbers and flags stand for each other in an address. */
type Given<Defaults> = { [Key in keyof Defaults]?: (Defaults[Key] extends Plain ? Plain : Defaults[Key]) | null }
export type QueryOf<Page extends Route> = Page extends keyof Routes ? Given<Routes[Page]> : Query

interface OpenOptions<Page extends Route> {
  how?: Opening
  data?: Page extends keyof PageData ? PageData[Page] : never
  /** Once it is on top: for a page above a tab page. */
  opened?: () => void
}

/** What tab pages get in place of a query, which a tab switch drops. */
const carried = new Map<string, Query>()
const handed = new Map<string, object>()

function queryText(query: Query) {
  return Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : String(value)] as const)
    .map(([key, text]) => `${key}=${encodeURIComponent(text)}`)
    .join('&')
}

function addressTo(route: string, query: Query) {
  const text = queryText(query)
  return `/${route}${text && `?${text}`}`
}

const FRAME_MS = 20

/** Pages are announced before they are on top: tab pages that open for the first time, and what lay below a page. */
function onceTrue(isOnTop: () => boolean, action: () => void, turns = 100) {
  if (isOnTop() || !turns) action()
  else setTimeout(() => onceTrue(isOnTop, action, turns - 1), FRAME_MS)
}

type Move = (options: { url: string; success?: () => void; fail: () => void }) => unknown

/** Opens a page of the app; one that is still to come gives a notice. */
export function openPage<Page extends Route>(
  route: Page,
  query: QueryOf<Page> = {} as QueryOf<Page>,
  { how = 'push', data, opened }: OpenOptions<Page> = {},
) {
  if (!routeExists(route)) {
    toast('功能暂未开放，敬请期待')
    return false
  }
  if (data) handed.set(route, data)
  if (isTabPage(route) && Object.keys(query).length) carried.set(route, query)
  const push = isTabPage(route) ? uni.switchTab : uni.navigateTo
  const replace = isTabPage(route) ? uni.switchTab : uni.redirectTo
  const moves: Record<Opening, Move> = { push, replace, relaunch: uni.reLaunch }
  // The framework refuses a second tap while the page opens.
  moves[how]({
    url: addressTo(route, isTabPage(route) ? {} : query),
    success: () => opened && onceTrue(() => currentRoute() === route, opened),
    fail: () => {},
  })
  return true
}

/** Gives a tab page its query for when it shows next, without going there. */
export const leaveWord = <Page extends Route>(route: Page, query: QueryOf<Page>) => void carried.set(route, query)

export function currentRoute() {
  return getCurrentPages().at(-1)?.route ?? ''
}

/** The query of a page as the framework hands it over. */
const readTexts = (given: object = {}): Query =>
  Object.fromEntries(Object.entries(given).map(([key, text]) => [key, readQueryText(String(text))]))

/** How a page was opened. The framework's own address of it may be encoded twice. */
function openingOf(page: unknown) {
  const { route, options } = (page as { $page: { route: Route; options?: object } }).$page
  return { route, query: readTexts(options) }
}

/** With its query. */
function addressOf(page: unknown) {
  if (!page) return ''
  const { route, query } = openingOf(page)
  return addressTo(route, query)
}

export const currentAddress = () => addressOf(getCurrentPages().at(-1))

export function previousRoute() {
  return getCurrentPages().at(-2)?.route ?? ''
}

const LEAVE_MS = 500
let leaving: unknown

/** True while the page on top is on its way back. */
export const isLeaving = () => Boolean(leaving) && getCurrentPages().at(-1) === leaving

/** To the page below, or to the job board when there is none. */
export const goBack = () => leavePages(1)

/** Leaves the page, and some of those below it when what they are about is gone. */
export function leavePages(delta = 1) {
  if (isLeaving()) return
  leaving = getCurrentPages().at(-1)
  setTimeout(() => (leaving = undefined), LEAVE_MS)
  if (getCurrentPages().length > delta) uni.navigateBack({ delta, fail: () => (leaving = undefined) })
  else uni.switchTab({ url: `/${HOME}` })
}

/** To the page of this route if it lies below, else `otherwise`: to a new one in place of this one. */
export function backTo(route: Route, otherwise = () => void openPage(route, {}, { how: 'replace' })) {
  const above = getCurrentPages()
    .map((page) => page.route)
    .reverse()
    .indexOf(route)
  if (above > 0) leavePages(above)
  else otherwise()
}

/** To a page in the place of this one, or back to it if it is the one below. */
export function returnTo<Page extends Route>(route: Page, query: QueryOf<Page>) {
  if (addressOf(getCurrentPages().at(-2)) === addressTo(route, query)) goBack()
  else openPage(route, query, { how: 'replace' })
}

/** Puts a new page in the place of this one, with the same query. */
export function reopenPage(page: unknown) {
  const { route, query } = openingOf(page)
  const isOnTop = () => getCurrentPages().at(-1) === page
  const how = isTabPage(route) ? 'relaunch' : 'replace'
  onceTrue(isOnTop, () => isOnTop() && openPage(route, query, { how }))
}

/** Notes the page on top; the answer tells later whether it still is, and stays there. */
export function noteTopPage() {
  const page = getCurrentPages().at(-1)
  return () => getCurrentPages().at(-1) === page && !isLeaving()
}

function parse<T>(text: unknown, fallback: T): T {
  if (text === undefined || text === null || text === '') return fallback
  if (typeof text === 'object') return text as T
  if (typeof fallback === 'string') return String(text) as T
  if (typeof fallback === 'boolean') return (text === 'true' || text === '1' || text === true) as T
  if (typeof fallback === 'number') {
    const number = Number(text)
    return (Number.isFinite(number) ? number : fallback) as T
  }
  try {
    return (JSON.parse(String(text)) as T) ?? fallback
  } catch {
    return fallback
  }
}

/**
 * The query that the page was opened with: numbers, flags and records are read here, once.
 * It is filled before the page's own `onLoad` runs; a tab page also gets the queries of later switches.
 */
export function usePageQuery<Page extends keyof Routes>(page: Page) {
  const defaults = defaultsOf(page)
  const query = reactive({ ...defaults }) as Routes[Page]
  const fill = (given: Query) => {
    for (const key in defaults) (query as Query)[key] = parse(given[key], defaults[key])
  }
  const takeCarried = () => {
    const given = carried.get(page)
    carried.delete(page)
    if (given) fill(given)
  }
  onLoad((given) => {
    fill(readTexts(given))
    takeCarried()
  })
  onShow(takeCarried)
  return query
}

/** The records that the opening page handed over, or nothing after a reload. Call it in `onLoad`. */
export function takePageData<Page extends keyof PageData>(page: Page): Partial<PageData[Page]> {
  const data = handed.get(page) ?? {}
  handed.delete(page)
  return data
}
