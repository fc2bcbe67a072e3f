/** Plays a sound; gives what stops it. `ended` is called when it is over, or can't be played. */
export function playSound(url: string, ended: () => void) {
  const player = uni.createInnerAudioContext()
  player.onEnded(ended)
  player.onError(ended)
  player.src = url
  player.play()
  return () => player.destroy()
}
