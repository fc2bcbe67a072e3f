import { ref } from 'vue'
import { playSound } from '@/platform/audio'

/** The voice message that is playing, by its line: one at a time in the whole app. */
export const playing = ref('')
let stop = () => {}

export function stopVoice() {
  stop()
  stop = () => {}
  playing.value = ''
}

/** From its beginning, also when it is playing already. */
export function playVoice(id: string, url: string) {
  stopVoice()
  playing.value = id
  stop = playSound(url, stopVoice)
}
