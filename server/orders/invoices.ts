import { endpoints } from '../../src/api/endpoints/all'
import type { BidInvoice } from '../../src/api/types/invoices'
import type { Bid } from '../cooperation/orderData'
import { unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { nextId, ownRow, update } from '../core/rows'
import { isCreditCode } from '../invent/creditCodes'
import { tellCompany } from '../members/noticeData'

const { me } = endpoints

const notAskedFor = {
  status: 0 as const,
  invoice_type: 1,
  title_type: 1 as const,
  title_name: '',
  phone: '',
  email: '',
  create_time: 0,
  issued_time: 0,
}

function invoiceOf(db: Db, bid: Bid): BidInvoice {
  const { company_name, alias_name } = db.companies.find(({ id }) => id === bid.eid)!
  const asked = db.invoices.find((each) => each.bid === bid.id)
  return {
    ...(asked ?? notAskedFor),
    id: bid.id,
    invoice_id: asked?.id ?? 0,
    title_id: 0,
    type: bid.type,
    enterprise_name: company_name,
    alias_name,
    pro_name: bid.pro_name,
    bid_date: bid.bid_date,
    invoice_amount: String(bid.price),
  }
}

handle(me.bid_invoice_list, ({ query, member, db }) => {
  const granted = db.bids.filter(({ member_id, is_use }) => member_id === member.member_id && is_use === 2)
  return pageOf(
    granted
      .reverse()
      .map((bid) => invoiceOf(db, bid))
      .filter(({ status }) => status === Number(query.type)),
    query,
  )
})

handle(me.createInvoice, ({ query, member, db }) => {
  const { bid: id, invoice_id: _, ...application } = query
  const bid = ownRow(db.bids, member, id, '订单不存在')
  requireFields(query, { title_name: '请选择发票抬头信息' })
  if (Number(query.title_type) === 1 && !isCreditCode(query.title_code ?? '')) fail(100, '税号有误，请核对后重试')
  const fields = { ...application, status: 1 as const, create_time: unixNow(), issued_time: 0 }
  const asked = db.invoices.find((each) => each.bid === bid.id)
  if (asked && asked.status !== 1) fail(100, '发票已开具')
  if (asked) update(asked, fields)
  else db.invoices.push({ ...fields, id: nextId(db.invoices, 8001), bid: bid.id })
  tellCompany(db, bid, '客户申请发票', `${bid.pro_name}的客户申请了服务费发票。`, 'invoice/index')
})

handle(me.getTitleList, ({ query, member, db }) =>
  db.invoiceTitles.filter(({ member_id, type }) => member_id === member.member_id && (!Number(query.type) || type === Number(query.type))),
)

handle(me.editTitle, ({ query, member, db }) => {
  requireFields(query, { name: '请输入发票抬头' })
  const { id, ...title } = { ...query, type: Number(query.type) === 2 ? (2 as const) : (1 as const) }
  if (id) update(ownRow(db.invoiceTitles, member, id, '发票抬头不存在'), title)
  else db.invoiceTitles.push({ ...title, id: nextId(db.invoiceTitles, 301), member_id: member.member_id })
})

handle(me.invoiceDel, ({ query, member, db }) => {
  const title = ownRow(db.invoiceTitles, member, query.id, '发票抬头不存在')
  db.invoiceTitles = db.invoiceTitles.filter((each) => each !== title)
})
