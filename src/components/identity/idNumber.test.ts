import { expect, test } from 'vitest'
import { idNumberIn, isIdNumber } from './idNumber'

test.each([
  ['37010219890614321x', '37010219890614321X'],
  ['3701 0219-8906', '370102198906'],
  ['37X0102', '370102'],
  ['3701021989061432101', '370102198906143210'],
])('of "%s" stands "%s"', (typed, stands) => expect(idNumberIn(typed)).toBe(stands))

test.each([
  ['37010219890614321X', true],
  ['370102890614321', true],
  ['3701021989061432', false],
])('%s is a whole number: %s', (text, whole) => expect(isIdNumber(text)).toBe(whole))
