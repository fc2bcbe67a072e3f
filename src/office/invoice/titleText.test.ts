import { expect, test } from 'vitest'
import type { CustomerInvoice } from '@/api/types/office'
import { titleText } from './titleText'

const text = (fields: Partial<CustomerInvoice>) => titleText(fields as CustomerInvoice)

test('the copied title holds what is known, and of a person no company data', () => {
  expect(text({ title_type: 1, title_name: '岳峙建工' })).toBe('发票类型：企业\n发票抬头：岳峙建工')
  const rest = { title_code: '91370', title_bank_name: '建行', invoice_amount: '1200', phone: '138', email: 'a@b' }
  expect(text({ title_type: 1, title_name: '岳峙建工', ...rest })).toBe(
    '发票类型：企业\n发票抬头：岳峙建工\n税号：91370\n开户银行：建行\n发票金额：1200\n申请人联系方式：138',
  )
  expect(text({ title_type: 2, title_name: '周建国', ...rest, phone: '' })).toBe(
    '发票类型：个人/非企业\n发票抬头：周建国\n发票金额：1200\n申请人联系方式：a@b',
  )
})
