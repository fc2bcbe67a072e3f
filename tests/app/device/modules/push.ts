import type { Device } from '../device'

/** The plug-in that brings notices while the app rests; a tap on one reaches the app as an event. */
export const push = (device: Device) => ({
  EVENT: { NOTIFICATION_CLICKED: 'noticeTapped' },
  addPushListener: device.events.addEventListener,
  setRegistrationID: (_id: string, then: () => void) => device.answer(then),
  registerPush(_appId: number, _key: string, then: () => void, failed: (code: number, message: string) => void) {
    if (device.user.allows('notices')) device.answer(then)
    else device.answer(failed, 800003, 'notices are off')
  },
  unRegisterPush: (then: () => void) => device.answer(then),
  getRegistrationID: (then: (id: string) => void) => device.answer(then, 'test'),
})
