import { endpoints } from '../../src/api/endpoints/all'
import { ofCompany } from '../cooperation/companyData'
import { unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { update } from '../core/rows'
import { tellCustomer } from '../members/noticeData'
import type { Invoice } from '../orders/paperData'
import { officeCompany } from './access'

const { office } = endpoints

const bidOf = (db: Db, invoice: Invoice) => db.bids.find(({ id }) => id === invoice.bid)!

handle(office.invoiced, ({ query, member, db }) => {
  const bids = ofCompany(db.bids, officeCompany(db, member, query.eid).id).map(({ id }) => id)
  const asked = db.invoices
    .filter(({ bid, status }) => bids.includes(bid) && status === Number(query.status))
    .sort((one, other) => other.create_time - one.create_time)
  return pageOf(
    asked.map((invoice) => {
      const { pro_name, price } = bidOf(db, invoice)
      return {
        title_code: '',
        title_bank_name: '',
        title_bank_account: '',
        title_reg_addr: '',
        title_company_phone: '',
        ...invoice,
        pro_name,
        invoice_amount: String(price),
      }
    }),
    query,
  )
})

handle(office.change_invoice_status, ({ query, member, db }) => {
  const invoice = db.invoices.find(({ id }) => id === Number(query.id)) ?? fail(100, '发票申请不存在')
  const bid = bidOf(db, invoice)
  officeCompany(db, member, bid.eid)
  if (invoice.status !== 1) fail(100, '发票已开具')
  update(invoice, { status: 2, issued_time: unixNow() })
  tellCustomer(db, bid, '发票已开具', `${bid.pro_name}的服务费发票已开具。`)
  return null
})
