import type { CustomerInvoice } from '@/api/types/office'

export const isOfCompany = ({ title_type }: Pick<CustomerInvoice, 'title_type'>) => title_type === 1

type Line = [label: string, value: string | undefined]

/** What the company needs to write an invoice, as a text to paste elsewhere. */
export function titleText(invoice: CustomerInvoice) {
  const companyLines: Line[] = [
    ['税号', invoice.title_code],
    ['开户银行', invoice.title_bank_name],
    ['银行账号', invoice.title_bank_account],
    ['企业地址', invoice.title_reg_addr],
    ['企业电话', invoice.title_company_phone],
  ]
  const lines: Line[] = [
    ['发票类型', isOfCompany(invoice) ? '企业' : '个人/非企业'],
    ['发票抬头', invoice.title_name],
    ...(isOfCompany(invoice) ? companyLines : []),
    ['发票金额', invoice.invoice_amount],
    ['申请人联系方式', invoice.phone || invoice.email],
  ]
  return lines
    .filter(([, value]) => value)
    .map(([label, value]) => `${label}：${value}`)
    .join('\n')
}
