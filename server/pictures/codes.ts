import UQRCode from 'uqrcodejs'
import { type Draw, svg } from './draw'

const quiet = 4

/** The code alone, one unit for each of its squares and a quiet rim around. */
export function codeSquares(text: string) {
  const code = new UQRCode()
  code.data = text
  code.errorCorrectLevel = UQRCode.errorCorrectLevel.M
  code.make()
  const size = code.moduleCount + 2 * quiet
  let path = ''
  for (let x = 0; x < code.moduleCount; x++) {
    for (let y = 0; y < code.moduleCount; y++) if (code.isBlack(x, y)) path += `M${x + quiet} ${y + quiet}h1v1h-1z`
  }
  return { size, squares: `<path fill="#fff" d="M0 0h${size}v${size}H0z"/><path d="${path}"/>` }
}

/** `code/invite.svg?name=…`: carries the text, or leads to the app. */
export const drawCode: Draw = ({ name, origin }) => {
  const { size, squares } = codeSquares(name || `${origin}/`)
  return svg(360, 360, squares, `0 0 ${size} ${size}`)
}
