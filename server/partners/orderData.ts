import type { BidResult, BidResultForm, DuePayment, PaymentReport } from '../../src/api/types/fees'
import { type Bid, inventBid } from '../cooperation/orderData'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { memberByPart, membersLike } from '../members/memberData'
import { peopleOf } from './storeData'

interface ReportedPayment {
  price: string
  time: string
  /** In Unix seconds; the platform takes a while to confirm it. */
  reported: number
}

/** A cooperation order that the platform has given to a store, and how it went on. */
export interface Dispatch extends Bid {
  sign_service_id: number
  /** Who invites tenders: 1 a company, 2 the government. */
  client: 1 | 2
  /** The store's answer: 0 none yet, 1 accepted, 2 refused. */
  status: 0 | 1 | 2
  /** Phone of who looks after it. */
  staff_tel: string
  /** The member who brought the company in. */
  referrer_id: number
  /** What the platform says of the bid: 1 in review, 2 won, 3 lost. */
  state: 1 | 2 | 3
  bid_time: string
  result: BidResult | null
  due: DuePayment[]
  paid: ReportedPayment[]
}

declare module '../core/db' {
  interface Db {
    dispatches: Dispatch[]
  }
}

const CONTRACT = '/images/page/5.png'
const CITY = '济南市'
const CONFIRMED_AFTER = 60

export const isConfirmed = ({ reported }: ReportedPayment) => unixNow() - reported > CONFIRMED_AFTER

/** What the platform reads in the contract that a partner sends. */
export function reportResult(dispatch: Dispatch, { state, images }: Pick<BidResultForm, 'state' | 'images'>) {
  const signed = clockText(unixNow() - 5 * day).slice(0, 10)
  const price = Number(dispatch.bid_price)
  const count = price > 5_000_000 ? 3 : 2
  const fee = Math.round(price * 0.015)
  dispatch.result = {
    id: dispatch.id + 10_000,
    bid: dispatch.id,
    bid_status: 0,
    state: Number(state),
    images,
    content: String(price),
    price_num: count,
    sign_time: signed,
    construction_time: clockText(unixNow() + 10 * day).slice(0, 10),
    completion_time: clockText(unixNow() + 300 * day).slice(0, 10),
    service_fee: String(dispatch.price),
  }
  dispatch.due = Array.from({ length: count }, () =>
    ({ need_price: (fee / count).toFixed(2), income_price: (fee / count / 10).toFixed(2) }))
}

/** The platform has looked at the result. */
export function settleResult(dispatch: Dispatch) {
  const { result } = dispatch
  if (!result) return
  result.bid_status = 1
  dispatch.state = result.state ? 2 : 3
  dispatch.bid_time = clockText(unixNow())
}

export function reportPayment(dispatch: Dispatch, { price_num, price_amount, price_time }: PaymentReport, reported = unixNow()) {
  dispatch.paid[Number(price_num) - 1] = { price: Number(price_amount).toFixed(2), time: price_time, reported }
}

type Stage = 'open' | 'unauthorised' | 'refused' | 'accepted' | 'correctable' | 'review' | 'won' | 'paying' | 'paid' | 'lost'

/** Brings a new order as far as a stage. */
function advance(dispatch: Dispatch, stage: Stage) {
  if (stage === 'open') return
  dispatch.status = stage === 'refused' ? 2 : 1
  if (stage === 'unauthorised') dispatch.is_use = 0
  if (['unauthorised', 'refused', 'accepted'].includes(stage)) return

  reportResult(dispatch, { state: stage === 'lost' ? 0 : 1, images: dispatch.id % 3 ? CONTRACT : `${CONTRACT},,/images/page/6.png` })
  if (stage === 'correctable') return
  if (stage === 'review') {
    dispatch.result!.bid_status = 1
    return
  }
  settleResult(dispatch)
  if (stage !== 'paying' && stage !== 'paid') return
  const payments = stage === 'paid' ? dispatch.due : dispatch.due.slice(0, 1)
  for (const [index, { need_price }] of payments.entries()) {
    const time = clockText(unixNow() - (20 - index * 6) * day)
    const fields = { bid: dispatch.id, type: 1 as const, price_num: index + 1, price_amount: need_price, price_time: time }
    reportPayment(dispatch, fields, unixNow() - day)
  }
}

/** How many orders of each stage a store has. */
type Load = Partial<Record<Stage, number>>

const loads: [store: number, load: Load][] = [
  [31, { open: 3, unauthorised: 1, refused: 1, accepted: 9, correctable: 1, review: 1, won: 1, paying: 3, paid: 12, lost: 4 }],
  [32, { open: 1, accepted: 2, paying: 1, paid: 3 }],
  [33, { accepted: 3, won: 1, lost: 1 }],
]

function dispatchTo(db: Db, random: Random, store: number, stage: Stage) {
  const age = db.dispatches.length
  const people = peopleOf(db, store).filter(({ position }) => position === '业务员')
  const known = people.filter(({ tel }) => [memberByPart(db, 'serviceStaff'), memberByPart(db, 'serviceCentre')].some((member) => member.member_mobile === tel))
  const bid = inventBid(db, random, random.pick(membersLike(db, 2)), { pay_state: 20, is_use: 2, refuse_msg: '' }, 2 + age, random.pick(db.companies))
  const isBuilding = age % 5 === 3
  const dispatch: Dispatch = {
    ...bid,
    id: 7001 + age,
    pro_name: inventProject(random, inventSpot(random, CITY)),
    pro_address: CITY,
    bid_price: String(random.int(80, 980) * 10_000),
    extend_text: JSON.stringify({ ...JSON.parse(bid.extend_text), address: CITY }),
    pro_num: `VM${clockText(bid.create_time).slice(0, 10).replace(/-/g, '')}${7001 + age}`,
    type: isBuilding ? 2 : 1,
    bid_date: isBuilding ? '' : age % 6 ? bid.bid_date : '0000-00-00',
    sign_service_id: store,
    client: age % 2 ? 1 : 2,
    status: 0,
    staff_tel: stage === 'open' ? '' : random.pick(age % 2 ? known : people)?.tel ?? '',
    referrer_id: age % 3 ? 0 : memberByPart(db, 'referrer').member_id,
    state: 1,
    bid_time: '',
    result: null,
    due: [],
    paid: [],
  }
  advance(dispatch, stage)
  db.dispatches.push(dispatch)
}

seed('dispatches', [], (db, random) => {
  for (const [store, load] of loads) {
    for (const [stage, count] of Object.entries(load)) {
      for (let each = 0; each < count; each++) dispatchTo(db, random, store, stage as Stage)
    }
  }
})
