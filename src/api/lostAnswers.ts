import { hasNetwork } from '@/platform/network'
import { confirm, toast } from '@/utils/feedback'
import { isCovered } from '@/utils/layers'
import { onFailedWork } from '@/utils/loading'
import { currentRoute, openPage } from '@/utils/navigate'
import type { Route } from '@/utils/routes'
import { keepTyped, presentUser } from '@/utils/user'
import type { Adding, Endpoint } from './endpoint'
import { ApiFailure, isRefusal, isUnclear, takeFailure, tellUnlessTaken } from './failure'

/** What shows the state at the server, and whether it is in sight. */
const renewals = new Map<() => unknown, () => boolean>()

/** `load` runs after an answer got lost, and resolves to whether it has loaded; gives what ends that. */
export function onLostAnswer(load: () => unknown, isInSight = () => true) {
  renewals.set(load, isInSight)
  return () => void renewals.delete(load)
}

/** What is known of something that was sent: "lost" while its answer is, "seen" once the user knows how it stands. */
type Fate = 'lost' | 'seen'
const listeners = new Set<(fate: Fate) => void>()

/** `hear` runs for all that the page on top has sent; gives what ends that. */
export function onFate(hear: (fate: Fate) => void) {
  listeners.add(hear)
  return () => void listeners.delete(hear)
}
const tellFate = (fate: Fate) => listeners.forEach((hear) => hear(fate))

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

/** By the records that it is about. */
const nameOf = ({ path }: Endpoint, sent: object) =>
  `lost answer ${path} ${JSON.stringify(Object.entries(sent).filter(([field]) => /(ids?|uni|unique)$/i.test(field)))}`

const LONGEST_MS = 24 * 60 * 60 * 1000

/** Whether something may have been done. It waits beside what was typed, which also stands there when the app starts anew. */
function doubtOf(name: string) {
  const { typed } = presentUser()
  return {
    isOpen: () => Date.now() - Number(typed.get(name) ?? 0) < LONGEST_MS,
    note() {
      typed.set(name, Date.now())
      keepTyped()
    },
    forget: () => void (typed.delete(name) && keepTyped()),
  }
}

/** What the user is told, and then led to where it shows. */
interface Told {
  notice: string
  route?: Route
  query?: object
  /** The server has it. */
  arrived?: boolean
  forget: () => void
}

const forgets = new WeakMap<ApiFailure, () => void>()

function tell({ notice, route, query, arrived, forget }: Told) {
  const failure = new ApiFailure(0, notice)
  forgets.set(failure, forget)
  tellUnlessTaken(failure, async () => {
    tellFate('lost')
    const looks = await confirm({ content: notice, ...(route ? { confirmText: '去查看' } : { notice: true }) })
    if (arrived || (looks && route)) tellFate('seen')
    if (!looks || !route) return
    forget()
    openPage(route, query)
  })
  return failure
}

/** Sends what shows on the page then: without an answer it has arrived if `isThere` finds it in what has loaded since. */
export async function sendOrFind(send: () => Promise<unknown>, isThere: () => boolean) {
  try {
    await send()
  } catch (error) {
    if (!isUnclear(error) || !isThere()) throw error
    forgets.get(takeFailure(error))?.()
  }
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
export async function sendOnce<Answer>(endpoint: Endpoint, { at }: Adding, sent: object, send: () => Promise<Answer>) {
  const doubt = doubtOf(nameOf(endpoint, sent))
  const { forget } = doubt
  const wasLost = doubt.isOpen()
  if (!(await hasNetwork())) throw offline()
  if (wasLost && !(await askAgain())) throw new ApiFailure(0, '', null, false, false)

  try {
    const answer = await send()
    forget()
    return answer
  } catch (error) {
    const arrived = wasLost && isRefusal(error)
    if (!(error instanceof ApiFailure) || !(arrived || error.unclear)) {
      renewIfRefused(error)
      throw error
    }
    takeFailure(error)
    const isRenewed = await renewPage()
    const [place, query] = typeof at === 'function' ? at(sent) : [at]
    const route = place && place !== currentRoute() ? place : undefined
    // Who has a sheet before them can't see what has changed below.
    const isShown = isRenewed && place !== false && !route && !isCovered()
    if (arrived || isShown) forget()
    else doubt.note()
    const advice = isShown ? '页面已更新，请核对后再继续。' : route ? '请先查看，以免重复。' : '请留意结果，以免重复。'
    if (arrived) throw tell({ notice: `${error.message}。上次提交可能已经成功。`, route, query, arrived, forget })
    throw tell({ notice: `没有收到回应，可能已经成功。${advice}`, route, query, forget })
  }
}
