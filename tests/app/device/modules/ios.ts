import type { Device } from '../device'

/** Objective-C as the app calls it: what the system's settings say of the app's notices. */
export function ios(device: Device) {
  const settings = { plusGetAttribute: () => (device.user.stateOf('notices') === 'authorized' ? 7 : 0) }
  const application = { currentUserNotificationSettings: () => settings }
  return { importClass: () => ({ sharedApplication: () => application }), deleteObject() {} }
}
