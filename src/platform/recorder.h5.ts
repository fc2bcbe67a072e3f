import type { Recording } from './chatClient'
import { attempt, unavailable, type Outcome } from './outcome'
import type { Take } from './recorder'

const LONGEST_MS = 60_000

/** Browsers choose the format themselves, and ask the user at the first time. */
export function startRecording(): Take {
  let stop = () => {}
  const stopped = new Promise<void>((resolve) => (stop = resolve))
  const timer = setTimeout(stop, LONGEST_MS)

  async function record(): Promise<Recording> {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
    const recorder = new MediaRecorder(stream)
    const ended = new Promise<Blob>((resolve) => (recorder.ondataavailable = ({ data }) => resolve(data)))
    const start = Date.now()
    recorder.start()
    await stopped
    const duration = Date.now() - start
    recorder.stop()
    const sound = await ended
    stream.getTracks().forEach((track) => track.stop())
    // Browsers send files alone, and by their names.
    const file = new File([sound], `voice.${/\w+$/.exec(sound.type.split(';')[0]!)}`, { type: sound.type })
    return Object.assign(file, { tempFilePath: URL.createObjectURL(file), duration })
  }

  const result: Promise<Outcome<Recording>> = 'mediaDevices' in navigator ? attempt(record) : Promise.resolve(unavailable)
  return {
    stop() {
      clearTimeout(timer)
      stop()
      return result
    },
  }
}
