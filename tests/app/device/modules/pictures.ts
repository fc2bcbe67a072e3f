import { readFileSync } from 'node:fs'
import type { Device, Failed } from '../device'

interface Options {
  /** The folder that pictures are put into. */
  filename: string
}

/** A picture that the app can read, in the folder it names. */
function takePicture(device: Device, { filename }: Options) {
  const path = `${filename}${Date.now()}.png`
  device.files.write(path, readFileSync(device.files.locate('_www/static/logo.png')))
  return path
}

const refusal = { code: 2, message: 'No Permission' }

export const camera = (device: Device) => ({
  getCamera: () => ({
    captureImage(then: (path: string) => void, failed: Failed, options: Options) {
      if (device.user.allows('camera')) device.answer(then, takePicture(device, options))
      else device.answer(failed, refusal)
    },
  }),
})

export const gallery = (device: Device) => ({
  pick(then: (picked: { files: string[] }) => void, failed: Failed, options: Options) {
    if (device.user.allows('album')) device.answer(then, { files: [takePicture(device, options)] })
    else device.answer(failed, refusal)
  },
  save(_path: string, then: (saved: object) => void, failed: Failed) {
    if (device.user.allows('album')) device.answer(then, {})
    else device.answer(failed, refusal)
  },
})
