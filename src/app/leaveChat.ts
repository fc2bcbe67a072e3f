import { chatClient } from '@/platform/chat'
import { stopPush } from '@/platform/push'
import { readStored } from '@/storage/storage'

let last: Promise<unknown> = Promise.resolve()

/**
 * Signing in and leaving wait for each other, however long it takes: who signs in while another member is still there
 * would get that one's chats.
 */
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

export function leaveChat() {
  endNotices()
  inTurn(async () => (await chatClient()).logout()).catch(() => {})
}
