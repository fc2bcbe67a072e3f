/** Tells how much of the screen the keyboard covers, in px, whenever that changes; gives what ends it. */
export function followKeyboard(listener: (height: number) => void) {
  const hear = ({ height }: { height: number }) => listener(height)
  uni.onKeyboardHeightChange(hear)
  return () => uni.offKeyboardHeightChange(hear)
}
