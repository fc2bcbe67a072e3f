import { comesTooLate } from '@/api/failure'
import { endChat } from '@/platform/chat'
import { stopPush } from '@/platform/push'
import { readStored } from '@/storage/storage'

let last: Promise<unknown> = Promise.resolve()

/** The notices of one member begin once those of the one before have ended, however long it takes. */
export function inTurn<Value>(task: () => Promise<Value>): Promise<Value> {
  const work = last.then(task)
  last = work.catch(() => {})
  return work
}

const FIRST_PAUSE_MS = 10_000

/** The device gets no more notices of who leaves or has left. Without a network that takes until there is one. */
export async function endNotices(pause = FIRST_PAUSE_MS) {
  const { state } = await inTurn(stopPush)
  if (state === 'failed') setTimeout(() => readStored('token') || endNotices(2 * pause), pause)
}

const asked = new Set<() => void>()

/** What the chat client does, as long as its member is there: afterwards it answers nothing any more. */
export const whileThere = <Answer>(work: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const leave = () => reject(comesTooLate())
    asked.add(leave)
    work.then(resolve, reject).finally(() => asked.delete(leave))
  })

/** Whoever asks for the client next gets a new one. */
export function closeChat() {
  endChat()
  asked.forEach((leave) => leave())
}

export function leaveChat() {
  endNotices()
  closeChat()
}
