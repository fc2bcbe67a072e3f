import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { onScopeDispose, watch } from 'vue'
import { onLostAnswer } from '@/api/renewals'
import { logins } from '@/app/session'
import { followSight } from '@/composables/page/useInSight'
import { workUnderWay } from '@/screen/loading'

/** What pages tell each other has changed at the server; the platform dispatches orders and companies to partners. */
export interface Topics {
  dispatches: true
  resume: true
  projects: true
  posts: true
  profile: true
  company: true
  follows: true
  addresses: true
  staff: true
  groups: true
}

export type Topic = keyof Topics

type Listener = () => void
const listeners = new Map<Topic, Set<Listener>>()

/** Tells every open page that shows it. */
export function announce(topic: Topic) {
  listeners.get(topic)?.forEach((listener) => listener())
}

/** Gives what runs `reload`: at once while the page is in sight, else when it shows next. */
function inSight(reload: () => unknown, { here = true, later = true } = {}) {
  const isInSight = followSight()
  let stale = false
  onShow(() => {
    if (stale) reload()
    stale = false
  })

  return () => {
    stale = later && !isInSight.value
    return isInSight.value && here && reload()
  }
}

/**
 * Loads again what has changed: at once while the page is in sight, else when it shows next. `elsewhere` leaves out
 * the former, for a list that shows its own changes and is to keep its rows.
 */
export function whenChanged(topic: Topic, reload: () => void, { elsewhere = false } = {}) {
  const listener = inSight(reload, { here: !elsewhere })
  listeners.set(topic, (listeners.get(topic) ?? new Set()).add(listener))
  const leave = () => void listeners.get(topic)!.delete(listener)
  onUnload(leave)
  // Part of a page may go before it.
  onScopeDispose(leave)
  const isInSight = followSight()
  // What the page above has sent may have changed it, too.
  onScopeDispose(onLostAnswer(() => !isInSight.value && listener()))
}

/**
 * Loads again what a guest has seen, once it is known who looks: what they like and whom they follow shows, too. A page
 * that loads each time it shows needs it only `here`, for a login that ends when its own page has been left.
 */
export function afterLogin(reload: () => void, { here = false } = {}) {
  watch(logins, inSight(reload, { later: !here }))
}

/**
 * Loads again what tells whether something was done whose answer got lost: at once while the page is in sight, else when
 * it shows next. `load` resolves to whether it has loaded.
 * Lists, and what `whenShown` loads, come by themselves.
 */
export const whenAnswerLost = (load: () => unknown) => onScopeDispose(onLostAnswer(inSight(load)))

/**
 * Loads each time that the page shows, and once more when something that the user has sent from another page,
 * and not waited for, has arrived only then.
 */
export function whenShown(load: () => unknown) {
  const isInSight = followSight()
  let shows = 0

  onShow(async () => {
    const mine = ++shows
    load()
    const work = workUnderWay()
    if (!work) return
    await work
    if (mine === shows) load()
  })
  onHide(() => void shows++)
  onScopeDispose(onLostAnswer(() => isInSight.value && load()))
}
