import UQRCode from 'uqrcodejs'

const quiet = 4

/** The dark squares of a QR code, one unit each, with a quiet rim around. */
export function codeCells(text: string) {
  const code = new UQRCode()
  code.data = text
  code.errorCorrectLevel = UQRCode.errorCorrectLevel.M
  code.make()
  const size = code.moduleCount + 2 * quiet
  const cells: [x: number, y: number][] = []
  for (let x = 0; x < code.moduleCount; x++) {
    for (let y = 0; y < code.moduleCount; y++) if (code.isBlack(x, y)) cells.push([x + quiet, y + quiet])
  }
  return { size, cells }
}

/** The same as SVG shapes. */
export function codeSquares(text: string) {
  const { size, cells } = codeCells(text)
  const path = cells.map(([x, y]) => `M${x} ${y}h1v1h-1z`).join('')
  return { size, squares: `<path fill="#fff" d="M0 0h${size}v${size}H0z"/><path d="${path}"/>` }
}

/** A QR code as the address of a picture. */
export function codePicture(text: string) {
  const { size, squares } = codeSquares(text)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 ${size} ${size}">${squares}</svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}
