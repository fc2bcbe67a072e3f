import { endpoints } from '../../src/api/endpoints/all'
import type { BidTask, BidTaskQuery } from '../../src/api/types/cooperation'
import type { Bid } from '../cooperation/orderData'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { ownRow } from '../core/rows'
import type { Member } from '../members/memberData'
import { tellCompany } from '../members/noticeData'
import { noLetter } from './paperData'

const { company } = endpoints

const isVoided = (db: Db, { id }: Bid) => db.voidedBids.includes(id)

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
  is_del: Number(isVoided(db, bid)),
  ...(db.letters.get(bid.id) ?? noLetter),
  invoice: db.invoices.find((invoice) => invoice.bid === bid.id)?.status ?? 0,
})

/** The member's orders of a kind, the newest first. */
const tasks =
  (isListed: (db: Db, bid: Bid) => boolean) =>
  ({ query, member, db }: { query: BidTaskQuery; member: Member; db: Db }) => {
    const mode = Number(query.type)
    const listed = db.bids.filter((bid) => bid.member_id === member.member_id && (!mode || bid.type === mode) && isListed(db, bid))
    return pageOf(
      listed.reverse().map((bid) => taskOf(db, bid)),
      query,
    )
  }

/** For their payment, or for the company's answer. */
handle(
  company.usersWait,
  tasks((db, bid) => !isVoided(db, bid) && !bid.is_use),
)
handle(
  company.usersFinish,
  tasks((db, bid) => !isVoided(db, bid) && bid.is_use > 0),
)
handle(company.usersDelList, tasks(isVoided))

const ownBid = (db: Db, member: Member, id: unknown) => ownRow(db.bids, member, id, '订单不存在')

handle(company.usersDel, ({ query, member, db }) => {
  const bid = ownBid(db, member, query.id)
  if (bid.pay_state === 20) fail(100, '订单已支付，无法作废')
  if (!isVoided(db, bid)) db.voidedBids.push(bid.id)
})

handle(company.applyForEmpower, ({ query, member, db }) => {
  const bid = ownBid(db, member, query.bid)
  const { id, is_use } = bid
  if (is_use !== 2) fail(100, '建企尚未授权')
  if (db.letters.has(id)) fail(100, '授权书已申请')
  const power_type = Number(query.power_type) === 2 ? 2 : 1
  const address = power_type === 2 ? JSON.parse(query.address) : undefined
  if (power_type === 2 && !address.address_realname) fail(100, '请选择收货地址')
  db.letters.set(id, { ...noLetter, power_type, address })
  tellCompany(db, bid, '客户申请授权书', `${bid.pro_name}的客户在等授权书。`, 'cooperate/index?use_state=2&agreeTabIndex=1')
})
