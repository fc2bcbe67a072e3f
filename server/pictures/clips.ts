import { type Draw, label, shade, svg } from './draw'
import { goodsDefs, goodsDrawing } from './goods'
import { sceneOf } from './sites'

type Motion = (time: number) => string

const wave = (time: number, seconds: number, size: number) => (Math.sin((time / seconds) * 2 * Math.PI) * size).toFixed(2)

/** How the goods move, on a grid of 100. */
const motions = {
  sway: (time) => `rotate(${wave(time, 3, 7)} 50 90)`,
  float: (time) => `translate(0 ${wave(time, 2, 5)})`,
  shake: (time) => `translate(${wave(time, 0.2, 0.9)} ${wave(time, 3, 3)})`,
  swing: (time) => `rotate(${wave(time, 1.5, 18)} 30 90)`,
  slide: (time) => `translate(${wave(time, 3, 16)} 0)`,
} satisfies Record<string, Motion>

interface Clip {
  goods: string
  colour?: string
  motion: keyof typeof motions
  /** From the top of the sky to its lower end. */
  sky: [string, string]
  /** What is told, one after the other. */
  says: string[]
}

const clips: Clip[] = [
  {
    goods: 'helmet',
    colour: 'yellow',
    motion: 'sway',
    sky: ['#3f78cf', '#cfe2fb'],
    says: ['帽衬先调到头围', '下颏带留一指宽', '低头摇一摇不掉'],
  },
  {
    goods: 'drill',
    colour: 'blue',
    motion: 'shake',
    sky: ['#2f4f83', '#f0b98a'],
    says: ['混凝土先开冲击', '钻头垂直墙面', '慢慢加力别硬顶'],
  },
  { goods: 'boot', motion: 'float', sky: ['#5d7f9e', '#dfe9ee'], says: ['钢包头防砸', '鞋底防刺穿', '脚胖的买大半码'] },
  {
    goods: 'glove',
    colour: 'orange',
    motion: 'swing',
    sky: ['#2a8a80', '#d5f0e6'],
    says: ['搬砖选挂胶的', '掌心要防滑', '破了就换别心疼'],
  },
  { goods: 'roller', motion: 'slide', sky: ['#7a6bd0', '#f0e6ff'], says: ['滚筒先润湿', '横竖各走一遍', '收边用小刷子'] },
  { goods: 'laser', motion: 'float', sky: ['#1f3c5c', '#8fb6cf'], says: ['放平等它自己找', '红线对准一米线', '关机前锁摆'] },
  { goods: 'harness', colour: 'orange', motion: 'sway', sky: ['#3b7bea', '#e8f1ff'], says: ['高挂低用', '双钩轮流换', '每天上架前查一遍'] },
  { goods: 'grinder', motion: 'shake', sky: ['#8a4b2d', '#f7cf9c'], says: ['护罩不能拆', '火花朝空处走', '停稳了再放下'] },
  { goods: 'cement', motion: 'float', sky: ['#667a52', '#e9efd9'], says: ['离地垫高放', '先到的先用', '结块的别上墙'] },
  { goods: 'hammer', motion: 'swing', sky: ['#b0583a', '#ffe3cd'], says: ['握在木柄末端', '手腕带着走', '松了先楔紧'] },
  { goods: 'vest', colour: 'green', motion: 'sway', sky: ['#27556f', '#bfe0e8'], says: ['夜里先看反光条', '拉链拉到顶', '脏了就不亮了'] },
  { goods: 'ladder', motion: 'float', sky: ['#4c6fae', '#fdf0dc'], says: ['四脚踩实', '人字梯先锁扣', '最上两级不站人'] },
]

/** Seconds that each takes. */
export const CLIP_LENGTH = 6
export const CLIP_COUNT = clips.length

/** The picture that a clip shows at `time`; its cover is the first one. */
export function drawMoment(number: number, time: number) {
  const { goods, colour, motion, sky, says } = clips[(number - 1) % clips.length]!
  const words = says[Math.floor((time / CLIP_LENGTH) * says.length)] ?? ''
  return svg(
    720,
    1448,
    `<defs>${shade('air', ...sky, true)}</defs>${goodsDefs}<path fill="url(#air)" d="M0-42h360v724H0z"/>
<circle cx="284" cy="128" r="30" fill="#fff" opacity=".5"/>
<g transform="translate(${-60 - time * 6} 132) scale(1.3)" opacity=".5">${sceneOf(number)}</g>
<path fill="#b78f60" d="M0 482h360v200H0z"/><path fill="#a57e51" d="M0 482h360v12H0z"/>
<ellipse cx="180" cy="494" rx="120" ry="13" fill="#1d2129" opacity=".22"/>
<g transform="translate(38 216) scale(2.84)"><g transform="${motions[motion](time)}">${goodsDrawing(goods, colour)}</g></g>
<rect x="${180 - words.length * 12 - 16}" y="150" width="${words.length * 24 + 32}" height="44" rx="22" fill="#0b1220" opacity=".55"/>${label(180, 172, 22, '#fff', words)}`,
    '0 -42 360 724',
  )
}

/** `clip/3.svg`: what lies over a clip until it plays. */
export const drawClipCover: Draw = ({ path }) => drawMoment(Number(/\d+/.exec(path)?.[0] ?? 1), 0)
