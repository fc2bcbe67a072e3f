import type { Check } from '@/composables/forms/useSubmit'
import type { InvoiceForm } from '@/mall/endpoints/invoices'
import { isEmail } from '@/utils/isEmail'

export const PERSON = 1
export const COMPANY = 2
const ORDINARY = 1
export const SPECIAL = 2

/** Eighteen characters; I, O, S, V and Z stand for nothing in it. */
const taxNumber = /[0-9A-HJ-NPQRTUWXY]{2}\d{6}[0-9A-HJ-NPQRTUWXY]{10}/

export const newInvoice = (header_type: 1 | 2 = PERSON): InvoiceForm => ({
  id: 0,
  header_type,
  type: ORDINARY,
  name: '',
  drawer_phone: '',
  duty_number: '',
  email: '',
  bank: '',
  card_number: '',
  address: '',
  is_default: 0,
})

/** A special invoice is a company's; another kind of header begins with an ordinary one. */
export const withType = (form: InvoiceForm, type: 1 | 2): InvoiceForm => ({
  ...form,
  type,
  header_type: type === SPECIAL ? COMPANY : form.header_type,
})
export const withHeader = (form: InvoiceForm, header_type: 1 | 2): InvoiceForm => ({ ...form, header_type, type: ORDINARY })

/** A person has no company's data, whatever was typed before. */
export const dataOf = (form: InvoiceForm): InvoiceForm => ({
  ...form,
  email: form.email.trim(),
  ...(form.header_type === PERSON && { duty_number: '', bank: '', card_number: '', address: '' }),
})

export function checksOf({ header_type, type, name, duty_number, drawer_phone, email, bank, card_number, address }: InvoiceForm): Check[] {
  const mail: Check[] = [
    [!email.trim(), '请输入您的电子邮箱'],
    [!isEmail(email.trim()), '请正确输入您的电子邮箱'],
  ]
  if (header_type === PERSON) {
    return [[!name.trim(), '请输入发票抬头（开具发票的姓名）'], [!drawer_phone.trim(), '请输入您的联系电话（手机号）'], ...mail]
  }
  const isSpecial = type === SPECIAL
  return [
    [!name.trim(), '请输入发票抬头（开具发票的企业名称）'],
    [!duty_number.trim(), '请输入单位税号（纳税人识别号）'],
    [!taxNumber.test(duty_number), '请正确输入单位税号（纳税人识别号）'],
    [!drawer_phone.trim(), isSpecial ? '请输入联系电话（手机号）' : '请输入企业电话（手机号）'],
    ...mail,
    [isSpecial && !bank.trim(), '请输入您的开户银行'],
    [isSpecial && !card_number.trim(), '请输入您的银行账号'],
    [isSpecial && !address.trim(), '请输入您所在的企业地址'],
  ]
}
