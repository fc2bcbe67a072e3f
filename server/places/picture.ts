import { seededRandom } from '../core/random'
import type { Point } from './areas'
import { landmarksBetween } from './landmarks'

/** The streets are laid out in pixels of the whole world's map at this zoom. */
const BASE_ZOOM = 16
const TILE = 256
/** From street to street. */
const BLOCK = 150
const AVENUE = 4
/** From here on only avenues can be told apart, and then only some of them. */
const FAR_ZOOM = 13
/** How many streets apart are those that are drawn. */
const stepAt = (zoom: number) => (zoom > FAR_ZOOM ? 1 : AVENUE ** Math.ceil((FAR_ZOOM + 1 - zoom) / 2))

const worldSize = (zoom: number) => TILE * 2 ** zoom

function pixelOf([lng, lat]: Point, zoom: number): Point {
  const sine = Math.sin((lat * Math.PI) / 180)
  const y = 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)
  return [(lng / 360 + 0.5) * worldSize(zoom), y * worldSize(zoom)]
}

function pointAt([x, y]: Point, zoom: number): Point {
  const angle = Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / worldSize(zoom))))
  return [(x / worldSize(zoom) - 0.5) * 360, (angle * 180) / Math.PI]
}

/** Where two streets meet. They bend a little, the same way on every picture that they cross. */
const crossing = (column: number, row: number): Point => [
  column * BLOCK + 16 * Math.sin(row * 0.6 + column * 2.4),
  row * BLOCK + 16 * Math.sin(column * 0.6 + row * 1.7),
]

const town = '#eaeef5'
const park = '#d9efd2'
const lake = '#cbe2f7'

/** A part of the world's map, whose upper left corner is the pixel `left`, `top` of that zoom. */
function drawPart([left, top]: Point, [width, height]: Point, zoom: number, over = '') {
  const scale = 2 ** (zoom - BASE_ZOOM)
  const step = stepAt(zoom)
  const isAvenue = (street: number) => street % (AVENUE * step) === 0
  // Pixels of the whole world are too large for a picture's own numbers.
  const line = (points: Point[]) =>
    `M${points.map(([x, y]) => `${(x * scale - left).toFixed(1)} ${(y * scale - top).toFixed(1)}`).join('L')}`

  /** The streets across this stretch, and those whose bends or blocks reach into it. */
  const streets = (from: number, length: number) => {
    const first = Math.floor(from / scale / BLOCK / step) - 1
    return Array.from({ length: Math.ceil(length / scale / BLOCK / step) + 4 }, (_, index) => (first + index) * step)
  }
  const columns = streets(left, width)
  const rows = streets(top, height)

  const edge = 12 * step
  function block(column: number, row: number) {
    const random = seededRandom(`block ${column} ${row}`)
    const ground = random.chance(0.85) ? town : random.pick([park, park, lake])
    const [x, y] = crossing(column, row)
    const [right, bottom] = crossing(column + step, row + step)
    const [top, left] = [crossing(column + step, row)[1], crossing(column, row + step)[0]]
    const corners: Point[] = [
      [x + edge, y + edge],
      [right - edge, top + edge],
      [right - edge, bottom - edge],
      [left + edge, bottom - edge],
    ]
    const houses =
      ground !== town || step > 1
        ? []
        : [0, 1, 2].map((index) => {
            const [west, north, south] = [x + 28 + (index * (right - x - 50)) / 3, y + random.int(24, 50), y + random.int(70, 110)]
            return `<path d="${line([
              [west, north],
              [west + 22, north],
              [west + 22, south],
              [west, south],
            ])}Z" fill="#dde4ef"/>`
          })
    return `<path d="${line(corners)}Z" fill="${ground}" stroke="${ground}" stroke-width="${8 * scale * step}"/>${houses.join('')}`
  }
  const avenue = (points: Point[]) => `<path d="${line(points)}" stroke="#f9dfa0" stroke-width="${16 * scale * step}" fill="none"/>`

  function names() {
    // A name is wider than its dot.
    const corner = (x: number, y: number) => pointAt([x, y], zoom)
    const landmarks = landmarksBetween(corner(left - 80, top + height + 30), corner(left + width + 80, top - 30))
    return landmarks.map(({ name, point }) => {
      const [x, y] = pixelOf(point, zoom)
      return `<g transform="translate(${(x - left).toFixed(1)} ${(y - top).toFixed(1)})"><circle r="4" fill="#8fa3c4"/>
<text y="18" stroke="#fff" stroke-width="3" paint-order="stroke">${name}</text></g>`
    })
  }

  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<rect width="${width}" height="${height}" fill="#fff"/><g stroke-linejoin="round">
${columns.flatMap((column) => rows.map((row) => block(column, row))).join('')}
${columns
  .filter(isAvenue)
  .map((column) => avenue(rows.map((row) => crossing(column, row))))
  .join('')}
${rows
  .filter(isAvenue)
  .map((row) => avenue(columns.map((column) => crossing(column, row))))
  .join('')}</g>
<g font-size="12" fill="#5b6b86" text-anchor="middle" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">
${zoom < BASE_ZOOM ? '' : names().join('')}</g>${over}</svg>`
}

export const drawTile = (zoom: number, column: number, row: number) => drawPart([column * TILE, row * TILE], [TILE, TILE], zoom)

const CLOSEST = 15
/** Around the pins, which stand above their points. */
const MARGIN = 24
const PIN = 48

/** A still map with a pin on each point, from as close as all of them can be seen. */
export function drawStill(points: Point[], size: Point) {
  /** From the first pin to the last, along one axis. */
  const reach = (zoom: number, axis: 0 | 1) => {
    const places = points.map((point) => pixelOf(point, zoom)[axis])
    return { first: Math.min(...places) - axis * PIN, last: Math.max(...places) }
  }
  const fits = (zoom: number, axis: 0 | 1) => reach(zoom, axis).last - reach(zoom, axis).first <= size[axis] - 2 * MARGIN
  let zoom = CLOSEST
  while (zoom > 1 && !(fits(zoom, 0) && fits(zoom, 1))) zoom--

  const startOf = (axis: 0 | 1) => (reach(zoom, axis).first + reach(zoom, axis).last - size[axis]) / 2
  const start: Point = [startOf(0), startOf(1)]
  const pins = points.map((point) => {
    const [x, y] = pixelOf(point, zoom)
    return `<g transform="translate(${(x - start[0]).toFixed(1)} ${(y - start[1]).toFixed(1)})">
<path d="M0 0c-12-15-17-23-17-31a17 17 0 0 1 34 0c0 8-5 16-17 31Z" fill="#0658e5"/><circle cy="-31" r="7" fill="#fff"/></g>`
  })
  return drawPart(start, size, zoom, pins.join(''))
}
