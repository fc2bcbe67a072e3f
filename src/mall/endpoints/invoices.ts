import { addsUp } from '@/api/endpoint'
import type { Flag, Id } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { OrderGoods } from './orders'
import type { Price } from './goods'

/** Whom an invoice is made out to. */
export interface InvoiceHeader {
  id: number
  /** 1 an ordinary invoice, 2 a special one for VAT. */
  type: 1 | 2
  /** 1 a person, 2 a company. */
  header_type: 1 | 2
  name: string
  drawer_phone: string
  duty_number: string
  is_default: Flag
}

export interface InvoiceForm extends Omit<InvoiceHeader, 'id'> {
  /** 0 for a new one. */
  id: Id
  tell?: string
  email: string
  bank: string
  card_number: string
  address: string
}

export interface InvoiceRecord {
  id: number
  /** 1: it has been issued; -1: it came back, and can be asked for anew. */
  is_invoice: number
  type: 1 | 2
  header_type: 1 | 2
  order: { order_id: string; pay_price: Price; cartInfo: OrderGoods[] } | null
}

export const invoices = {
  getInvoiceList: get<object, { special_invoice: boolean; list: InvoiceHeader[] }>('user/invoice/list'),
  invoiceDetail: get<{ id: Id }, Omit<InvoiceForm, 'id'> | null>('user/invoice/detail'),
  invoiceSave: addsUp(post<InvoiceForm, { id: number }>('user/invoice/save'), '发票抬头添加', {
    at: () => ['pages_d/users/user_invoice_list/index', { from: 'invoice_form' }],
    found: { in: 'getInvoiceList' },
  }),
  delInvoice: post<{ id: Id }, Nothing>('user/invoice/delete'),

  getOrderInvoiceList: get<Paging, InvoiceRecord[]>('order/invoice/list'),
  postOrderInvoice: addsUp(post<{ order_id: string; invoice_id: Id }, Nothing>('order/invoice/apply'), '开票申请提交', { of: 'order_id' }),
}
