import { seededRandom } from '../core/random'
import type { Point } from './areas'
import { streets } from './streets'

/** A building that the map shows and its searches find. */
export interface Landmark {
  id: string
  name: string
  address: string
  point: Point
}

/** The world is a grid of blocks, each with one landmark; in degrees. */
const BLOCK = 0.004

const names = [
  '锦绣',
  '云栖',
  '文澜',
  '金穗',
  '银杏',
  '翠湖',
  '和悦',
  '青枫',
  '盛景',
  '江畔',
  '紫荆',
  '御景',
  '春晓',
  '北辰',
  '凤鸣',
  '观澜',
  '龙腾',
  '华清',
  '新城',
  '瑞景',
  '天誉',
  '梧桐',
  '海棠',
]
const kinds = [
  '花园小区',
  '商业广场',
  '建筑产业园',
  '科技大厦',
  '人才公寓',
  '实验中学',
  '第二医院',
  '建材市场',
  '体育中心',
  '中央公园',
  '汽车客运站',
  '物流园',
  '国际酒店',
  '家园项目部',
]

function landmarkIn(column: number, row: number): Landmark {
  const random = seededRandom(`${column} ${row}`)
  const inBlock = (start: number) => (start + random.int(25, 75) / 100) * BLOCK
  return {
    id: `B0${column}${row}`,
    name: names[(column * 5 + row * 3) % names.length] + random.pick(kinds),
    address: `${random.pick(streets)}${random.int(2, 288)}号`,
    point: [inBlock(column), inBlock(row)],
  }
}

/** The landmarks between two corners. */
export function landmarksBetween([west, south]: Point, [east, north]: Point) {
  const blocks = (from: number, to: number) => {
    const first = Math.floor(from / BLOCK)
    return Array.from({ length: Math.floor(to / BLOCK) - first + 1 }, (_, index) => first + index)
  }
  return blocks(west, east).flatMap((column) => blocks(south, north).map((row) => landmarkIn(column, row)))
}
