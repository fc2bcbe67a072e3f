import { Hono } from 'hono'

const colours = ['#3b7bea', '#2a9d8f', '#e08a3c', '#7a6ff0', '#d2607b', '#4c9a5b', '#5c7cfa', '#b07d48']

const colourOf = (text: string) => colours[[...text].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % colours.length]

const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`)

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

const label = (x: number, y: number, size: number, fill: string, text: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="middle" dominant-baseline="central"
  font-family="PingFang SC, Noto Sans CJK SC, sans-serif">${escape(text)}</text>`

const shade = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

const skyline = (fill: string) =>
  `<path fill="${fill}" d="M0 300V190h60v-40h70v70h40V110h80v60h50v-30h60v80h40V90h20V60h10v30h20v130h60v-60h80v30h50v-70h70v180Z"/>`

/** A crane over rising houses: site photos, banners, backgrounds. */
function drawSite(name: string) {
  const colour = colourOf(name)
  return svg(690, 300, `<defs>${shade('sky', `${colour}55`, '#eaf3ff')}</defs><rect width="690" height="300" fill="#fff"/>
<rect width="690" height="300" fill="url(#sky)"/><circle cx="560" cy="70" r="30" fill="#fff" opacity=".8"/>
<g stroke="${colour}" stroke-width="6" fill="none"><path d="M470 300V50M400 62h230M470 50l-60 12M470 50l130 12M600 62v60"/></g>
<g opacity=".45">${skyline(colour)}</g><g transform="translate(0 60)" opacity=".8">${skyline(colour)}</g>`)
}

/** Fills a whole screen. */
const drawWelcome = () => svg(390, 844, `<defs>${shade('sky', '#cfe0ff', '#fff')}</defs><rect width="390" height="844" fill="url(#sky)"/>
${label(195, 300, 44, '#0658e5', 'Velmora网')}${label(195, 350, 18, '#4e5969', '建筑招聘')}
<g opacity=".14">${[0.6, 0.9].map((scale) => `<g transform="translate(0 ${844 - 300 * scale}) scale(${scale})">${skyline('#0658e5')}</g>`).join('')}</g>`)
  .replace('<svg', '<svg preserveAspectRatio="xMidYMax slice"')

const drawAvatar = (name: string, text: string) =>
  svg(120, 120, `<rect width="120" height="120" fill="${colourOf(name)}"/>${label(60, 62, 54, '#fff', text[0])}`)

/** The portrait of somebody who has none. */
const drawPerson = () =>
  svg(120, 120, `<rect width="120" height="120" fill="#dbe6fb"/><g fill="#8fb0ee"><circle cx="60" cy="46" r="22"/>
<path d="M16 120q6-42 44-42t44 42Z"/></g>`)

const drawTile = (name: string, text: string) =>
  svg(120, 120, `<rect width="120" height="120" rx="32" fill="${colourOf(name)}" opacity=".14"/>
${label(60, 62, 56, colourOf(name), text[0])}`)

const drawEmpty = () => svg(300, 220, `<ellipse cx="150" cy="192" rx="104" ry="12" fill="#e9eef7"/>
<path d="M84 92l66-26 66 26v72l-66 24-66-24Z" fill="#dfe9fb"/><path d="M84 92l66 26v70l-66-24Z" fill="#c9daf8"/>
<path d="M84 92l-24 26 66 26 24-26ZM216 92l24 26-66 26-24-26Z" fill="#eef4ff"/>
<path d="M120 44q14-24 30 0t34-8" stroke="#9fbcf0" stroke-width="4" stroke-dasharray="2 9" stroke-linecap="round" fill="none"/>`)

const drawCode = () => {
  const eye = (x: number, y: number) => `<path d="M${x} ${y}h49v49h-49Zm7 7v35h35v-35Zm7 7h21v21h-21Z" fill-rule="evenodd"/>`
  const dots = Array.from({ length: 29 * 29 }, (_, index) => [index % 29, Math.floor(index / 29)])
    .filter(([x, y]) => !(x < 8 && y < 8) && !(x > 20 && y < 8) && !(x < 8 && y > 20) && (x * 7 + y * 13 + x * y) % 5 < 2)
    .map(([x, y]) => `M${x * 7 + 8} ${y * 7 + 8}h7v7h-7Z`)
  return svg(219, 219, `<rect width="219" height="219" fill="#fff"/>${eye(8, 8)}${eye(162, 8)}${eye(8, 162)}<path d="${dots.join('')}"/>`)
}

/** Behind a shared poster: a sheet under the app's name, and below it the code that leads back to the app. */
const drawPoster = () => svg(300, 450, `<defs>${shade('head', '#0658e5', '#4d8dff')}</defs>
<rect width="300" height="450" fill="url(#head)"/><path d="M0 58q0-14 14-14h272q14 0 14 14v392H0Z" fill="#fff"/>
${label(62, 23, 18, '#fff', 'Velmora网')}${label(248, 24, 12, '#dbe8ff', '建筑招聘')}
<rect y="338" width="300" height="112" fill="#f2f6fe"/><svg x="12" y="350" width="88" height="88" viewBox="0 0 219 219">${drawCode()}</svg>
<g transform="translate(186 380)">${label(0, 0, 15, '#1d2129', '扫一扫 查看详情')}${label(0, 26, 11, '#86909c', '真实招工 免费联系')}</g>`)

/** The lower part of a shared card lies over the end of its text. */
const drawCardButton = () => svg(375, 105, `<defs><linearGradient id="veil" x2="0" y2="1">
<stop stop-color="#f6f7ff" stop-opacity="0"/><stop offset=".4" stop-color="#f6f7ff"/></linearGradient></defs>
<rect width="375" height="105" fill="url(#veil)"/><rect x="15" y="42" width="345" height="50" rx="25" fill="#0658e5"/>
${label(187, 67, 22, '#fff', '查看详情')}`)

const drawHotTag = () =>
  svg(63, 30, `<path d="M0 0h63v30H15Q0 30 0 15Z" fill="#f5483b"/>${label(33, 15, 16, '#fff', '热招')}`)

const drawPaper = (text: string) => svg(480, 300, `<rect width="480" height="300" rx="18" fill="#e8f1ff"/>
<rect x="14" y="14" width="452" height="272" rx="12" fill="none" stroke="#a9c6f5" stroke-width="3"/>
<rect x="330" y="70" width="104" height="128" rx="8" fill="#c7dbfa"/><circle cx="382" cy="116" r="24" fill="#fff"/>
<path d="M344 184q38-52 76 0" fill="#fff"/>${[96, 132, 168, 214].map((y, index) =>
  `<rect x="44" y="${y}" width="${[180, 240, 210, 390][index]}" height="14" rx="7" fill="#c7dbfa"/>`).join('')}
${label(150, 56, 24, '#4a78c8', text)}`)

const drawTick = (ticked: boolean) => svg(48, 48, ticked
  ? '<circle cx="24" cy="24" r="22" fill="#0658e5"/><path d="M14 25l7 7 14-15" stroke="#fff" stroke-width="4" fill="none"/>'
  : '<circle cx="24" cy="24" r="21" fill="#fff" stroke="#c4cad4" stroke-width="2"/>')

const lines: Record<string, string> = {
  left: 'M30 10L16 24l14 14',
  down: 'M10 18l14 14 14-14',
  search: 'M21 9a12 12 0 1 0 0 24 12 12 0 0 0 0-24M30 30l10 10',
  time: 'M24 7a17 17 0 1 0 0 34 17 17 0 0 0 0-34M24 14v11l8 5',
  loc: 'M24 42C14 30 11 25 11 19a13 13 0 0 1 26 0c0 6-3 11-13 23M24 14a5 5 0 1 0 0 10 5 5 0 0 0 0-10',
  any: 'M10 40V18l14-8 14 8v22ZM20 40V28h8v12',
}

const drawIcon = (line: string) =>
  svg(48, 48, `<path d="${line}" fill="none" stroke="#5b6b85" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`)

/** The first row whose words stand in the address draws the picture. */
const drawings: [words: RegExp, draw: (path: string, text: string) => string][] = [
  [/share_haibao/, drawPoster],
  [/share_button/, drawCardButton],
  [/share_hot/, drawHotTag],
  [/init2|pyqbg/, drawWelcome],
  [/^group\/type/, (path, text) => drawTile(path, text || '工')],
  [/^(avatar|app\/avator)\//, drawPerson],
  [/^(group|company|goods)\//, (path, text) => drawAvatar(path, text || '网')],
  [/logo/, () => drawAvatar('Velmora', 'V')],
  [/noselect/, () => drawTick(false)],
  [/select/, () => drawTick(true)],
  [/code\.|code\/|ewm|qr/i, drawCode],
  [/idcard|card\d|licen|certificate|invoice/i, (_, text) => drawPaper(text || '证件照片')],
  [/\/(no[A-Z]|empty|error|failed|dev\.)/, drawEmpty],
  [/bg|banner|header|share|site|photo|news|video|init/i, drawSite],
  [/left|return|back/i, () => drawIcon(lines.left)],
  [/down|xia/, () => drawIcon(lines.down)],
  [/search/, () => drawIcon(lines.search)],
  [/time/, () => drawIcon(lines.time)],
  [/loc/, () => drawIcon(lines.loc)],
  [/./, () => drawIcon(lines.any)],
]

/** The image store: every address under it is drawn, as SVG whatever its ending says. */
export const pictures = new Hono().get('/*', (c) => {
  const path = decodeURIComponent(c.req.path).replace('/images/', '')
  const [, draw] = drawings.find(([words]) => words.test(path))!
  return c.body(draw(path, c.req.query('name') ?? ''), 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'max-age=3600',
  })
})
