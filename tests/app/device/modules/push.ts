import type { Device } from '../device'

type Fail = (code: number, message: string) => void

/** The push service: it brings a member's notices to this phone, and tells of the one that the user taps. */
export function push(device: Device) {
  const isIos = device.os === 'iOS'
  let id = ''
  return {
    NOTIFICATION_CLICKED: 'notification_clicked',
    addPushListener: device.events.addEventListener,
    getNotificationExtInfo: (then: (data: string) => void) => then(device.startedBy),
    setRegistrationID(own: string, then: () => void) {
      id = own
      then()
    },
    registerPush(_appId: number, _key: string, then: (token: string) => void, fail: Fail) {
      if (device.network.isOff) return fail(9523, 'network error')
      if (isIos && !device.user.allows('notices')) return fail(800016, 'user refused')
      device.noticesOf = id
      then('')
    },
    unRegisterPush(then: () => void, fail: Fail) {
      // On Android nobody hears that it has failed.
      if (device.network.isOff) return isIos && fail(9523, 'network error')
      device.noticesOf = ''
      then()
    },
  }
}
