import { icons } from '../../src/components/icons'
import { type Draw, label, line, shade, svg } from './draw'
import { goodsDefs, goodsDrawing } from './goods'

interface Banner {
  title: string
  text: string
  goods: string[]
  ground: [from: string, to: string, ink: string]
  size: [width: number, height: number]
}

const wide: Banner['size'] = [345, 130]
const square: Banner['size'] = [170, 170]
const flat: Banner['size'] = [170, 83]
const blue: Banner['ground'] = ['#dbe9ff', '#b9d4ff', '#0b3f9f']
const warm: Banner['ground'] = ['#fff0dc', '#ffd9ac', '#9a4a08']
const green: Banner['ground'] = ['#e0f6ea', '#b9e8cf', '#0d6b41']

const safety: Banner = { title: '安全防护季', text: '满99减10', goods: ['vest', 'helmet'], ground: blue, size: wide }
const banners: Record<string, Banner | undefined> = {
  safety,
  tools: { title: '电动工具节', text: '满200减30', goods: ['grinder', 'drill'], ground: warm, size: wide },
  paint: { title: '焕新涂料', text: '满500减40，免费调色', goods: ['roller', 'paint'], ground: green, size: wide },
  summer: { title: '高温必备', text: '透气、防晒、反光', goods: ['vest', 'glove'], ground: warm, size: wide },
  steel: { title: '钢材直供', text: '附质保书，可切割', goods: ['rebar'], ground: blue, size: square },
  cement: { title: '水泥砂浆', text: '当日送达', goods: ['cement'], ground: green, size: flat },
  scaffold: { title: '脚手架', text: '租售皆可', goods: ['scaffold'], ground: warm, size: flat },
}

/** `mall/safety.svg`: what the mall's operator puts on its pages. */
export const drawMallBanner: Draw = ({ path }) => {
  const {
    title,
    text,
    goods,
    ground: [from, to, ink],
    size: [width, height],
  } = banners[/mall\/(\w+)/.exec(path)?.[1] ?? ''] ?? safety
  const isSquare = width === height
  const side = isSquare ? 110 : height * 0.78
  const drawn = goods.map(
    (kind, place) =>
      `<g transform="translate(${width - side * (1 + (goods.length - 1 - place) * 0.82) - 2} ${height - side}) scale(${side / 100})">${goodsDrawing(kind)}</g>`,
  )
  const [large, small] = width > 300 ? [25, 13] : [16, 10.5]
  const top = isSquare ? 26 : height / 2 - large * 0.55
  return svg(
    width * 3,
    height * 3,
    `${goodsDefs}<defs>${shade('fall', from, to)}</defs><path fill="url(#fall)" d="M0 0h${width}v${height}H0z"/>
<circle cx="${width * 0.78}" cy="${height * 0.55}" r="${height * 0.62}" fill="#fff" opacity=".35"/>${drawn.join('')}
${label(20, top, large, ink, title, 'font-weight="700"')}${label(20, top + large * 1.2, small, ink, text, 'opacity=".8"')}`,
    `0 0 ${width} ${height}`,
  )
}

const signs: Record<string, [colour: string, sign: string]> = {
  weixin: [
    '#1aad19',
    `<path fill="#fff" d="M20 12c-7 0-12 4.4-12 9.8 0 3 1.7 5.7 4.3 7.5l-1.1 3.4 4-2c1.5.4 3.1.7 4.8.7h.8a8.5 8.5 0 0 1-.3-2.2c0-5.3 5-9.4 11.2-9.4h.5C31 15.3 26 12 20 12z"/>
<path fill="#fff" d="M40 29.4c0-4.5-4.3-8-9.6-8s-9.6 3.5-9.6 8 4.3 8 9.6 8c1.2 0 2.4-.2 3.5-.5l3.1 1.6-.8-2.7c2.3-1.5 3.8-3.8 3.8-6.4z"/><g fill="#1aad19"><circle cx="16" cy="19" r="1.5"/><circle cx="24" cy="19" r="1.5"/><circle cx="27.3" cy="27" r="1.3"/><circle cx="33.5" cy="27" r="1.3"/></g>`,
  ],
  alipay: ['#1677ff', label(24, 24.5, 25, '#fff', '支', 'text-anchor="middle" font-weight="700"')],
  yue: ['#f7a916', label(24, 24.5, 26, '#fff', '¥', 'text-anchor="middle" font-weight="700"')],
  offline: [
    '#5d7fae',
    '<path fill="none" stroke="#fff" stroke-width="2.6" stroke-linejoin="round" d="M13 21v14h22V21M10 20l3.5-7h21L38 20c0 4-6 4-7 0-1 4-6 4-7 0-1 4-6 4-7 0-1 4-7 4-7 0zM21 35v-7h6v7"/>',
  ],
}

/** `pay/weixin.svg`: the sign of a way to pay. */
export const drawPaySign: Draw = ({ path }) => {
  const [colour, sign] = signs[/pay\/(\w+)/.exec(path)?.[1] ?? ''] ?? signs.yue!
  return svg(96, 96, `<rect width="48" height="48" rx="12" fill="${colour}"/>${sign}`, '0 0 48 48')
}

/** `prize/points.svg`: what a draw brings besides goods. */
export const drawPrize: Draw = ({ path }) => {
  const [colour, sign] = path.includes('points') ? ['#f7a916', icons.money] : ['#8ea4c4', icons.heart]
  return svg(
    96,
    96,
    `<circle cx="24" cy="24" r="22" fill="${colour}"/><svg x="11" y="11" width="26" height="26" viewBox="0 0 24 24">${line(sign, '#fff')}</svg>`,
    '0 0 48 48',
  )
}
