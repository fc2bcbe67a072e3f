import * as sass from 'sass'
import { icons } from '../src/components/icons'

const paths = Object.values(icons).map((path, index) => `<path transform="translate(${24 * index})" d="${path}"/>`).join('')

/** All icons side by side, drawn as lines above and filled below: one picture to load for all of them. */
const sheet =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${24 * Object.keys(icons).length} 48" stroke="#000"` +
  ' stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">' +
  `<g fill="none">${paths}</g><g transform="translate(0 24)">${paths}</g></svg>`

/** `icon-sheet()` in styles. */
export const iconFunctions = {
  'icon-sheet()': () => new sass.types.String(`url("data:image/svg+xml,${encodeURIComponent(sheet)}")`),
}
