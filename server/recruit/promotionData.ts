import { day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { nextId } from '../core/rows'
import { type Member, memberByPart } from '../members/memberData'
import type { Post } from './postData'
import { type ChosenArea, chosenArea } from './resumeData'

/** A promotion to be paid: a pin to the top, or a message to many workers. */
export interface Promotion {
  id: number
  member_id: number
  kind: 'top' | 'msg'
  /** 1 a resume, 2 a post. */
  order_type: 1 | 2
  source_id: number
  /** Id of the chosen price. */
  price_id: number
  areas: ChosenArea[]
  /** 10 not paid, 20 paid. */
  pay_status: 10 | 20
  /** Unix seconds. */
  create_time: number
}

declare module '../core/db' {
  interface Db {
    promotions: Promotion[]
  }
}

export type Draft = Pick<Promotion, 'kind' | 'order_type' | 'source_id' | 'price_id' | 'areas'>

export function newPromotion(db: Db, { member_id }: Member, draft: Draft, fields: Partial<Promotion> = {}) {
  const promotion: Promotion = {
    ...draft,
    id: nextId(db.promotions, 40_001),
    member_id,
    pay_status: 10,
    create_time: unixNow(),
    ...fields,
  }
  db.promotions.push(promotion)
  return promotion
}

seed('promotions', [], (db) => {
  const worker = memberByPart(db, 'worker')
  const employer = memberByPart(db, 'employer')
  const resume = db.resumes.find(({ member_id }) => member_id === worker.member_id)!
  const [first, second, third] = db.posts.filter(({ member_id }) => member_id === employer.member_id) as [Post, Post, Post]
  const paid = (days: number) => ({ pay_status: 20, create_time: unixNow() - days * day }) as const

  newPromotion(db, employer, { kind: 'top', order_type: 2, source_id: first.id, areas: [chosenArea(first.area_id)], price_id: 6 }, paid(41))
  newPromotion(
    db,
    employer,
    { kind: 'top', order_type: 2, source_id: second.id, areas: [chosenArea(second.area_id)], price_id: 4 },
    paid(9),
  )
  newPromotion(db, employer, { kind: 'top', order_type: 2, source_id: third.id, areas: [chosenArea(third.area_id)], price_id: 5 }, paid(0))
  newPromotion(db, employer, { kind: 'msg', order_type: 2, source_id: first.id, price_id: 2, areas: [] }, paid(9))
  newPromotion(db, employer, { kind: 'msg', order_type: 2, source_id: first.id, price_id: 1, areas: [] }, paid(0))
  newPromotion(db, worker, { kind: 'top', order_type: 1, source_id: resume.member_resume_id, price_id: 2, areas: [] }, paid(12))
})
