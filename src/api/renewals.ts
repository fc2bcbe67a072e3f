import { toast } from '@/screen/feedback'
import { onFailedWork } from '@/screen/loading'
import { FAILED, isRefusal, isUnclear, takeFailure, tellAfterAll } from './failure'

/** What shows the state at the server, and whether it is in sight. */
const renewals = new Map<() => unknown, () => boolean>()

/** `load` runs when the page may no longer show how things stand at the server; gives what ends that. */
export function onLostAnswer(load: () => unknown, isInSight = () => true) {
  renewals.set(load, isInSight)
  return () => void renewals.delete(load)
}

let isRenewing = false

/** Shows how things stand at the server: a courtesy, which proves nothing. Resolves to whether anything has loaded. */
export async function renewPage() {
  isRenewing = true
  const loaded = await Promise.all([...renewals].map(([load, isInSight]) => isInSight() && load())).finally(() => (isRenewing = false))
  return loaded.includes(true)
}

let renewal: Promise<boolean> | undefined

/** What the server refuses may be so already, and what it hasn't answered may have been done. */
onFailedWork((error) => {
  if (isRenewing || !(isRefusal(error) || isUnclear(error))) return
  renewal = renewPage()
  renewal.finally(() => (renewal = undefined))
})

/** Tells of a call that has failed without a word of its server. */
export const tellFailure = async () => toast((await renewal) ? '没有收到回应，页面已更新，请核对后再继续' : FAILED, 3000)

/** Sends what may be sent again. When no answer comes it counts as done where `find` finds it; gives the answer, or that. */
export async function sendOrFind<Answer, Found>(send: () => Promise<Answer>, find: () => Found | Promise<Found>) {
  try {
    return await send()
  } catch (error) {
    if (!isUnclear(error)) throw error
    const { told } = error
    takeFailure(error)
    await renewPage()
    const found = await Promise.resolve()
      .then(find)
      .catch((unknown) => void takeFailure(unknown))
    if (found) return found
    if (told) tellAfterAll(error)
    throw error
  }
}
