import { icons } from '../../src/components/icons'
import { codeSquares } from '../../src/utils/qrCode'
import { type Draw, label, line, shade, svg } from './draw'
import { skylineFoot } from './sites'

const bold = 'text-anchor="middle" font-weight="700"'

export const drawBrand: Draw = () =>
  svg(
    240,
    240,
    `<defs>${shade('brand', '#4d8dff', '#0658e5')}</defs>
<rect width="120" height="120" rx="26" fill="url(#brand)"/>${label(60, 63, 66, '#fff', 'V', bold)}`,
    '0 0 120 120',
  )

/** Fills a whole screen. */
export const drawWelcome: Draw = () =>
  svg(
    390,
    844,
    `<defs>${shade('sky', '#cfe0ff', '#fff')}</defs><path fill="url(#sky)" d="M0 0h390v844H0z"/>
${label(195, 300, 44, '#0658e5', 'Velmora网', bold)}${label(195, 350, 18, '#4e5969', '建筑招聘')}${skylineFoot(390, 844)}`,
  ).replace('<svg', '<svg preserveAspectRatio="xMidYMax slice"')

/** Behind a shared poster: a sheet under the app's name, and below it the code that leads back to the app. */
export const drawPoster: Draw = ({ origin }) => {
  const { size, squares } = codeSquares(`${origin}/`)
  return svg(
    300,
    450,
    `<defs>${shade('head', '#0658e5', '#4d8dff')}</defs>
<rect width="300" height="450" fill="url(#head)"/><path d="M0 58q0-14 14-14h272q14 0 14 14v392H0Z" fill="#fff"/>
${label(62, 23, 18, '#fff', 'Velmora网')}${label(248, 24, 12, '#dbe8ff', '建筑招聘')}
<rect y="338" width="300" height="112" fill="#f2f6fe"/><svg x="12" y="350" width="88" height="88" viewBox="0 0 ${size} ${size}">${squares}</svg>
<g transform="translate(186 380)">${label(0, 0, 15, '#1d2129', '扫一扫 查看详情')}${label(0, 26, 11, '#86909c', '真实招工 免费联系')}</g>`,
  )
}

/** The lower part of a shared card lies over the end of its text. */
export const drawCardButton: Draw = () =>
  svg(
    375,
    105,
    `<defs><linearGradient id="veil" x2="0" y2="1">
<stop stop-color="#f6f7ff" stop-opacity="0"/><stop offset=".4" stop-color="#f6f7ff"/></linearGradient></defs>
<rect width="375" height="105" fill="url(#veil)"/><rect x="15" y="42" width="345" height="50" rx="25" fill="#0658e5"/>
${label(187, 67, 22, '#fff', '查看详情')}`,
  )

export const drawHotTag: Draw = () => svg(63, 30, `<path d="M0 0h63v30H15Q0 30 0 15Z" fill="#f5483b"/>${label(33, 15, 16, '#fff', '热招')}`)

/** An open box with nothing in it. */
export const drawEmpty: Draw = () =>
  svg(
    300,
    220,
    `<ellipse cx="150" cy="192" rx="104" ry="12" fill="#e9eef7"/>
<path d="M84 92l66-26 66 26v72l-66 24-66-24Z" fill="#dfe9fb"/><path d="M84 92l66 26v70l-66-24Z" fill="#c9daf8"/>
<path d="M84 92l-24 26 66 26 24-26ZM216 92l24 26-66 26-24-26Z" fill="#eef4ff"/>
<path d="M120 44q14-24 30 0t34-8" stroke="#9fbcf0" stroke-width="4" stroke-dasharray="2 9" stroke-linecap="round" fill="none"/>`,
  )

/** For an address that no drawing is meant for. */
export const drawNeutral: Draw = () =>
  svg(400, 300, `<path fill="#edf2f9" d="M0 0h400v300H0z"/><g transform="translate(152 102) scale(4)">${line(icons.album, '#b3c3da')}</g>`)
