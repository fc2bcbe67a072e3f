import type { Recording } from './chatClient'
import { attempt, within, type Outcome } from './outcome'

/** A recording under way. */
export interface Take {
  /** Ends it; one that has reached its longest time has ended by itself. */
  stop(): Promise<Outcome<Recording>>
}

const LONGEST_MS = 60_000
const STOP_MS = 3000

/** The app has one recorder. It tells the end of a recording late, and not of which one. */
let last: Promise<unknown> = Promise.resolve()

/** The framework keeps to itself why a recording has failed. */
function findRefusal(take: Outcome<Recording>): Outcome<Recording> {
  const isRefused = take.state === 'failed' && uni.getAppAuthorizeSetting().microphoneAuthorized === 'denied'
  return isRefused ? { ...take, state: 'refused' } : take
}

/** Records the microphone as mp3. */
export function startRecording(): Take {
  const recorder = uni.getRecorderManager()
  const before = last
  let stop = () => {}
  const stopped = new Promise<void>((resolve) => (stop = resolve))
  let isStopped = false

  async function record(): Promise<Recording> {
    await before
    if (isStopped) return { tempFilePath: '', duration: 0 }
    const start = Date.now()
    const ended = new Promise<Recording>((resolve, reject) => {
      recorder.onStop(({ tempFilePath }) => resolve({ tempFilePath, duration: Date.now() - start }))
      recorder.onError(reject)
    })
    recorder.start({ format: 'mp3', duration: LONGEST_MS })
    try {
      await Promise.race([stopped, ended])
    } finally {
      // It also has to be told after a failure, or it starts no other.
      recorder.stop()
    }
    return within(STOP_MS, ended)
  }

  const result = attempt(record).then(findRefusal)
  last = result
  return {
    stop() {
      isStopped = true
      stop()
      return result
    },
  }
}
