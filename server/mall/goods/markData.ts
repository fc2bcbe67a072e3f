import type { CollectedKind } from '../../../src/mall/endpoints/collections'
import { day, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { nextId } from '../../core/rows'
import { memberByPart } from '../../members/memberData'

interface Collected {
  id: number
  uid: number
  category: CollectedKind
  /** The goods or the video. */
  link_id: number
}

interface Visit {
  id: number
  uid: number
  product_id: number
  time: number
}

declare module '../../core/db' {
  interface Db {
    mallCollections: Collected[]
    /** The newest first; goods stand in the history of a day once. */
    goodsVisits: Visit[]
  }
}

seed('mallCollections', [], (db, random) => {
  const { member_id: uid } = memberByPart(db, 'worker')
  const item = random.some(db.goods, 14)
  for (const { id } of item) db.mallCollections.push({ id: 4001 + db.mallCollections.length, uid, category: 'product', link_id: id })
  for (const { id } of random.some(db.mallVideos, 5))
    db.mallCollections.push({ id: 4001 + db.mallCollections.length, uid, category: 'video', link_id: id })
})

seed('goodsVisits', [], (db, random) => {
  const { member_id: uid } = memberByPart(db, 'worker')
  for (const [place, { id }] of random.some(db.goods, 30).entries()) {
    db.goodsVisits.push({ id: 5001 + place, uid, product_id: id, time: unixNow() - Math.floor(place / 6) * day - 3000 })
  }
})

export const collectionOf = (db: Db, uid: number, link_id: number, kind: CollectedKind = 'product') =>
  db.mallCollections.find((each) => each.uid === uid && each.category === kind && each.link_id === link_id)

/** Collecting twice changes nothing. */
export function collect(db: Db, uid: number, link_id: number, category: CollectedKind) {
  const known = collectionOf(db, uid, link_id, category)
  if (known) return known.id
  const id = nextId(db.mallCollections, 4001)
  db.mallCollections.unshift({ id, uid, category, link_id })
  return id
}

export function noteVisit(db: Db, uid: number, product_id: number) {
  const today = unixNow() - day
  const id = nextId(db.goodsVisits, 5001)
  db.goodsVisits = db.goodsVisits.filter((visit) => visit.uid !== uid || visit.product_id !== product_id || visit.time < today)
  db.goodsVisits.unshift({ id, uid, product_id, time: unixNow() })
}
