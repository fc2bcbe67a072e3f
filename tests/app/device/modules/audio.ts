import type { Device, Failed } from '../device'
import { Listeners } from '../listeners'

/** Seconds. */
const length = 2

interface Options {
  /** The folder that recordings are put into. */
  filename: string
  format: string
}

/** The microphone and the loudspeaker. */
export const audio = (device: Device) => ({
  getRecorder() {
    let end = () => {}
    return {
      record({ filename, format }: Options, then: (path: string) => void, failed: Failed) {
        if (!device.user.allows('microphone')) return device.answer(failed, { code: 2, message: 'No Permission' })
        end = () => {
          const path = `${filename}${Date.now()}.${format}`
          device.files.write(path, Buffer.from('ID3'))
          device.answer(then, path)
        }
      },
      stop: () => end(),
    }
  },
  createPlayer: () => new AudioPlayer(device),
})

class AudioPlayer extends Listeners {
  #end?: NodeJS.Timeout

  constructor(readonly device: Device) {
    super()
  }

  play() {
    this.device.answer(() => this.emit('play'))
    this.#end = setTimeout(() => this.device.answer(() => this.emit('ended')), length * 1000).unref()
  }

  close = () => clearTimeout(this.#end)
  setStyles() {}
  setSessionCategory() {}
  isPaused = () => false
  getDuration = () => length
  getPosition = () => 0
  getBuffered = () => length
}
