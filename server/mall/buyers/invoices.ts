import { invoices } from '../../../src/mall/endpoints/invoices'
import type { Db } from '../../core/db'
import { requireFields } from '../../core/fields'
import { done, fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { asOrderGoods } from '../orders/answers'
import { orderByNumber, ordersNow } from '../orders/life'
import { invoiceFor } from '../orders/placing'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { rowsOf } from '../paging'

const ownHeaders = (db: Db, { member_id }: Member) => db.invoiceHeaders.filter(({ uid }) => uid === member_id)

const ownHeader = (db: Db, member: Member, id: unknown) =>
  ownHeaders(db, member).find((header) => header.id === Number(id)) ?? fail(400, '发票抬头不存在')

handleMall(invoices.getInvoiceList, ({ member, db }) => ({
  special_invoice: true,
  list: ownHeaders(db, member).map(({ id, type, header_type, name, drawer_phone, duty_number, is_default }) => ({
    id,
    type,
    header_type,
    name,
    drawer_phone,
    duty_number,
    is_default,
  })),
}))

handleMall(invoices.invoiceDetail, ({ query, member, db }) => {
  const { id: _id, uid: _uid, ...header } = ownHeader(db, member, query.id)
  return header
})

handleMall(invoices.invoiceSave, ({ query, member, db }) => {
  const { id, ...form } = query
  requireFields(form, { name: '请输入发票抬头名称', drawer_phone: '请输入电话号码' })
  if (Number(form.header_type) === 2) requireFields(form, { duty_number: '请输入税号' })
  if (Number(form.type) === 2) requireFields(form, { bank: '请输入开户银行', card_number: '请输入银行账号', address: '请输入企业地址' })
  const isDefault = Number(form.is_default) === 1
  if (isDefault) for (const header of ownHeaders(db, member)) header.is_default = 0
  const fields = { ...form, is_default: isDefault ? (1 as const) : (0 as const) }
  if (Number(id)) return { id: Object.assign(ownHeader(db, member, id), fields).id }
  const header = { ...fields, id: nextId(db.invoiceHeaders, 501), uid: member.member_id }
  db.invoiceHeaders.push(header)
  return { id: header.id }
})

handleMall(invoices.delInvoice, ({ query, member, db }) => {
  db.invoiceHeaders.splice(db.invoiceHeaders.indexOf(ownHeader(db, member, query.id)), 1)
  return done(null, '删除成功')
})

handleMall(invoices.getOrderInvoiceList, ({ query, member, db }) => {
  const asked = ordersNow(db).filter(({ uid, paid, invoice }) => uid === member.member_id && paid && invoice)
  return rowsOf(asked, query).map(({ id, is_invoice, invoice, order_id, pay_price, goods }) => ({
    id,
    is_invoice,
    type: invoice!.type,
    header_type: invoice!.header_type,
    order: { order_id, pay_price: moneyText(pay_price), cartInfo: goods.map((line) => asOrderGoods(line)) },
  }))
})

handleMall(invoices.postOrderInvoice, ({ query, member, db }) => {
  const order = orderByNumber(db, query.order_id)
  if (order?.uid !== member.member_id) fail(400, '订单不存在')
  if (!order.paid || order.status < 0) fail(400, '订单不能开票')
  if (order.invoice && order.is_invoice !== -1) fail(400, '该订单已申请发票')
  order.invoice = invoiceFor(db, member.member_id, query.invoice_id) ?? fail(400, '请选择发票抬头')
  order.is_invoice = 0
  return done(null, '申请成功')
})
