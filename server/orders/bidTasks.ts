import { endpoints } from '../../src/api/endpoints/all'
import type { BidTask } from '../../src/api/types/cooperation'
import type { Bid } from '../cooperation/orderData'
import type { Db } from '../core/db'
import { handle } from '../core/handle'
import { pageOf } from '../core/paging'

const { company } = endpoints

const taskOf = (db: Db, bid: Bid): BidTask => ({
  id: bid.id,
  eid: bid.eid,
  pro_name: bid.pro_name,
  company_name: db.companies.find(({ id }) => id === bid.eid)!.company_name,
  type: bid.type,
  bid_date: bid.bid_date,
  bid_amount: String(bid.price),
  pay_state: bid.pay_state,
  is_use: bid.is_use,
  is_del: 0,
  power_type: 0,
  power_status: 0,
  express_cname: '',
  express_no: '',
  invoice: 0,
})

/** Orders that wait for their payment or for the company's answer, the newest first. */
handle(company.usersWait, ({ query, member, db }) => {
  const waiting = db.bids.filter(({ member_id, is_use, type }) =>
    member_id === member.member_id && is_use === 0 && (!Number(query.type) || type === Number(query.type)))
  return pageOf(waiting.reverse().map((bid) => taskOf(db, bid)), query)
})
