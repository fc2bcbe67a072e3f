import { config } from '@/config'
import { attempt, unavailable, within, type Outcome } from './outcome'
import { nativePlugin } from './plugins'

export interface PushNotice {
  /** JSON text of what the sender attached. */
  data?: string
}

interface PushPlugin {
  EVENT: { NOTIFICATION_CLICKED: string }
  setRegistrationID(id: string, then: () => void): void
  registerPush(appId: number, key: string, then: () => void, fail: (code: number, message: string) => void): void
  getRegistrationID(then: (id: string) => void): void
  unRegisterPush(then: () => void, fail: (code: number, message: string) => void): void
  addPushListener(event: string, listener: (notice: PushNotice) => void): void
}

const ANSWER_MS = 15_000

/** Makes this device the one that a chat user's notices go to; gives the device's registration id. */
export async function registerPush(userID: string): Promise<Outcome<string>> {
  const plugin = nativePlugin<PushPlugin>('push')
  if (!plugin) return unavailable

  return attempt(() =>
    within(
      ANSWER_MS,
      new Promise<string>((resolve, reject) => {
        plugin.setRegistrationID(userID, () => {
          plugin.registerPush(
            config.IM_APP_ID,
            config.PUSH_KEY,
            () => plugin.getRegistrationID(resolve),
            (code, message) => reject(new Error(`${code} ${message}`)),
          )
        })
      }),
    ),
  )
}

/** Ends the device's notices. */
export async function stopPush(): Promise<Outcome> {
  const plugin = nativePlugin<PushPlugin>('push')
  if (!plugin) return unavailable
  return attempt(() =>
    within(
      ANSWER_MS,
      new Promise<void>((resolve, reject) => {
        plugin.unRegisterPush(resolve, (code, message) => reject(new Error(`${code} ${message}`)))
      }),
    ),
  )
}

/** Call it once: every listener stays for the run. */
export function onNoticeTapped(listener: (notice: PushNotice) => void) {
  const plugin = nativePlugin<PushPlugin>('push')
  plugin?.addPushListener(plugin.EVENT.NOTIFICATION_CLICKED, listener)
}
