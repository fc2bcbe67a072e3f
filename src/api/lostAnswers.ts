import { currentRoute, openPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { confirm, toast } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'
import { onFailedWork } from '@/screen/loading'
import { keepTyped, presentUser } from '@/storage/user'
import type { Adding, Endpoint } from './endpoint'
import { ApiFailure, isRefusal, isUnclear, takeFailure, tellUnlessTaken } from './failure'

/** What shows the state at the server, and whether it is in sight. */
const renewals = new Map<() => unknown, () => boolean>()

/** `load` runs after an answer got lost, and resolves to whether it has loaded; gives what ends that. */
export function onLostAnswer(load: () => unknown, isInSight = () => true) {
  renewals.set(load, isInSight)
  return () => void renewals.delete(load)
}

let isRenewing = false

/** Resolves to whether the page shows how things stand at the server. */
async function renewPage() {
  isRenewing = true
  const loaded = await Promise.all([...renewals].map(([load, isInSight]) => isInSight() && load())).finally(() => (isRenewing = false))
  return loaded.includes(true)
}

/** What the server refuses may be so already: an earlier answer got lost, or somebody else was faster. */
const renewIfRefused = (error: unknown) => void (!isRenewing && isRefusal(error) && renewPage())
onFailedWork(renewIfRefused)

/** What is known of something that was sent: "lost" while its answer is, "seen" once the user knows how it stands. */
type Fate = 'lost' | 'seen'
const listeners = new Set<(fate: Fate) => void>()

/** `hear` runs for all that the page on top has sent; gives what ends that. */
export function onFate(hear: (fate: Fate) => void) {
  listeners.add(hear)
  return () => void listeners.delete(hear)
}
const tellFate = (fate: Fate) => listeners.forEach((hear) => hear(fate))

const LONGEST_MS = 24 * 60 * 60 * 1000

/** Whether the same may have been done before. It waits beside what was typed, which also stands there when the app starts anew. */
function doubtOf({ path }: Endpoint, sent: object) {
  const { typed } = presentUser()
  const records = Object.entries(sent).filter(([field]) => /(ids?|uni|unique)$/i.test(field))
  const name = `lost answer ${path} ${JSON.stringify(records)}`
  return {
    isOpen: () => Date.now() - Number(typed.get(name) ?? 0) < LONGEST_MS,
    note() {
      typed.set(name, Date.now())
      keepTyped()
    },
    forget: () => void (typed.delete(name) && keepTyped()),
  }
}
type Doubt = ReturnType<typeof doubtOf>

/** The page that shows whether it was done, unless the user is there. */
function wayTo(at: Adding['at'], sent: object) {
  const [place, query] = typeof at === 'function' ? at(sent) : [at]
  return place && place !== currentRoute() ? { route: place, query } : undefined
}

/** For who finds out by themselves: what ends the doubt, and what tells the user after all. */
const doubts = new WeakMap<ApiFailure, { forget: () => void; tellAnew: () => ApiFailure }>()

/** Tells the user, leads them to where it shows, and hears whether they know by then: `isKnown` says that they do anyway. */
function tell(notice: string, way: ReturnType<typeof wayTo>, doubt: Doubt, isKnown = false): ApiFailure {
  const { forget } = doubt
  const failure = new ApiFailure(0, notice)
  doubts.set(failure, { forget, tellAnew: () => tell(notice, way, doubt, isKnown) })
  tellUnlessTaken(failure, async () => {
    tellFate('lost')
    const looks = await confirm({ content: notice, ...(way ? { confirmText: '去查看' } : { notice: true }) })
    if (isKnown || (looks && way)) tellFate('seen')
    if (!looks || !way) return
    forget()
    openPage(way.route, way.query)
  })
  return failure
}

/** What is refused the second time has arrived the first. */
async function tellArrived(refusal: ApiFailure, { at }: Adding, sent: object, doubt: Doubt) {
  await renewPage()
  doubt.forget()
  return tell(`${refusal.message}。上次提交可能已经成功。`, wayTo(at, sent), doubt, true)
}

async function tellLost({ at }: Adding, sent: object, doubt: Doubt) {
  const isRenewed = await renewPage()
  const way = wayTo(at, sent)
  // Who has a sheet before them can't see what has changed below.
  const isShown = isRenewed && at !== false && !way && !isCovered()
  if (isShown) doubt.forget()
  else doubt.note()
  const advice = isShown ? '页面已更新，请核对后再继续。' : way ? '请先查看，以免重复。' : '请留意结果，以免重复。'
  return tell(`没有收到回应，可能已经成功。${advice}`, way, doubt)
}

function offline() {
  const failure = new ApiFailure(0, '网络连接不可用，请检查网络设置', null, true, false)
  tellUnlessTaken(failure, () => toast(failure.message))
  return failure
}

const askAgain = () => confirm({ content: '上次提交没有收到回应，可能已经成功。仍要再提交一次吗？', confirmText: '再次提交' })

/**
 * Sends what adds up each time. When its answer gets lost the page first shows how things stand at the server; then the
 * user is led to where it shows whether it was done, and asked before the same is sent once more.
 */
export async function sendOnce<Answer>(endpoint: Endpoint, adding: Adding, sent: object, send: () => Promise<Answer>) {
  const doubt = doubtOf(endpoint, sent)
  const wasLost = doubt.isOpen()
  if (!(await hasNetwork())) throw offline()
  if (wasLost && !(await askAgain())) throw new ApiFailure(0, '', null, false, false)

  try {
    const answer = await send()
    doubt.forget()
    return answer
  } catch (error) {
    if (wasLost && isRefusal(error)) throw await tellArrived(takeFailure(error), adding, sent, doubt)
    if (isUnclear(error)) {
      takeFailure(error)
      throw await tellLost(adding, sent, doubt)
    }
    renewIfRefused(error)
    throw error
  }
}

/**
 * Sends what can be found then: without an answer it has arrived if `find` finds it, in what the page has loaded since
 * or at the server. Gives the answer, or what was found.
 */
export async function sendOrFind<Answer, Found>(send: () => Promise<Answer>, find: () => Found | Promise<Found>) {
  try {
    return await send()
  } catch (error) {
    if (!isUnclear(error)) throw error
    const { told } = error
    const doubt = doubts.get(takeFailure(error))
    const found = await Promise.resolve()
      .then(find)
      .catch((error) => void takeFailure(error))
    if (!found) {
      if (doubt) throw doubt.tellAnew()
      error.told = told
      tellUnlessTaken(error, () => toast(error.message))
      throw error
    }
    doubt?.forget()
    return found
  }
}
