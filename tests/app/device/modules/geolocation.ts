import type { Device, Failed } from '../device'

const beijing = { longitude: 116.397, latitude: 39.909 }

interface Options {
  coordsType: string
}

/** By the map's service if the manifest names it for this phone, else the system's own; each knows one type of coordinates. */
export const geolocation = (device: Device) => ({
  getCurrentPosition(found: (position: object) => void, failed: Failed, { coordsType }: Options) {
    const { amap } = device.manifest.plus.distribute.plugins.geolocation
    const known = amap?.__platform__.includes(device.os.toLowerCase()) ? 'gcj02' : 'wgs84'
    if (coordsType !== known) return device.answer(failed, { code: 17, message: `not support ${coordsType}` })
    if (!device.user.allows('position')) return device.answer(failed, { code: 1, message: 'Permission denied' })
    device.answer(found, { coordsType, coords: { ...beijing, altitude: 40, accuracy: 20, speed: 0 } })
  },
})
