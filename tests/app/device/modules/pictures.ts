import { readFileSync } from 'node:fs'
import type { Device, Failed } from '../device'

interface Options {
  /** The folder that pictures are put into. */
  filename: string
  filter?: 'image' | 'video'
}

/** A picture or a video that the app can read, in the folder it names. */
function take(device: Device, { filename, filter }: Options, format = '.png') {
  const isVideo = filter === 'video'
  const source = isVideo ? 'server/web/clips/1.mp4' : device.files.locate('_www/static/logo.png')
  const path = `${filename}${Date.now()}${isVideo ? '.mp4' : format}`
  device.files.write(path, readFileSync(source))
  return path
}

/** The framework changes what it gets. */
const refusal = () => ({ code: 11, message: 'No Permission' })

/** What an iPhone says of who comes back with nothing. */
const cancelled = () => ({ code: -2, message: '用户取消' })

export function camera(device: Device) {
  /** Android has few words for who comes back without a picture, and none for who comes back without a video. */
  function nothingTaken(filter: Options['filter']) {
    if (device.os === 'iOS') return cancelled()
    return filter === 'image' ? { code: 11, message: 'resultCode is wrong' } : null
  }
  const capture = (filter: Options['filter']) => (then: (path: string) => void, failed: Failed, options: Options) => {
    if (!device.user.allows('camera')) device.answer(failed, refusal())
    else if (device.user.turnsBackFrom('camera')) device.answer(failed, nothingTaken(filter))
    else device.answer(then, take(device, { ...options, filter }))
  }
  return { getCamera: () => ({ captureImage: capture('image'), startVideoCapture: capture('video') }) }
}

export const gallery = (device: Device) => ({
  pick(then: (picked: { files: string[] }) => void, failed: Failed, options: Options) {
    if (!device.user.allows('album')) device.answer(failed, refusal())
    else if (device.user.turnsBackFrom('album'))
      device.answer(failed, device.os === 'iOS' ? cancelled() : { code: 12, message: 'User cancelled' })
    else device.answer(then, { files: [take(device, options, device.os === 'iOS' ? '.HEIC' : undefined)] })
  },
  save(_path: string, then: (saved: object) => void, failed: Failed) {
    if (device.user.allows('album')) device.answer(then, {})
    else device.answer(failed, refusal())
  },
})
