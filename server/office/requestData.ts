import type { JointRequestDetail } from '../../src/api/types/office'
import type { FeeTier } from '../../src/api/types/cooperation'
import type { Bid } from '../cooperation/orderData'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { type Dispatch, isConfirmed } from '../partners/orderData'

type Payments = Pick<JointRequestDetail, 'payment_price_arr' | 'price_time_arr'>

/** A project that was won with a company's qualifications, and what its customer pays the company for it. */
interface WonProject extends Payments {
  bid: number
  /** Yuan. */
  bid_fee: number
  fee: number
  contract: string
}

declare module '../core/db' {
  interface Db {
    wonProjects: WonProject[]
    /** Staff that companies have put on projects, by cooperation order. */
    assignedStaff: Map<number, number[]>
  }
}

/** Paid for, and for the company to answer. */
export const isWaiting = ({ is_use, pay_state }: Bid) => !is_use && pay_state === 20

const rateFor = (ladder: FeeTier[], sum: number) => ladder.find(({ endAmount }) => !(sum >= Number(endAmount)))!.parentCompanyRate

/** A fee in up to three parts; the last takes what is left. */
function partsOf(fee: number, count: number) {
  const part = Math.floor(fee / count)
  return Array.from({ length: count }, (_, place) => (place < count - 1 ? part : fee - part * (count - 1)))
}

const contracts = ['/images/page/1.png,/images/page/2.png', '/images/page/3.png?name=施工合同', '']

seed('wonProjects', [], (db) => {
  const employers = db.bids[0]!.member_id
  const old = db.bids.filter(
    ({ is_use, member_id, create_time }) => is_use === 2 && member_id !== employers && unixNow() - create_time > 30 * day,
  )
  for (const [place, { id, eid, bid_price, create_time }] of old.entries()) {
    const bid_fee = Number(bid_price)
    const fee = Math.round((bid_fee * rateFor(db.feeLadders.get(eid)!, bid_fee)) / 100)
    const parts = partsOf(fee, 1 + (place % 3))
    const paid = parts.slice(0, place % 4)
    db.wonProjects.push({
      bid: id,
      bid_fee,
      fee,
      contract: contracts[place % 3]!,
      payment_price_arr: parts.map(String),
      price_time_arr: paid.map((part, index) => ({
        payment_price: String(part),
        price_amount: String(part),
        rate: '20',
        price_time: clockText(create_time + (10 + 12 * index) * day),
      })),
    })
  }
})

seed('assignedStaff', new Map())

/** Also one that a partner has reported as won. */
export function projectOf(db: Db, { id }: Bid): WonProject | undefined {
  const dispatch = db.dispatches.find((each) => each.id === id && each.state === 2)
  return dispatch ? projectOfDispatch(dispatch) : db.wonProjects.find(({ bid }) => bid === id)
}

function projectOfDispatch({ id, bid_price, result, due, paid }: Dispatch): WonProject {
  const fees = due.map(({ need_price }) => need_price)
  return {
    bid: id,
    bid_fee: Number(bid_price),
    fee: fees.reduce((sum, fee) => sum + Number(fee), 0),
    contract: result!.images,
    payment_price_arr: fees,
    price_time_arr: paid
      .filter(isConfirmed)
      .map(({ price, time }) => ({ payment_price: price, price_amount: price, rate: '20', price_time: time })),
  }
}
