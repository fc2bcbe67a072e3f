import { expect, test } from 'vitest'
import { maskMiddle, maskPhone } from './masks'

test.each([
  ['13812345678', '138******78', '138****5678'],
  ['0531-8888', '0531-8888', '0531-8888'],
])('only whole phone numbers are masked: %s', (phone, most, middle) => {
  expect([maskPhone(phone), maskMiddle(phone)]).toEqual([most, middle])
})
