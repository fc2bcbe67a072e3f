import UQRCode from 'uqrcodejs'

const quiet = 4

/** A QR code as SVG shapes, one unit for each of its squares and a quiet rim around. */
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

/** A QR code as the address of a picture. */
export function codePicture(text: string) {
  const { size, squares } = codeSquares(text)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 ${size} ${size}">${squares}</svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}
