import { noteTopPage } from '@/navigation/navigate'
import { hasNetwork } from '@/platform/network'
import { withLoading } from '@/screen/loading'
import { presentUser } from '@/storage/user'
import { pause } from '@/utils/time'
import type { ApiResponse } from '../endpoint'
import { ApiFailure, inPassing, isUnclear, LOGIN_CHANGED, quietly, takeFailure } from '../failure'
import { renewPage } from '../renewals'
import type { Id } from '../types/values'
import type { Form } from './forms'
import { linesFor, linesOfForm, strike, write, type Line } from './lines'
import { askFor, tellLoss } from './questions'

/**
 * Finds the records at the server that equal what is sent, in every field that they show. One that wasn't there before
 * proves that it has arrived, and is its answer.
 */
export type Find = () => unknown[] | Promise<unknown[]>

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

const findUnseen = async ({ before = [] }: Line, find?: Find) => (await lookUp(find))?.find((record) => !before.includes(idOf(record)))

async function findNew(line: Line, find?: Find) {
  await renewPage()
  const found = line.before && (await findUnseen(line, find))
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
  // The caller may go on with it.
  if (isSame) return doneWith((await findUnseen(earlier, find)) ?? null)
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
/** What may still prove it, as long as the app runs. */
const finds = new Map<string, Find | undefined>()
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
  finds.set(key, find)
  return answer
}

async function isProven(line: Line) {
  const found = await findNew(line, finds.get(keyOf(line.subject)))
  if (found) strike(line)
  return Boolean(found)
}

/** Whether what stands in a form has arrived, as an earlier try tells, or the user. What has changed since has not. */
export async function hasArrived({ name, content }: Form) {
  const isOnTop = noteTopPage()
  for (const line of linesOfForm(name)) {
    const isKnown = await withLoading('提交中', async () => (await endOf(line.subject)) || isProven(line))
    // A refusal has ended it by now.
    const isOpen = linesOfForm(name).length > 0
    const isDone = isKnown || (isOpen && isOnTop() && (await askFor(line)))
    if (isDone && line.content === content) return true
  }
  return false
}
