import { icons } from '../../src/components/icons'
import { colours, type Draw, line, svg } from './draw'

/** On the grid of the app's icons. */
const tools = {
  saw: 'M15 7.5 3 9v3l1.5 1.8 1.7-1.4 1.8 2 1.7-1.4 1.8 2 1.7-1.4 1.8 2M15 6.5h4A1.5 1.5 0 0 1 20.5 8v7.5a1.5 1.5 0 0 1-1.5 1.5h-2.5a1.5 1.5 0 0 1-1.5-1.5zM17.8 10v3.5',
  rebar: 'M4 15 15 4M6.5 17.5l11-11M9 20 20 9M7 8l9 9',
  tap: 'M4 7v8M4 9h9a5 5 0 0 1 5 5M4 13h7a2 2 0 0 1 2 2h5v-1M9 9V5M6 5h6M15.5 18v2.5',
  mask: 'M6 4h12v9a6 6 0 0 1-12 0zM8.8 8h6.4v3.5H8.8zM6 6.5H3.5V10M18 6.5h2.5V10M10.5 15.5h3',
  bricks: 'M3 5h18v14H3zM3 9.7h18M3 14.3h18M9 5v4.7M16 5v4.7M12.5 9.7v4.6M6 9.7v4.6M9 14.3V19M16 14.3V19',
  roller: 'M4 4h13v5H4zM17 6.5h3.5V12H12v3M10.5 15h3v6h-3z',
  digger: 'M4.5 16.5H13a1.7 1.7 0 0 1 0 3.5H4.5a1.7 1.7 0 0 1 0-3.5M5 16.5V10h4.5l2 3.5v3M10.5 11 14 4.5l6 4v4M20 12.5l-3.5 1 1 3.5H21z',
  helmet: icons.helmet,
  shovel: 'M17.5 3.5l3 3M19 5l-8 8M8.5 10.5l5 5-3 4-6 1 1-6z',
}

export type Tool = keyof typeof tools

/** `trade/saw.svg` */
export const drawTool: Draw = ({ path }) => {
  const [, tool = ''] = /trade\/(\w+)/.exec(path) ?? []
  return svg(96, 96, line(tools[tool as Tool] ?? icons.hammer, '#0658e5'), '0 0 24 24')
}

const signs = [icons.crane, icons.hammer, icons.helmet, icons.house, icons.crew, icons.building, tools.roller, tools.bricks]

/** The sign of a chat group. */
export const drawGroup: Draw = ({ random }) =>
  svg(
    240,
    240,
    `<rect width="48" height="48" fill="${random.pick(colours)}"/>
<g transform="translate(10 10) scale(1.17)">${line(random.pick(signs), '#fff')}</g>`,
    '0 0 48 48',
  )
