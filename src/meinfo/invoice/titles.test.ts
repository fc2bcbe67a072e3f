import { expect, test } from 'vitest'
import type { BidInvoice } from '@/api/types/invoices'
import { applicationOf, formOf, PERSONAL } from './titles'

const invoice = { id: 7, invoice_id: 3, invoice_type: 0, title_name: '张三', title_code: '91370102MA3', phone: '13800000003' } as BidInvoice

test("a person's invoice carries nothing of a company", () => {
  const form = formOf(invoice)
  expect(applicationOf(invoice, form)).toMatchObject({
    bid: 7,
    invoice_id: 3,
    invoice_type: 1,
    title_code: '91370102MA3',
    title_bank_name: '',
  })
  expect(applicationOf(invoice, { ...form, title_type: PERSONAL })).toEqual({
    bid: 7,
    invoice_id: 3,
    invoice_type: 1,
    title_type: 2,
    title_name: '张三',
    phone: '13800000003',
    email: '',
  })
})
