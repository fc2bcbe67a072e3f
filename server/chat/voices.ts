import { saveUpload } from '../web/uploads'
import { voiceBody } from './bodies'

const rate = 8000

/** Somebody murmuring: a low tone with overtones, in syllables that rise and fall. */
function murmur(seconds: number) {
  const header = Buffer.alloc(44)
  const length = seconds * rate
  header.write('RIFF', 0)
  header.writeUInt32LE(36 + length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(rate, 24)
  header.writeUInt32LE(rate, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.write('data', 36)
  header.writeUInt32LE(length, 40)
  let phase = 0
  const samples = Buffer.from(
    Array.from({ length }, (_, index) => {
      const time = index / rate
      const syllable = Math.max(0, Math.sin(time * 13 + Math.sin(time * 3)))
      phase += (2 * Math.PI * (125 + 25 * Math.sin(time * 5))) / rate
      return 128 + 60 * syllable * (Math.sin(phase) * 0.6 + Math.sin(phase * 4) * 0.3 + Math.sin(phase * 9) * 0.1)
    }),
  )
  return new File([header, samples], 'voice.wav', { type: 'audio/wav' })
}

/** A voice message of some seconds. */
export const voiceOf = (seconds: number) => voiceBody(saveUpload(murmur(seconds)), seconds)
