import { chatClient } from '@/platform/chat'
import { within } from '@/platform/outcome'
import { stopPush } from '@/platform/push'
import { readStored } from '@/storage/storage'

const LONGEST_MS = 20_000
let last: Promise<unknown> = Promise.resolve()

/** Signing in and leaving wait for each other: the late end of one would undo the other. */
export function inTurn<Value>(task: () => Promise<Value>): Promise<Value> {
  const work = last.then(task)
  last = last.then(() => within(LONGEST_MS, work)).catch(() => {})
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
