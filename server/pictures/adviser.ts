import { icons } from '../../src/components/icons'
import { type Draw, line, shade, svg } from './draw'

/** Three arrows that lead down to a code. */
const arrows = () =>
  svg(
    96,
    66,
    [0.35, 0.65, 1]
      .map(
        (
          opacity,
          row,
        ) => `<g opacity="${opacity}" transform="translate(30 ${row * 15 - 3})"><svg width="36" height="36" viewBox="0 0 24 24">
${line(icons.down, '#0658e5')}</svg></g>`,
      )
      .join(''),
  )

/** The adviser, with helmet and headset. */
const adviser = () =>
  svg(
    300,
    280,
    `<defs>${shade('coat', '#3b7bea', '#0658e5', true)}</defs>
<path d="M28 280c0-62 42-86 122-86s122 24 122 86z" fill="url(#coat)"/><path d="M112 196h76l-38 52z" fill="#fff"/>
<path d="M142 214h16l8 46-16 20-16-20z" fill="#ffb81c"/><path d="M126 160h48v44q-24 22-48 0z" fill="#efbd95"/>
<circle cx="150" cy="126" r="56" fill="#f4caa6"/><path d="M129 140q21 19 42 0" fill="none" stroke="#b5714a" stroke-width="5" stroke-linecap="round"/>
<circle cx="130" cy="122" r="5" fill="#3d2d24"/><circle cx="170" cy="122" r="5" fill="#3d2d24"/>
<path d="M84 104a66 66 0 0 1 132 0h14v16H70v-16z" fill="#ffb81c"/><path d="M138 38h24v58h-24z" fill="#fff" opacity=".4"/>
<g fill="none" stroke="#33507e" stroke-width="9" stroke-linecap="round"><path d="M92 118v26M208 118v26"/><path d="M208 146q-4 30-40 30" stroke-width="5"/></g>
<circle cx="166" cy="176" r="8" fill="#33507e"/>`,
  )

const bubble = (x: number, y: number, fill: string, icon: string, colour: string) => `<g transform="translate(${x} ${y})">
<path d="M20 0h108q20 0 20 20v44q0 20-20 20H56l-24 22 4-22H20Q0 84 0 64V20Q0 0 20 0" fill="${fill}"/>
<svg x="48" y="16" width="52" height="52" viewBox="0 0 24 24">${line(icon, colour)}</svg></g>`

/** What is talked about: workers, and how soon they come. */
const talk = () => svg(300, 240, bubble(8, 10, '#0658e5', icons.crew, '#fff') + bubble(132, 124, '#fff', icons.clock, '#0658e5'))

const tick = () =>
  svg(
    44,
    44,
    `<circle cx="22" cy="22" r="22" fill="#0658e5"/>
<svg x="8" y="8" width="28" height="28" viewBox="0 0 24 24">${line(icons.check, '#fff')}</svg>`,
  )

const pictures = [arrows, adviser, talk, tick]

/** `onebyone/a1.png` to `a4.png`: the page of the personal adviser. */
export const drawAdviser: Draw = ({ path }) => (pictures[Number(/a(\d)/.exec(path)?.[1]) - 1] ?? arrows)()
