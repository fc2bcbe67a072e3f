import { codeSquares } from '../../src/utils/qrCode'
import { type Draw, svg } from './draw'

/** `code/invite.svg?name=…`: carries the text, or leads to the app. */
export const drawCode: Draw = ({ name, origin }) => {
  const { size, squares } = codeSquares(name || `${origin}/`)
  return svg(360, 360, squares, `0 0 ${size} ${size}`)
}
