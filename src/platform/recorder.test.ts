import { expect, test } from 'vitest'
import { settled } from '@/testing/uni'
import { startRecording } from './recorder'

/** As the app's one recorder: it tells the end of a recording a moment later, to whoever listens then. */
function stubRecorder() {
  let tell = (_end: { tempFilePath: string }) => {}
  let running = 0
  let count = 0
  uni.getRecorderManager = () =>
    ({
      onStop: (listener: typeof tell) => (tell = listener),
      onError: () => {},
      start: () => (running ||= ++count),
      stop() {
        const tempFilePath = `${running}.mp3`
        if (running) setTimeout(() => tell({ tempFilePath }), 50)
        running = 0
      },
    }) as unknown as UniApp.RecorderManager
}

test('a recording that begins right after another one is not taken for it', async () => {
  stubRecorder()
  const first = startRecording()
  await settled()
  const ended = first.stop()
  const second = startRecording()
  expect(await ended).toMatchObject({ value: { tempFilePath: '1.mp3' } })
  await settled()
  expect(await second.stop()).toMatchObject({ value: { tempFilePath: '2.mp3' } })
})
