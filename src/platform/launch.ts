import { config } from '@/config'
import { attempt, type Outcome } from './outcome'

/** What the link or app that opened this one handed over. */
export const launchArgument = () => plus.runtime.arguments ?? ''

/** Does the start lead to the first page? */
export const startsAtHome = () => true

/** Another link has opened the running app; its argument can be read a moment later. */
export function onNewIntent(listener: () => void) {
  const { globalEvent } = plus as unknown as { globalEvent: Pick<EventTarget, 'addEventListener'> }
  globalEvent.addEventListener('newintent', listener)
}

/** The app's page in the App Store. */
export const openStorePage = (): Promise<Outcome> =>
  attempt(
    () =>
      new Promise<void>((resolve, reject) => {
        plus.runtime.openURL(`itms-apps://itunes.apple.com/cn/app/id${config.APP_STORE_ID}`, reject)
        resolve()
      }),
  )
