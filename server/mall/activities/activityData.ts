import type { GoodsActivity } from '../../../src/mall/endpoints/goods'
import { clockText, day, hour, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import type { Random } from '../../core/random'
import { cheapest, mixed, type StoredGoods, stockOf } from '../goods/goodsData'

/** Goods that are sold for a while, or to some, on terms of their own. */
export interface StoredActivity {
  id: number
  /** 1 seckill, 2 bargain, 3 group buy, 4 for points. */
  type: 1 | 2 | 3 | 4
  product_id: number
  /** Of every piece, whichever spec; of a bargain the lowest that it can be cut down to. */
  price: number
  /** Points for a piece, of goods for points. */
  integral: number
  stock: number
  /** Of the whole activity. */
  quota: number
  /** Pieces for each buyer; 0 for any number. */
  num: number
  /** The slot of a seckill, by the hour it begins at every day; others last from `start_time` to `stop_time`. */
  time_id: number
  start_time: number
  stop_time: number
  /** How many complete a group. */
  people: number
}

declare module '../../core/db' {
  interface Db {
    mallActivities: StoredActivity[]
  }
}

/** Seckills begin at these hours, and end with the next; the last one lasts into the morning. */
const slots = [8, 12, 16, 20]

function slotTimes(slot: number, now: number) {
  const midnight = now - ((now + 8 * hour) % day)
  const first = Math.min(...slots)
  const next = slots.find((each) => each > slot)
  const start = !next && now < midnight + first * hour ? midnight - day : midnight
  return { start_time: start + slot * hour, stop_time: start + (next ?? 24 + first) * hour }
}

export const timesOf = ({ time_id, start_time, stop_time }: StoredActivity, now = unixNow()) =>
  time_id ? slotTimes(time_id, now) : { start_time, stop_time }

const terms = {
  1: { cut: 0.7, num: 2, people: 0 },
  2: { cut: 0.3, num: 1, people: 0 },
  3: { cut: 0.8, num: 0, people: 3 },
  4: { cut: 0, num: 2, people: 0 },
}

function addActivity(db: Db, random: Random, type: StoredActivity['type'], goods: StoredGoods, fields: Partial<StoredActivity> = {}) {
  const { cut, num, people } = terms[type]
  const { price } = cheapest(goods)
  const quota = random.int(20, 200)
  db.mallActivities.push({
    id: type * 1000 + db.mallActivities.length,
    type,
    product_id: goods.id,
    price: Math.round(price * cut * 10) / 10,
    integral: type === 4 ? Math.ceil(price) * 100 : 0,
    stock: random.int(8, quota),
    quota,
    num,
    time_id: 0,
    start_time: unixNow() - 3 * day,
    stop_time: unixNow() + random.int(2, 12) * day,
    people,
    ...fields,
  })
}

seed('mallActivities', [], (db, random) => {
  const fit = db.goods.filter(
    (goods) => goods.store_id === 0 && goods.product_type === 0 && goods.is_show && !goods.is_presale_product && stockOf(goods) > 100,
  )
  const chosen = mixed(fit)
  for (const time_id of slots) for (const goods of chosen.splice(0, 6)) addActivity(db, random, 1, goods, { time_id })
  for (const goods of chosen.splice(0, 6)) addActivity(db, random, 2, goods)
  for (const goods of chosen.splice(0, 8)) addActivity(db, random, 3, goods)
  for (const [place, goods] of chosen
    .filter((each) => cheapest(each).price < 150)
    .slice(0, 16)
    .entries()) {
    const price = Math.ceil(cheapest(goods).price * 0.3)
    addActivity(db, random, 4, goods, place % 3 ? {} : { price, integral: price * 150 })
  }
})

export const activityById = (db: Db, id: unknown) => db.mallActivities.find((activity) => activity.id === Number(id))

export function isRunning(activity: StoredActivity, now = unixNow()) {
  const { start_time, stop_time } = timesOf(activity, now)
  return start_time <= now && now < stop_time
}

/** What lists say of goods that are in an activity now; those for points are sold as usual, too. */
export function activityOf(db: Db, goods: StoredGoods): GoodsActivity | null {
  const found = db.mallActivities.find((activity) => activity.type !== 4 && activity.product_id === goods.id && isRunning(activity))
  return found ? { type: found.type, id: found.id, ...(found.time_id && { time: found.time_id }) } : null
}

export const slotNow = () => slots.filter((slot) => slot <= Number(clockText(unixNow()).slice(11, 13))).at(-1) ?? slots.at(-1)!
