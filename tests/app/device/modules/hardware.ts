import type { Device } from '../device'

export const size = { width: 390, height: 844, scale: 2 }

export const keyboardHeight = 300

export const screen = () => ({
  scale: size.scale,
  resolutionWidth: size.width,
  getCurrentSize: () => ({ resolutionWidth: size.width, resolutionHeight: size.height }),
  lockOrientation: () => {},
})

export const hardware = (device: Device) => ({
  vibrate: () => {},
  dial: (number: string) => device.handOver('calls', number),
})
