import type { Device } from '../device'

/** The plug-in that knows which advertisement an install came through: none. */
export const attribution = (device: Device) => ({
  init() {},
  checkPermission: (then: (answer: { code: string }) => void) => device.answer(then, { code: '1' }),
  startEventLog() {},
  getInstallChannel: (then: (answer: object) => void) => device.answer(then, {}),
  onRegister() {},
})
