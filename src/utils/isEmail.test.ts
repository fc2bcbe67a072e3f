import { expect, test } from 'vitest'
import { isEmail } from './isEmail'

test.each([
  ['Li.Wei@Example.com', true],
  ['"li wei"@example.cn', true],
  ['li@[10.0.0.1]', true],
  ['li..wei@example.com', false],
  ['li@example', false],
  ['@example.com', false],
])('%s is an address: %s', (text, is) => expect(isEmail(text)).toBe(is))
