import { type Draw, shade, svg } from './draw'
import { fittings } from './goods/fittings'
import { handTools } from './goods/handTools'
import { powerTools } from './goods/powerTools'
import { safety } from './goods/safety'
import { services } from './goods/services'
import { structure } from './goods/structure'
import { sceneOf } from './sites'

const drawings: Record<string, string> = { ...safety, ...powerTools, ...handTools, ...structure, ...fittings, ...services }

const colours: [id: string, from: string, to: string][] = [
  ['gold', '#ffd24d', '#f7a916'],
  ['steel', '#dfe6ef', '#a9b6c6'],
  ['blue', '#4d8dff', '#0b57dc'],
  ['orange', '#ff9a4d', '#f26a1b'],
  ['ground', '#eef4fc', '#dfe9f7'],
]
const paints = colours.map(([id, from, to]) => shade(id, from, to, true)).join('')

const shine =
  '<linearGradient id="shine" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".4"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>'

const shells: Record<string, string> = {
  red: '#ef4a3c',
  blue: '#2f74f0',
  white: '#eef2f7',
  orange: '#f57c1f',
  yellow: '#fbb41c',
  green: '#27b36a',
  grey: '#8592a4',
}

const ground = '<path fill="url(#ground)" d="M0 0h120v120H0z"/>'

/** How a goods' pictures show it, on a grid of 120. */
const views = {
  whole: (goods) => `${ground}<g transform="translate(10 8)">${goods}</g>`,
  /** For menus, which have a ground of their own. */
  plain: (goods) => `<g transform="translate(6 6) scale(1.08)">${goods}</g>`,
  close: (goods) => `${ground}<g transform="translate(-34 -26) scale(1.75)">${goods}</g>`,
  site: (goods, number) => `<path fill="#cfe4fb" d="M0 0h120v108H0z"/><path fill="#c9a273" d="M0 107h120v13H0z"/>
<g transform="scale(.4) translate(-50 0)">${sceneOf(number)}</g><path fill="#fff" opacity=".4" d="M0 0h120v120H0z"/>
<g transform="translate(18 26) scale(.9)">${goods}</g>`,
  size: (goods) => `${ground}<g transform="translate(24 12) scale(.8)">${goods}</g>
<path d="M22 104h82M22 100v8M104 100v8M14 14v78M10 14h8M10 92h8" fill="none" stroke="#0658e5" stroke-width="1.2"/>`,
  pack: (goods) =>
    `${ground}<g transform="translate(4 14) scale(.56)">${goods}</g><g transform="translate(60 14) scale(.56)">${goods}</g><g transform="translate(26 46) scale(.68)">${goods}</g>`,
} satisfies Record<string, (goods: string, number: number) => string>

/** Definitions that the drawings share. */
export const goodsDefs = `<defs>${paints}${shine}</defs>`

export const goodsDrawing = (kind: string, colour = '') =>
  `<g${colour && ` style="--shell:${shells[colour]}"`}>${drawings[kind] ?? drawings.helmet}</g>`

/** `goods/helmet-red.svg?view=close`: the kind, and its colour if it has one. */
export const drawGoods: Draw = ({ path, view }) => {
  const [, kind = '', colour = ''] = /goods\/(\w+)(?:-(\w+))?/.exec(path) ?? []
  const draw = views[view as keyof typeof views] ?? views.whole
  return svg(800, 800, goodsDefs + draw(goodsDrawing(kind, colour), kind.length + colour.length), '0 0 120 120')
}
