import { backTo, currentRoute, noteTopPage, openPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { confirm, decide } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { chatTime, pause } from '@/utils/time'
import type { ApiResponse } from '../endpoint'
import type { Id } from '../types/values'
import { ApiFailure, inPassing, isUnclear, LOGIN_CHANGED, takeFailure, tellUnlessTaken } from '../failure'
import { renewPage } from '../renewals'
import { linesFor, linesOfForm, strike, write, type Form, type Line } from './lines'

/** A record at the server that equals what is sent, in every field that it shows. */
export type Alike = unknown

/** Finds all of them. One that wasn't there before proves that what was sent has arrived, and is its answer. */
export type Find = () => Alike[] | Promise<Alike[]>

/** Something that counts each time. */
export interface Deed extends Omit<Line, 'since' | 'before'> {
  find?: Find
}

/** Nobody waits longer for what may prove something later. */
const PATIENCE_MS = 2000

const keyOf = (record: Alike) => String((record as { id?: Id } | null)?.id ?? JSON.stringify(record))

const lookUp = async (find?: Find) => {
  try {
    return await find?.()
  } catch (error) {
    takeFailure(error)
  }
}

/** What proves that it has arrived, as its answer. */
export async function findNew({ before }: Line, find?: Find): Promise<ApiResponse | undefined> {
  await renewPage()
  const found = before && (await lookUp(find))?.find((record) => !before.includes(keyOf(record)))
  return found ? { code: 200, message: '', result: found } : undefined
}

/** Leads to where it shows. */
const wayTo = ({ at }: Line) => {
  if (!at || at[0] === currentRoute()) return
  const [route, query] = at
  return () => backTo(route, () => void openPage(route, query))
}

const HOUR_MS = 60 * 60 * 1000
const named = ({ words, since }: Line) => `${Date.now() - since < HOUR_MS ? '刚才' : chatTime(since)}的${words}`

/** Asks the user, who ends the line by their word; gives nothing when they can't say. */
export async function askFor(line: Line) {
  const look = wayTo(line)
  const wasDone = await decide({
    content: `${named(line)}成功了吗？`,
    confirmText: '已成功',
    cancelText: '没有',
    link: look && { text: '去查看', open: look },
  })
  if (wasDone !== undefined) strike(line)
  return wasDone
}

/** Tells that nobody knows. */
export function tellLoss(line: Line) {
  const look = wayTo(line)
  const failure = new ApiFailure(0, `没有收到回应，${line.words}可能已经成功。${look ? '请先查看' : '请留意结果'}，以免重复。`)
  tellUnlessTaken(failure, async () => {
    const looks = await confirm({ content: failure.message, ...(look ? { confirmText: '去查看' } : { notice: true }) })
    if (looks && look) look()
  })
  return failure
}

const silent = () => new ApiFailure(0, '', null, false, false)

/** Gives the answer if an earlier one has arrived; fails when it must not be sent now. */
async function settle(line: Line, { content, find }: Deed, isOnTop: () => boolean) {
  const isSame = line.content === content
  const found = isSame && (await findNew(line, find))
  if (found) return (strike(line), found)
  const wasDone = isOnTop() ? await askFor(line) : undefined
  if (wasDone === undefined) throw silent()
  if (!wasDone) return
  if (isSame) return { code: 200, message: '', result: null }
  throw inPassing(new ApiFailure(0, '现在的内容还没有提交，请核对后再提交', null, true, false))
}

async function sendOnce(deed: Deed, send: () => Promise<ApiResponse>) {
  const isOnTop = noteTopPage()
  if (!(await hasNetwork())) throw inPassing(new ApiFailure(0, '网络连接不可用，请检查网络设置', null, true, false))
  for (const line of linesFor(deed.subject)) {
    const answer = await settle(line, deed, isOnTop)
    if (answer) return answer
  }

  const { find, ...entry } = deed
  const before = find && (await Promise.race([lookUp(find), pause(PATIENCE_MS)]))
  const line: Line = { ...entry, since: Date.now(), before: before?.map(keyOf) }
  write(line)
  try {
    const answer = await send()
    strike(line)
    return answer
  } catch (error) {
    if (error instanceof ApiFailure && !error.unclear && error.code !== LOGIN_CHANGED) strike(line)
    if (!isUnclear(error)) throw error
    takeFailure(error)
  }
  const found = await findNew(line, find)
  if (!found) throw tellLoss(line)
  strike(line)
  return found
}

const underWay = new Map<string, { content: string; answer: Promise<ApiResponse> }>()

/** Resolves to whether something that is on its way has arrived. */
const endOf = (subject: string) =>
  underWay.get(subject)?.answer.then(
    () => true,
    () => false,
  )

/**
 * Sends what counts each time. Without an answer it stays in the ledger, and nothing more is sent for the same until a
 * proof, or the user, tells how it ended. The very same is on its way once.
 */
export function once(deed: Deed, send: () => Promise<ApiResponse>) {
  const { subject, content } = deed
  const earlier = underWay.get(subject)
  if (earlier?.content === content) return earlier.answer
  const answer = Promise.resolve(endOf(subject)).then(() => sendOnce(deed, send))
  const entry = { content, answer }
  underWay.set(subject, entry)
  const leave = () => void (underWay.get(subject) === entry && underWay.delete(subject))
  answer.then(leave, leave)
  return answer
}

/** Whether what stands in a form has arrived, as an earlier try tells, or the user. What has changed since has not. */
export async function hasArrived({ name, content }: Form) {
  for (const line of linesOfForm(name)) {
    const isOnTop = noteTopPage()
    const isDone =
      (await withLoading('提交中', async () => endOf(line.subject))) || (isOnTop() && linesOfForm(name).length > 0 && (await askFor(line)))
    if (isDone && line.content === content) return true
  }
  return false
}
