import { chatClient } from '@/platform/chat'
import { within } from '@/platform/outcome'
import { stopPush } from '@/platform/push'

const LONGEST_MS = 20_000
let last: Promise<unknown> = Promise.resolve()

/** Signing in and leaving wait for each other: the late end of one would undo the other. */
export function inTurn<Value>(task: () => Promise<Value>): Promise<Value> {
  const work = last.then(task)
  last = last.then(() => within(LONGEST_MS, work)).catch(() => {})
  return work
}

/** The device gets no more notices of the member; who has left the chat could not end them any more. */
export const leaveChat = () =>
  inTurn(async () => {
    await stopPush()
    await (await chatClient()).logout()
  }).catch(() => {})
