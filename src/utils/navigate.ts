import { onLoad, onShow } from '@dcloudio/uni-app'
import { reactive } from 'vue'
import { readQueryText } from '@/platform/pageQuery'
import { toast } from './feedback'
import { HOME, isTabPage, routeExists, routeOf } from './routes'

type Query = Record<string, unknown>
type Opening = 'push' | 'replace' | 'relaunch'

interface OpenOptions {
  how?: Opening
  /** Records that must not stand in an address; the opened page takes them with `takePageData`. */
  data?: Query
}

/** What tab pages get in place of a query, which a tab switch drops. */
const carried = new Map<string, Query>()
const handed = new Map<string, Query>()

function queryText(query: Query) {
  return Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : String(value)] as const)
    .map(([key, text]) => `${key}=${encodeURIComponent(text)}`)
    .join('&')
}

type Move = (options: { url: string; fail: () => void }) => unknown

/** Opens a page of the route table. */
export function openPage(address: string, query: Query = {}, { how = 'push', data }: OpenOptions = {}) {
  const route = routeOf(address)
  if (!routeExists(route)) {
    toast('功能暂未开放，敬请期待')
    return false
  }
  if (data) handed.set(route, data)
  if (isTabPage(route) && Object.keys(query).length) carried.set(route, query)
  const text = isTabPage(route) ? '' : queryText(query)
  const push = isTabPage(route) ? uni.switchTab : uni.navigateTo
  const replace = isTabPage(route) ? uni.switchTab : uni.redirectTo
  const moves: Record<Opening, Move> = { push, replace, relaunch: uni.reLaunch }
  // The framework refuses a second tap while the page opens.
  moves[how]({ url: `/${route}${text && `?${text}`}`, fail: () => {} })
  return true
}

export function currentRoute() {
  return getCurrentPages().at(-1)?.route ?? ''
}

export function previousRoute() {
  return getCurrentPages().at(-2)?.route ?? ''
}

const LEAVE_MS = 500
let leaving: unknown

/** True while the page on top is on its way back: what is tapped twice counts once. */
export const isLeaving = () => Boolean(leaving) && getCurrentPages().at(-1) === leaving

/** To the page below, or to the job board when there is none. */
export function goBack() {
  if (isLeaving()) return
  leaving = getCurrentPages().at(-1)
  setTimeout(() => (leaving = undefined), LEAVE_MS)
  if (getCurrentPages().length > 1) uni.navigateBack()
  else uni.switchTab({ url: `/${HOME}` })
}

/** Notes the page on top; the answer tells later whether it still is. */
export function noteTopPage() {
  const page = getCurrentPages().at(-1)
  return () => getCurrentPages().at(-1) === page
}

/** Leaves the page after a notice could be read, unless the user has left it already. */
export function leaveAfter(ms: number, leave: () => void = goBack) {
  const isOnTop = noteTopPage()
  setTimeout(() => isOnTop() && leave(), ms)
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
 * The page's query, typed by its defaults: numbers, flags and JSON are parsed here, once.
 * It is filled before the page's own `onLoad` runs; a tab page also gets the queries of later switches.
 */
export function usePageQuery<T extends Record<string, unknown>>(defaults: T) {
  const query = reactive({ ...defaults }) as T
  const fill = (given: Query) => {
    for (const key of Object.keys(defaults) as (keyof T & string)[]) {
      query[key] = parse(given[key], defaults[key])
    }
  }
  let route = ''
  const takeCarried = () => {
    const given = carried.get(route)
    if (given) {
      carried.delete(route)
      fill(given)
    }
  }
  onLoad((given) => {
    route = currentRoute()
    const texts = Object.entries(given ?? {}).map(([key, text]) => [key, readQueryText(String(text))])
    fill(Object.fromEntries(texts))
    takeCarried()
  })
  onShow(takeCarried)
  return query
}

/** The records that the opening page handed over, or nothing after a reload. Call it in `onLoad`. */
export function takePageData<T extends Query>(): Partial<T> {
  const route = currentRoute()
  const data = handed.get(route) ?? {}
  handed.delete(route)
  return data as Partial<T>
}
