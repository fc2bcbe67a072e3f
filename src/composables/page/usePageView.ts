import { onHide, onLoad, onReady, onShow, onUnload } from '@dcloudio/uni-app'
import { track } from '@/api/track'
import { currentRoute } from '@/navigation/navigate'

interface Options {
  /** Default: the page's route. May change while the page lives. */
  id?: () => string
  /** A tab page tells of each of its shows. */
  everyShow?: boolean
  /** Those are one visit, which ends when the page closes; else each is one. */
  lasting?: boolean
  /** The page itself says, by `entered`, when what it is about has arrived. */
  late?: boolean
  /** What the event of the opening tells besides. */
  details?: () => object
}

const seconds = (from: number) => ((Date.now() - from) / 1000).toFixed(2)

const trackView = (page_name: string, page_id: string, details: { loading_time: number } | { retention_time: string }) =>
  track({ event_name: 'page_view', page_name, page_id, visit_time: Date.now(), ...details })

/** The "page_view" events of a page that runs apart from the app's script, and says itself when it was drawn and left. */
export function openPageView(name: string, id: string) {
  const start = Date.now()
  return {
    entered: () => trackView(name, id, { loading_time: Date.now() - start }),
    left: () => trackView(name, id, { retention_time: seconds(start) }),
  }
}

/** The page's two "page_view" events: how long it took to load, and how long the user stayed. */
export function usePageView(
  name: string | (() => string),
  { id, everyShow = false, lasting = false, late = false, details: own }: Options = {},
) {
  let start = Date.now()
  let route = ''
  let ready = false
  let took = 0

  const view = (details: { loading_time: number } | { retention_time: string }) =>
    trackView(typeof name === 'string' ? name : name(), id?.() ?? route, details)
  const entered = (details: object = {}) => view({ loading_time: Date.now() - start, ...own?.(), ...details })
  const left = () => view({ retention_time: seconds(start) })

  onLoad(() => {
    route = currentRoute()
    start = Date.now()
  })
  onReady(() => {
    ready = true
    took = Date.now() - start
    if (!late) entered()
  })
  if (everyShow) {
    onShow(() => {
      if (!ready) return
      if (!lasting) start = Date.now()
      if (!late) entered(lasting ? { loading_time: took } : {})
    })
  }
  if (everyShow && !lasting) onHide(left)
  else onUnload(left)

  return {
    entered,
    /** Milliseconds from the page's opening until it was ready. */
    loadingTime: () => took,
    /** Ends this visit and starts another, as when the page changes what it is about. */
    restart(change: () => void) {
      left()
      change()
      start = Date.now()
      entered()
    },
    /** Seconds since the visit began. */
    stayed: () => seconds(start),
  }
}
