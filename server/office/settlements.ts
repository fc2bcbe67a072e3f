import { endpoints } from '../../src/api/endpoints/all'
import type { SettlementQuery } from '../../src/api/types/office'
import { ofCompany } from '../cooperation/companyData'
import type { Bid } from '../cooperation/orderData'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { handle } from '../core/handle'
import { pageOf } from '../core/paging'
import type { Member } from '../members/memberData'
import { officeCompany } from './access'
import { projectOf } from './requestData'

const { office } = endpoints

/** The platform pays out an authorisation fee three weeks after the order. */
const settledAt = ({ create_time }: Bid) => create_time + 21 * day

/** The company's granted orders whose project is searched for, the newest first. */
const granted = (db: Db, member: Member, { eid, pro_name }: SettlementQuery) =>
  ofCompany(db.bids, officeCompany(db, member, eid).id)
    .filter((bid) => bid.is_use === 2 && bid.pro_name.includes(pro_name ?? ''))
    .reverse()

const SETTLED = 1

handle(office.sqf_list, ({ query, member, db }) => {
  const isSettled = (bid: Bid) => settledAt(bid) <= unixNow()
  const listed = granted(db, member, query).filter((bid) => isSettled(bid) === (Number(query.is_price_end) === SETTLED))
  return pageOf(
    listed.map((bid) => ({
      pro_name: bid.pro_name,
      service_fee: String(bid.price),
      jiesuan_price_fee: isSettled(bid) ? String(bid.price) : '0',
      jiesuan_time: isSettled(bid) ? clockText(settledAt(bid)) : '',
    })),
    query,
  )
})

const sum = (amounts: string[]) => String(amounts.reduce((total, amount) => total + Number(amount), 0))

handle(office.gcglf_list, ({ query, member, db }) => {
  const won = granted(db, member, query).flatMap((bid) => {
    const project = projectOf(db, bid)
    return project ? [{ pro_name: bid.pro_name, ...project }] : []
  })
  const isPaid = ({ payment_price_arr: due, price_time_arr: paid }: (typeof won)[number]) => paid.length >= due.length
  const listed = won.filter((project) => isPaid(project) === (Number(query.service_price_end) === SETTLED))
  return pageOf(
    listed.map(({ pro_name, fee, payment_price_arr: due, price_time_arr: paid }) => ({
      pro_name,
      plat_fee_total: String(fee),
      pay_price_num: paid.length,
      confirm_price_num: due.length,
      jiesuan_price_fee: sum(paid.map(({ payment_price }) => payment_price)),
      next_need_pay_price: due[paid.length] ?? '',
      conform_price_time: paid.at(-1)?.price_time ?? '',
    })),
    query,
  )
})
