import { expect, test } from 'vitest'
import { firstFailure } from '@/composables/forms/useSubmit'
import { checksOf, COMPANY, dataOf, newInvoice, PERSON, SPECIAL, withHeader, withType } from './invoiceForm'

const company = { ...newInvoice(COMPANY), name: '鲁班建设', duty_number: '91370100MA3C4B1X2K', drawer_phone: '0531-1', email: 'a@b.cn' }

test("a special invoice is a company's, and another header begins with an ordinary one", () => {
  const special = withType(newInvoice(PERSON), SPECIAL)
  expect([special.header_type, withHeader(special, COMPANY).type]).toEqual([COMPANY, 1])
})

test('a person has no tax number, though one was typed', () => {
  expect([dataOf(withHeader(company, PERSON)).duty_number, dataOf(company).duty_number]).toEqual(['', company.duty_number])
})

test.each([
  [{ ...newInvoice(), name: '王建国', drawer_phone: '1', email: 'a@b.cn' }, undefined],
  [newInvoice(), '请输入发票抬头（开具发票的姓名）'],
  [company, undefined],
  [{ ...company, duty_number: '91370100MA3C4B1X2' }, '请正确输入单位税号（纳税人识别号）'],
  [{ ...company, type: SPECIAL as 2 }, '请输入您的开户银行'],
])('%o: %s', (form, notice) => expect(firstFailure(checksOf(form))).toBe(notice))
