import { md5 } from 'js-md5'
import { backTo, currentRoute, openPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { confirm } from '@/screen/feedback'
import { isCovered } from '@/screen/layers'
import { onFailedWork } from '@/screen/loading'
import { pause } from '@/utils/time'
import { doubtAbout, lookUp, type Doubt, type Find } from './doubts'
import type { Adding, Endpoint } from './endpoint'
import { ApiFailure, inPassing, isRefusal, isUnclear, takeFailure, tellAfterAll, tellUnlessTaken } from './failure'

/** What shows the state at the server, and whether it is in sight. */
const renewals = new Map<() => unknown, () => boolean>()

/** `load` runs after an answer got lost, and resolves to whether it has loaded; gives what ends that. */
export function onLostAnswer(load: () => unknown, isInSight = () => true) {
  renewals.set(load, isInSight)
  return () => void renewals.delete(load)
}

let isRenewing = false

/** Resolves to whether the page shows how things stand at the server. */
export async function renewPage() {
  isRenewing = true
  const loaded = await Promise.all([...renewals].map(([load, isInSight]) => isInSight() && load())).finally(() => (isRenewing = false))
  return loaded.includes(true)
}

/** What the server refuses may be so already: an earlier answer got lost, or somebody else was faster. */
const renewIfRefused = (error: unknown) => void (!isRenewing && isRefusal(error) && renewPage())
onFailedWork(renewIfRefused)

/** Nobody knows whether it was done. A form that has sent it takes the doubt over. */
export class LostAnswer extends ApiFailure {
  override name = 'LostAnswer'

  constructor(
    notice: string,
    readonly doubt: Doubt,
    readonly find?: Find,
    /** The page has loaded since what it shows of it. */
    readonly isRenewed = false,
  ) {
    super(0, notice)
  }
}

/** The page that shows whether it was done, unless the user is there. */
function wayTo(at: Adding['at'], sent: object) {
  const [place, query] = typeof at === 'function' ? at(sent) : [at]
  return place && place !== currentRoute() ? { route: place, query } : undefined
}

const NO_ANSWER = '没有收到回应，可能已经成功。'

/** The page shows it: nobody has to be asked later. */
function showLoss() {
  const failure = new ApiFailure(0, `${NO_ANSWER}页面已更新，请核对后再继续。`)
  tellUnlessTaken(failure, () => confirm({ content: failure.message, notice: true }))
  return failure
}

const MISSING = '没有收到回应，请重试'

/** Sends what may be sent again. When its answer gets lost the page shows how things stand at the server. */
export async function sendChange<Answer>(send: () => Promise<Answer>) {
  try {
    return await send()
  } catch (error) {
    if (!isUnclear(error)) throw error
    takeFailure(error)
  }
  throw (await renewPage()) && !isCovered() ? showLoss() : inPassing(new ApiFailure(0, MISSING))
}

/** The user may look for it, where that leads anywhere. */
function leadToLoss(way: ReturnType<typeof wayTo>, isRenewed: boolean, doubt: Doubt, find?: Find) {
  const failure = new LostAnswer(NO_ANSWER + (way ? '请先查看，以免重复。' : '请留意结果，以免重复。'), doubt, find, isRenewed)
  tellUnlessTaken(failure, async () => {
    const looks = await confirm({ content: failure.message, ...(way ? { confirmText: '去查看' } : { notice: true }) })
    if (looks && way) backTo(way.route, () => void openPage(way.route, way.query))
  })
  return failure
}

/**
 * Sends what adds up each time. When its answer gets lost it is looked for at the server, by `find` if that is known;
 * the page shows how things stand there, or the user is led to where it does. Before the very same is sent once more
 * they are asked whether it was done, unless that can be found out.
 */
export async function sendOnce<Answer extends object>(
  { path }: Endpoint,
  { at }: Adding,
  sent: object,
  send: () => Promise<Answer>,
  find?: Find<Answer>,
) {
  const doubt = doubtAbout(() => `${path} ${md5(JSON.stringify(sent))}`, 1)
  if (!(await hasNetwork())) throw inPassing(new ApiFailure(0, '网络连接不可用，请检查网络设置', null, true, false))
  const earlier = doubt.isOpen() && (await doubt.settle(find))
  if (typeof earlier === 'object') return earlier
  if (earlier !== false) {
    renewPage()
    throw inPassing(new ApiFailure(0, earlier ? '上次提交已成功' : '', null, Boolean(earlier), false))
  }

  try {
    return await send()
  } catch (error) {
    renewIfRefused(error)
    if (!isUnclear(error)) throw error
    takeFailure(error)
  }
  const [isRenewed, found] = await Promise.all([renewPage(), lookUp(find)])
  if (found) return found
  const way = wayTo(at, sent)
  // Who has a sheet before them can't see what has changed below.
  if (isRenewed && at !== false && !way && !isCovered()) throw showLoss()
  doubt.begin()
  // Before it is sent once more it is looked for again: it may have come late.
  throw found === false ? inPassing(new LostAnswer(MISSING, doubt, find)) : leadToLoss(way, isRenewed, doubt, find)
}

interface Search {
  /** It looks in the server's own list: what isn't there hasn't arrived, and is looked for again before it is sent once more. */
  isSure?: boolean
}

/**
 * Sends what can be found then: without an answer it has arrived if `find` finds it, in what the page has loaded since
 * or at the server. Gives the answer, or what was found.
 */
export async function sendOrFind<Answer, Found>(
  send: () => Promise<Answer>,
  find: () => Found | Promise<Found>,
  { isSure = false }: Search = {},
) {
  try {
    return await send()
  } catch (error) {
    if (!isUnclear(error)) throw error
    const { told } = error
    takeFailure(error)
    // The moment in which it would have been told has to pass.
    const search = async () => (await pause(0).then(find)) || undefined
    const found = await lookUp(search)
    const lost = error instanceof LostAnswer ? error : undefined
    // What a page doesn't show that has loaded since isn't there.
    const isMissing = found === false && (isSure || lost?.isRenewed)
    if (isSure && !found) lost?.doubt.begin(search)
    else if (found || isMissing) lost?.doubt.end()
    if (found) return found
    if (isMissing) throw inPassing(new ApiFailure(0, MISSING, null, told))
    if (told) tellAfterAll(error)
    throw error
  }
}
