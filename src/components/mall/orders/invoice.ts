import { mall } from '@/mall/api'
import type { InvoiceHeader } from '@/mall/endpoints/invoices'
import type { OrderKeys } from '@/mall/endpoints/orders'
import { openSheet, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import InvoiceSheet from './InvoiceSheet.vue'

declare module '@/composables/records/useChanges' {
  interface Topics {
    invoiceHeaders: true
  }
}

export const ORDINARY = 1
const PERSON = 1

type Kind = Pick<InvoiceHeader, 'type' | 'header_type'>

/** "企业普通发票" */
export const invoiceName = ({ type, header_type }: Kind) =>
  `${header_type === PERSON ? '个人' : '企业'}${type === ORDINARY ? '普通' : '专用'}发票`

/** "普通发票抬头-企业" */
export const headingOf = ({ type, header_type }: Kind) =>
  `${type === ORDINARY ? '普通' : '专用'}发票抬头-${header_type === PERSON ? '个人' : '企业'}`

/** What the header is known by: a person's phone, a company's tax number. */
export const markOf = ({ header_type, drawer_phone, duty_number }: InvoiceHeader) => (header_type === PERSON ? drawer_phone : duty_number)

interface Options {
  chosen?: number
  /** Of an order that is still to be placed, or the number of one that is. */
  keys?: OrderKeys & Record<string, unknown>
  orderId?: string
}

/** Lets the buyer choose whom the invoice is for, or to go without ("none"); gives nothing when they close the sheet. */
export const chooseInvoice = (options: Options) => openSheet<InvoiceHeader | 'none'>(InvoiceSheet, options)

/** Asks for the invoice of an order, made out to `id` or to whom the buyer chooses; resolves to whether they did. */
export async function askForInvoice(order_id: string, id?: number) {
  const header = id ? { id } : await chooseInvoice({ orderId: order_id })
  if (!header || header === 'none') return false
  await withLoading('提交中', () => mall.invoices.postOrderInvoice({ order_id, invoice_id: header.id }))
  toast('开票申请已提交')
  return true
}
