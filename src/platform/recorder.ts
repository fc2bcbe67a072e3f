import type { Recording } from './chatClient'
import { done, type Outcome } from './outcome'

/** A recording under way. */
export interface Take {
  /** Ends it; one that has reached its longest time has ended by itself. */
  stop(): Promise<Outcome<Recording>>
}

const LONGEST_MS = 60_000

/** Records the microphone as mp3. There is one recorder, and it hears only who started it last. */
export function startRecording(): Take {
  const recorder = uni.getRecorderManager()
  const start = Date.now()
  const result = new Promise<Outcome<Recording>>((resolve) => {
    recorder.onStop(({ tempFilePath }) => resolve(done({ tempFilePath, duration: Date.now() - start })))
    recorder.onError((error: { errMsg?: string }) => resolve({ state: 'failed', reason: error?.errMsg }))
  })
  recorder.start({ format: 'mp3', duration: LONGEST_MS })
  return {
    stop() {
      recorder.stop()
      return result
    },
  }
}
