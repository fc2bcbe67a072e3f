import { expect, test } from 'vitest'
import type { SettledStore } from '@/api/types/settling'
import { nextStep } from './storeStep'

const signed = 'https://files.example/1.pdf'

test.each([
  ['under review', 0, 2, '', { note: '平台审核中' }],
  ['refused', 2, 2, signed, {}],
  ["a person's, approved", 1, 2, '', { action: 'sign' }],
  ["a person's, signed", 1, 2, signed, { action: 'upgrade' }],
  ["a company's, approved", 1, 1, '', { note: '企业版合同待签署' }],
  ["a company's, signed", 1, 1, signed, {}],
])('what follows for a store that is %s', (_, sign_service_state, types, esign_ok_pdf_file, step) => {
  expect(nextStep({ sign_service_state, types, esign_ok_pdf_file } as SettledStore)).toEqual(step)
})
