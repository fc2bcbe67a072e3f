import { toast } from '@/screen/feedback'
import { onFailedWork } from '@/screen/loading'
import { FAILED, isRefusal, isUnclear, quietly, takeFailure, tellAfterAll } from './failure'

const loads = new Set<() => unknown>()

/** `load` runs when pages may be behind the server, and resolves to whether it has loaded; gives what ends that. */
export function onLostAnswer(load: () => unknown) {
  loads.add(load)
  return () => void loads.delete(load)
}

let renewal: Promise<boolean> | undefined

/** Shows how things stand at the server: a courtesy, which proves nothing. Resolves to whether anything has loaded. */
export function renewPage() {
  const mine: typeof renewal = Promise.all([...loads].map((load) => load()))
    .then((loaded) => loaded.includes(true))
    .finally(() => renewal === mine && (renewal = undefined))
  return (renewal = mine)
}

/** What the server refuses may be so already, and what it hasn't answered may have been done. */
onFailedWork((error) => void (!renewal && (isRefusal(error) || isUnclear(error)) && renewPage()))

/** Tells of a call that has failed without a word of its server. */
export const tellFailure = async () => toast((await renewal) ? '没有收到回应，页面已更新，请核对后再继续' : FAILED, 3000)

/** Sends what may be sent again. Without an answer it is done if `find` finds it; gives the answer, or that. */
export async function sendOrFind<Answer, Found>(send: () => Promise<Answer>, find: () => Promise<Found>) {
  try {
    return await send()
  } catch (error) {
    if (!isUnclear(error)) throw error
    takeFailure(error)
    const found = await quietly(find())
    if (found) return found
    tellAfterAll(error)
    throw error
  }
}
