import type { BidInvoice, InvoiceTitle } from '@/api/types/invoices'

export const ENTERPRISE = 1
export const PERSONAL = 2

export const titleTypes = [
  { value: ENTERPRISE, text: '企业' },
  { value: PERSONAL, text: '个人/非企业单位' },
] as const

export const typeName = (type: number) => (type === ENTERPRISE ? '企业' : '个人/非企业单位')

export const newTitle = (): InvoiceTitle => ({
  id: '',
  type: ENTERPRISE,
  name: '',
  code: '',
  reg_addr: '',
  company_phone: '',
  bank_name: '',
  bank_account: '',
})

/** A title as the editor changes it: servers leave out what a person's title lacks. */
export const editable = (title: InvoiceTitle): InvoiceTitle => ({
  id: title.id,
  type: title.type === PERSONAL ? PERSONAL : ENTERPRISE,
  name: title.name ?? '',
  code: title.code ?? '',
  reg_addr: title.reg_addr ?? '',
  company_phone: title.company_phone ?? '',
  bank_name: title.bank_name ?? '',
  bank_account: title.bank_account ?? '',
})

/** A title as an application writes it. */
export const titleFields = (title: Partial<InvoiceTitle> = {}) => ({
  title_name: title.name ?? '',
  title_code: title.code ?? '',
  title_reg_addr: title.reg_addr ?? '',
  title_company_phone: title.company_phone ?? '',
  title_bank_name: title.bank_name ?? '',
  title_bank_account: title.bank_account ?? '',
})

/** What the member fills in to get an invoice. */
export type InvoiceForm = ReturnType<typeof titleFields> & { title_type: 1 | 2; phone: string; email: string }

export const formOf = (invoice?: BidInvoice): InvoiceForm => ({
  title_type: invoice?.title_type === PERSONAL ? PERSONAL : ENTERPRISE,
  title_name: invoice?.title_name ?? '',
  title_code: invoice?.title_code ?? '',
  title_reg_addr: invoice?.title_reg_addr ?? '',
  title_company_phone: invoice?.title_company_phone ?? '',
  title_bank_name: invoice?.title_bank_name ?? '',
  title_bank_account: invoice?.title_bank_account ?? '',
  phone: invoice?.phone ?? '',
  email: invoice?.email ?? '',
})

/** A person's invoice carries nothing of a company, whatever was filled in before. */
export function applicationOf({ id, invoice_id, invoice_type }: BidInvoice, form: InvoiceForm) {
  const { title_type, title_name, phone } = form
  const application = { bid: id, invoice_id, invoice_type: invoice_type || 1 }
  const email = form.email.trim()
  return title_type === PERSONAL ? { ...application, title_type, title_name, phone, email } : { ...application, ...form, email }
}
