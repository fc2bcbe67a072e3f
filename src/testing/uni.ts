/**
 * The framework's global `uni` for unit tests, new for every test: storage in memory, a stack of
 * pages, requests that answer as told, and a record of what the user would have seen.
 */

interface RequestOptions {
  url: string
  method?: string
  header?: Record<string, string>
  data?: Record<string, unknown>
}

interface Callbacks {
  success?: (result: unknown) => void
  fail?: (error: unknown) => void
  complete?: () => void
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Options = Callbacks & Record<string, any>
type Answer = (request: RequestOptions) => unknown

interface Seen {
  toasts: string[]
  modals: string[]
  /** Text of the loading overlay while it is up. */
  loading: string | undefined
  /** Moves between pages, as "navigateTo /login/login/login". */
  moves: string[]
  requests: RequestOptions[]
}

/** What the user has seen and the app has sent. */
export let seen: Seen
/** The routes of the open pages, the top one last. */
export let pages: string[]
/** How the user answers the next modals. */
export let modal: { confirm: boolean }

let answers: Map<string, Answer>

/**
 * Says how requests whose address ends in `path` are answered: with the body, or with what a
 * function makes of the request. One that throws leaves the request without an answer.
 */
export function answer(path: string, body: unknown, statusCode = 200) {
  const make = typeof body === 'function' ? (body as Answer) : () => body
  answers.set(path, async (request) => ({ statusCode, data: await make(request) }))
}

/** Lets everything that is under way settle. */
export const settled = () => new Promise((resolve) => setTimeout(resolve))

function api(run: (options: Options) => unknown) {
  return (options = {} as Options) => {
    const result = (async () => run(options))()
    const { success, fail, complete } = options
    if (!success && !fail && !complete) return result
    result.then(success, fail).finally(complete)
  }
}

function respond(request: RequestOptions) {
  seen.requests.push(request)
  const found = [...answers].find(([path]) => request.url.endsWith(path))
  if (!found) throw { errMsg: `request:fail no answer for ${request.url}` }
  return found[1](request)
}

function move(how: string, open: (route: string) => void) {
  return api(({ url }) => {
    seen.moves.push(`${how} ${url}`)
    open(url.split('?')[0].replace(/^\//, ''))
  })
}

function goBack({ delta = 1 }: Options) {
  seen.moves.push('navigateBack')
  pages.splice(Math.max(1, pages.length - delta))
}

function storage() {
  const kept = new Map<string, string>()
  const get = (key: string) => (kept.has(key) ? JSON.parse(kept.get(key)!) : '')
  const set = (key: string, value: unknown = '') => void kept.set(key, JSON.stringify(value))
  return {
    getStorageSync: get,
    setStorageSync: set,
    removeStorageSync: (key: string) => void kept.delete(key),
    clearStorageSync: () => kept.clear(),
    getStorageInfoSync: () => ({ keys: [...kept.keys()] }),
  }
}

function events() {
  type Listener = (...values: unknown[]) => void
  const listeners = new Map<string, Set<Listener>>()
  const on = (name: string, listener: Listener) => {
    listeners.set(name, (listeners.get(name) ?? new Set()).add(listener))
  }
  const off = (name: string, listener?: Listener) => {
    if (listener) listeners.get(name)?.delete(listener)
    else listeners.delete(name)
  }
  const emit = (name: string, ...values: unknown[]) => {
    listeners.get(name)?.forEach((listener) => listener(...values))
  }
  return { $on: on, $off: off, $emit: emit }
}

export function installUni() {
  seen = { toasts: [], modals: [], loading: undefined, moves: [], requests: [] }
  pages = ['pages/workList/index']
  modal = { confirm: true }
  answers = new Map()

  const uni = {
    ...storage(),
    ...events(),
    base64ToArrayBuffer: (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)).buffer,
    request: api((options) => respond(options as RequestOptions & Options)),
    getNetworkType: async () => ({ networkType: 'wifi' }),
    showToast: api(({ title }) => void seen.toasts.push(title)),
    showModal: api(({ content }) => {
      seen.modals.push(content)
      return { confirm: modal.confirm, cancel: !modal.confirm }
    }),
    showLoading: api(({ title }) => void (seen.loading = title)),
    hideLoading: api(() => void (seen.loading = undefined)),
    navigateTo: move('navigateTo', (route) => pages.push(route)),
    redirectTo: move('redirectTo', (route) => pages.splice(-1, 1, route)),
    switchTab: move('switchTab', (route) => pages.splice(0, pages.length, route)),
    reLaunch: move('reLaunch', (route) => pages.splice(0, pages.length, route)),
    navigateBack: api(goBack),
  }
  const open = new Map<string, object>()
  /** The same page is the same object, as long as it keeps its place. */
  const pageAt = (route: string, depth: number) => {
    const key = `${depth} ${route}`
    if (!open.has(key)) open.set(key, { route, $page: { route } })
    return open.get(key)
  }
  Object.assign(globalThis, { uni, getCurrentPages: () => pages.map(pageAt) })
}
