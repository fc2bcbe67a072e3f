import { codeSquares } from '../../src/utils/qrCode'
import { type Draw, svg } from './draw'

/** `code/invite.svg?name=…`: carries the text, leads to a page of the app, or to the app itself. */
export const drawCode: Draw = ({ name, origin }) => {
  const { size, squares } = codeSquares(!name || name.startsWith('/') ? origin + (name || '/') : name)
  return svg(360, 360, squares, `0 0 ${size} ${size}`)
}
