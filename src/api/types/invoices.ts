import type { Id, Sum, UnixTime, WrittenTime } from './values'

interface InvoiceTitleFields {
  title_name: string
  title_code?: string
  title_reg_addr?: string
  title_company_phone?: string
  title_bank_name?: string
  title_bank_account?: string
}

export interface BidInvoice extends InvoiceTitleFields {
  id: number
  /** The application; sent back when it is changed. */
  invoice_id: number
  /** 0 none, 1 applied for, 2 and 3 issued. */
  status: 0 | 1 | 2 | 3
  /** 1 joint bidding, 2 joint building. */
  type: 1 | 2
  enterprise_name: string
  alias_name: string
  pro_name: string
  invoice_amount: Sum
  bid_date: WrittenTime
  create_time: UnixTime
  issued_time: UnixTime
  invoice_type: number
  title_id: number
  title_type: 1 | 2
  phone: string
  email: string
}

export interface InvoiceApplication extends InvoiceTitleFields {
  bid: Id
  invoice_id: Id
  invoice_type: number
  /** 1 enterprise, 2 personal. */
  title_type: 1 | 2
  phone: string
  email: string
}

export interface InvoiceTitle {
  /** Empty for a new one. */
  id: Id
  /** 1 enterprise, 2 personal. */
  type: 1 | 2
  name: string
  code: string
  reg_addr: string
  company_phone: string
  bank_name: string
  bank_account: string
}
