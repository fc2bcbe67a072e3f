import type { Device, Failed } from '../device'

const beijing = { longitude: 116.397, latitude: 39.909 }

interface Options {
  coordsType: string
}

/** The system's own positioning, the one that the manifest asks for. */
export const geolocation = (device: Device) => ({
  getCurrentPosition(found: (position: object) => void, failed: Failed, { coordsType }: Options) {
    if (coordsType !== 'wgs84') return device.answer(failed, { code: 17, message: `not support ${coordsType}` })
    if (!device.user.allows('position')) return device.answer(failed, { code: 1, message: 'Permission denied' })
    device.answer(found, { coordsType, coords: { ...beijing, altitude: 40, accuracy: 20, speed: 0 } })
  },
})
