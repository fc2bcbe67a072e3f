import { backTo, currentRoute, noteTopPage, openPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { confirm, decide } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { presentUser } from '@/storage/user'
import { chatTime, pause } from '@/utils/time'
import type { ApiResponse } from '../endpoint'
import { ApiFailure, inPassing, isUnclear, LOGIN_CHANGED, quietly, takeFailure, tellUnlessTaken } from '../failure'
import { renewPage } from '../renewals'
import type { Id } from '../types/values'
import type { Form } from './forms'
import { linesFor, linesOfForm, strike, write, type Line } from './lines'

/**
 * Finds the records at the server that equal what is sent, in every field that they show. One that wasn't there before
 * proves that it has arrived, and is its answer.
 */
export type Find = () => unknown[] | Promise<unknown[]>

const HOUR_MS = 60 * 60 * 1000
const named = ({ words, since }: Line) => `${Date.now() - since < HOUR_MS ? '刚才' : chatTime(since)}的${words}`

/** Leads to where it shows. */
const wayTo = ({ at }: Line) => {
  if (!at || at[0] === currentRoute()) return
  const [route, query] = at
  return () => backTo(route, () => void openPage(route, query))
}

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
function tellLoss(line: Line) {
  const look = wayTo(line)
  const failure = new ApiFailure(0, `没有收到回应，${line.words}可能已经成功。${look ? '请先查看' : '请留意结果'}，以免重复。`)
  tellUnlessTaken(failure, async () => {
    const looks = await confirm({ content: failure.message, ...(look ? { confirmText: '去查看' } : { notice: true }) })
    if (looks && look) look()
  })
  return failure
}

/** Sends what stands in the ledger by then. It ends with the server's answer, or with what `prove` gives in its place. */
export async function sendEntered<Answer>(line: Line, send: () => Promise<Answer>, prove: () => Promise<Answer | undefined>) {
  write(line)
  const answer = await send().catch((error: unknown) => {
    if (isUnclear(error)) return (takeFailure(error), prove())
    // Nobody has heard what was said to a login that has gone.
    if (error instanceof ApiFailure && error.code !== LOGIN_CHANGED) strike(line)
    throw error
  })
  if (!answer) throw tellLoss(line)
  strike(line)
  return answer
}

const doneWith = (result: unknown): ApiResponse => ({ code: 200, message: '', result })
const unsent = (notice = '') => inPassing(new ApiFailure(0, notice, null, true, false))

const idOf = (record: unknown) => String((record as { id?: Id } | null)?.id ?? JSON.stringify(record))
const lookUp = (find?: Find) => quietly(Promise.resolve().then(find))

async function findNew({ before }: Line, find?: Find) {
  await renewPage()
  const found = before && (await lookUp(find))?.find((record) => !before.includes(idOf(record)))
  return found ? doneWith(found) : undefined
}

/** Gives the answer if an earlier one has arrived; fails when it must not be sent now. */
async function settle(earlier: Line, { content }: Line, find: Find | undefined, isOnTop: () => boolean) {
  const isSame = earlier.content === content
  const found = isSame && (await findNew(earlier, find))
  if (found) return (strike(earlier), found)
  const wasDone = isOnTop() ? await askFor(earlier) : undefined
  if (wasDone === undefined) throw unsent()
  if (!wasDone) return
  if (isSame) return doneWith(null)
  throw unsent('现在的内容还没有提交，请核对后再提交')
}

/** Nobody waits longer for what may prove something later. */
const PATIENCE_MS = 2000

async function sendOnce(line: Line, send: () => Promise<ApiResponse>, find?: Find) {
  const isOnTop = noteTopPage()
  if (!(await hasNetwork())) throw unsent('网络连接不可用，请检查网络设置')
  for (const earlier of linesFor(line.subject)) {
    const answer = await settle(earlier, line, find, isOnTop)
    if (answer) return answer
  }
  const before = find && (await Promise.race([lookUp(find), pause(PATIENCE_MS)]))
  line.before = before?.map(idOf)
  return sendEntered(line, send, () => findNew(line, find))
}

const underWay = new Map<string, { content: string; answer: Promise<ApiResponse> }>()
/** Members don't wait for each other. */
const keyOf = (subject: string) => `${presentUser().id} ${subject}`

/** Resolves to whether something that is on its way has arrived. */
const endOf = (subject: string) =>
  underWay.get(keyOf(subject))?.answer.then(
    () => true,
    () => false,
  )

/**
 * Sends what counts each time. Without an answer it stays in the ledger, and nothing more is sent for the same until a
 * proof, or the user, tells how it ended. The very same is on its way once.
 */
export function once(line: Line, send: () => Promise<ApiResponse>, find?: Find) {
  const { subject, content } = line
  const key = keyOf(subject)
  const earlier = underWay.get(key)
  if (earlier?.content === content) return earlier.answer
  const answer = Promise.resolve(endOf(subject))
    .then(() => sendOnce(line, send, find))
    .finally(() => underWay.get(key)?.answer === answer && underWay.delete(key))
  underWay.set(key, { content, answer })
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
