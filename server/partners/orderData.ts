import type { BidResult, BidResultForm, DuePayment, PaymentReport } from '../../src/api/types/fees'
import { type Bid, inventBid } from '../cooperation/orderData'
import type { Company } from '../companies/companyData'
import { clockText, day, dayOf, monthStart, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Random } from '../core/random'
import { inventProject } from '../invent/projects'
import { inventSpot } from '../invent/spots'
import { memberByPart, membersLike } from '../members/memberData'
import { notify, projectsFor } from '../members/noticeData'
import { earnerOf } from './referralData'
import { managersOf, peopleOf, storeById } from './storeData'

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

export const confirmedAt = ({ reported }: ReportedPayment) => reported + CONFIRMED_AFTER
export const isConfirmed = (payment: ReportedPayment) => confirmedAt(payment) < unixNow()

/** Before a partner has done anything with it. */
const untouched: Pick<Dispatch, 'status' | 'staff_tel' | 'state' | 'bid_time' | 'result' | 'due' | 'paid'> = {
  status: 0,
  staff_tel: '',
  state: 1,
  bid_time: '',
  result: null,
  due: [],
  paid: [],
}

/** A paid order goes to the store of the agent whom it names, who looks after it. */
export function dispatchPaid(db: Db, bid: Bid) {
  const store = storeById(db, bid.sign_service_id)
  if (!store) return
  const agent = peopleOf(db, store.id).find(({ tel }) => tel === bid.jlr_phone)
  const dispatch: Dispatch = Object.assign(bid, structuredClone(untouched), {
    sign_service_id: store.id,
    client: bid.pro_unit ? (1 as const) : (2 as const),
    pro_num: bid.pro_num || numberOf(bid),
    ...(agent && { status: 1 as const, staff_tel: agent.tel }),
  })
  db.dispatches.unshift(dispatch)
  tellStaff(db, dispatch)
}

/** Tells the managers of an order that waits for them, and its salesman once the company has granted it. */
export function tellStaff(db: Db, { status, is_use, staff_tel, sign_service_id: store, pro_name }: Dispatch) {
  if (status && is_use !== 2) return
  const phones = status ? [staff_tel] : managersOf(db, store).map(({ tel }) => tel)
  for (const { member_id } of db.members.filter(({ member_mobile }) => phones.includes(member_mobile))) {
    notify(db, member_id, {
      member_msg_type: 1,
      member_msg_title: status ? '有新的项目由您负责' : '有新的派单待接受',
      member_msg_body: status
        ? `${pro_name}已获建企授权，请在开标后提交中标结果。`
        : `平台派发了新的联营合作项目：${pro_name}，请及时处理。`,
      member_msg_url: status ? projectsFor(store, 5, 1) : projectsFor(store, 6, 0),
    })
  }
}

const numberOf = ({ id, create_time }: Pick<Bid, 'id' | 'create_time'>) => `VM${dayOf(create_time).replace(/-/g, '')}${id}`

/** What the platform reads in the contract that a partner sends. */
export function reportResult(dispatch: Dispatch, { state, images }: Pick<BidResultForm, 'state' | 'images'>, time = unixNow()) {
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
    sign_time: dayOf(time - 5 * day),
    construction_time: dayOf(time + 10 * day),
    completion_time: dayOf(time + 300 * day),
    service_fee: String(dispatch.price),
  }
  dispatch.due = Array.from({ length: count }, () => ({
    need_price: (fee / count).toFixed(2),
    income_price: (fee / count / 10).toFixed(2),
  }))
}

/** The platform has looked at the result. */
export function settleResult(dispatch: Dispatch, time = unixNow()) {
  const { result } = dispatch
  if (!result) return
  result.bid_status = 1
  dispatch.state = result.state ? 2 : 3
  dispatch.bid_time = clockText(time)
}

export function reportPayment(dispatch: Dispatch, { price_num, price_amount, price_time }: PaymentReport, reported = unixNow()) {
  dispatch.paid[Number(price_num) - 1] = { price: Number(price_amount).toFixed(2), time: price_time, reported }
}

type Stage = 'open' | 'unauthorised' | 'refused' | 'accepted' | 'correctable' | 'review' | 'won' | 'paying' | 'paid' | 'lost'

/** Brings a new order as far as a stage, which it has reached at `time`. */
function advance(dispatch: Dispatch, stage: Stage, time: number) {
  if (stage === 'open') return
  dispatch.status = stage === 'refused' ? 2 : 1
  if (stage === 'unauthorised') Object.assign(dispatch, { is_use: 0, granted_time: 0 })
  if (['unauthorised', 'refused', 'accepted'].includes(stage)) return

  const images = dispatch.id % 3 ? CONTRACT : `${CONTRACT},,/images/page/6.png`
  const isPaying = stage === 'paying' || stage === 'paid'
  const told = isPaying ? dispatch.granted_time + 10 * day : time
  reportResult(dispatch, { state: stage === 'lost' ? 0 : 1, images }, told)
  if (stage === 'correctable') return
  if (stage === 'review') {
    dispatch.result!.bid_status = 1
    return
  }
  settleResult(dispatch, told)
  if (!isPaying) return
  const payments = stage === 'paid' ? dispatch.due : dispatch.due.slice(0, 1)
  for (const [index, { need_price }] of payments.entries()) {
    const paid = time - (payments.length - 1 - index) * 25 * day
    const fields = { bid: dispatch.id, type: 1 as const, price_num: index + 1, price_amount: need_price, price_time: clockText(paid) }
    reportPayment(dispatch, fields, paid - CONFIRMED_AFTER - 1)
  }
}

/** How many orders of each stage a store has. */
type Load = Partial<Record<Stage, number>>

const loads: [store: number, load: Load][] = [
  [31, { open: 3, unauthorised: 1, refused: 1, accepted: 9, correctable: 1, review: 1, won: 1, paying: 3, paid: 18, lost: 4 }],
  [32, { open: 1, accepted: 2, paying: 1, paid: 3 }],
  [33, { accepted: 3, won: 1, lost: 1 }],
]

/** Orders that are paid off end evenly over the last months, all others have moved in this one. */
function movedAt(random: Random, stage: Stage, place: number) {
  const monthsAgo = stage === 'paid' ? Math.floor(place / 2) : 0
  return random.int(monthStart(monthsAgo), monthsAgo ? monthStart(monthsAgo - 1) - 1 : unixNow())
}

/** The first centre has brought in the companies whose orders go to other stores. */
function companyFor(db: Db, random: Random, store: number) {
  const isOwn = ({ id }: Company) => db.referrals.get(id)?.by === earnerOf('store', 31)
  return random.pick(db.companies.filter((company) => isOwn(company) === (store !== 31)))
}

function dispatchTo(db: Db, random: Random, store: number, stage: Stage, place: number) {
  const age = db.dispatches.length
  const people = peopleOf(db, store).filter(({ position }) => position === '业务员')
  const known = people.filter(({ tel }) =>
    [memberByPart(db, 'serviceStaff'), memberByPart(db, 'serviceCentre')].some((member) => member.member_mobile === tel),
  )
  const moved = movedAt(random, stage, place)
  const granted_time = stage === 'paying' || stage === 'paid' ? moved - 80 * day : moved
  const daysAgo = 2 + Math.ceil((unixNow() - granted_time) / day)
  const company = companyFor(db, random, store)
  const bid = inventBid(db, random, random.pick(membersLike(db, 2)), { pay_state: 20, is_use: 2, refuse_msg: '' }, daysAgo, company)
  const isBuilding = age % 5 === 3
  const dispatch: Dispatch = {
    ...bid,
    ...structuredClone(untouched),
    id: 7001 + age,
    granted_time,
    pro_name: inventProject(random, inventSpot(random, CITY)),
    pro_address: CITY,
    bid_price: String(random.int(80, 980) * 10_000),
    extend_text: JSON.stringify({ ...JSON.parse(bid.extend_text), address: CITY }),
    pro_num: numberOf({ ...bid, id: 7001 + age }),
    type: isBuilding ? 2 : 1,
    bid_date: isBuilding ? '' : age % 6 ? bid.bid_date : '0000-00-00',
    sign_service_id: store,
    client: age % 2 ? 1 : 2,
    staff_tel: stage === 'open' ? '' : (random.pick(age % 2 ? known : people)?.tel ?? ''),
  }
  advance(dispatch, stage, moved)
  db.dispatches.push(dispatch)
}

seed('dispatches', [], (db, random) => {
  for (const [store, load] of loads) {
    for (const [stage, count] of Object.entries(load)) {
      for (let place = 0; place < count; place++) dispatchTo(db, random, store, stage as Stage, place)
    }
  }
})
