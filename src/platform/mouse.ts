/** Follows the mouse beyond the pressed element until it is released; false where that can't be done. */
export const followMouse = (_move: (event: MouseEvent) => void, _release: () => void) => false
