import { config } from '@/config'
import { readStored, removeStored, writeStored } from '@/storage/storage'
import * as service from '@/uni_modules/TencentCloud-Push'
import { attempt, done, unavailable, within, type Outcome } from './outcome'

export interface PushNotice {
  /** JSON text of what the sender attached. */
  data?: string
}

/** Android never says that notices could not be ended. Who signs in waits for two answers at most. */
const ANSWER_MS = 9000

type Start = (then: () => void, fail: (code: number, message: string) => void) => void

const call = (start: Start) =>
  new Promise<void>((resolve, reject) => start(resolve, (code, message) => reject(new Error(`${code} ${message}`))))

/** Whose notices come here, as far as this run of the app has seen to it. */
let registered = ''

async function register(userID: string) {
  writeStored('noticesOf', userID)
  await call((then) => service.setRegistrationID(userID, then))
  await call((then, fail) => service.registerPush(config.IM_APP_ID, config.PUSH_KEY, then, fail))
  registered = userID
}

async function unregister(userID: string) {
  // After a new start the service knows the device only once it has registered again.
  if (registered !== userID) await register(userID)
  await call(service.unRegisterPush)
  registered = ''
}

/** Makes this device the one that a chat user's notices go to. */
export async function registerPush(userID: string): Promise<Outcome> {
  if (!config.PUSH_KEY) return unavailable
  if (registered === userID) return done(undefined)
  // The end of another member's notices may have failed.
  if (readStored('noticesOf') !== userID) await stopPush()
  const outcome = await attempt(() => within(ANSWER_MS, register(userID)))
  if (outcome.state !== 'done') console.warn('registerPush failed', outcome.reason)
  return outcome
}

/** Ends the device's notices, whosever they are. */
export async function stopPush(): Promise<Outcome> {
  const userID = readStored('noticesOf')
  if (!userID) return done(undefined)
  const outcome = await attempt(() => within(ANSWER_MS, unregister(userID)))
  if (outcome.state === 'done') removeStored('noticesOf')
  return outcome
}

/** Hears of each tapped notice, also of the one that has started the app. Call it once: the listener stays for the run. */
export const onNoticeTapped = (listener: (notice: PushNotice) => void) =>
  attempt(() => {
    service.addPushListener(service.EVENT.NOTIFICATION_CLICKED, listener)
    service.getNotificationExtInfo((data) => data && listener({ data }))
  })
