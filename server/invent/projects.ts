import type { Random } from '../core/random'
import type { Spot } from './spots'

const works = [
  '施工总承包',
  '主体工程',
  '地基与基础工程',
  '机电安装工程',
  '装饰装修工程',
  '室外综合管网、道路硬化、景观绿化及附属配套工程施工总承包',
  '消防工程',
  '幕墙工程',
  '钢结构工程',
]

/** What is built at a spot, as tenders and contracts name it. */
export const inventProject = (random: Random, { city_value, city_text, site }: Spot) =>
  `${city_value}${city_text}${site}${random.pick(works)}`

/** Yuan; small projects are more frequent than big ones. */
export const inventBudget = (random: Random) => random.int(10, 99) * 10 ** random.pick([4, 5, 5, 5, 6, 6, 7])
