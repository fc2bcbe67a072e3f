import type { Device } from '../device'

/** The window takes a change once the system's own thread comes to it. */
export const privateScreen = (device: Device) => ({
  hideScreen: (hidden: boolean) => void setTimeout(() => (device.isSecret = hidden), 50).unref(),
})
