import { expect, test } from 'vitest'
import { firstFailure } from '@/composables/forms/useSubmit'
import type { ExtraField } from '@/mall/endpoints/orders'
import { checksOf, factsOfFields, withSaved } from './extraFields'

const field = (more: Partial<ExtraField>) =>
  ({ info: '字段', format: 'text', required: 1, tip: '请填写', value: '', ...more }) as ExtraField

test.each([
  [{ value: '  ' }, '请填写'],
  [{ value: '李工' }, undefined],
  [{ required: 0 }, undefined],
  [{ format: 'num', value: '0' }, '请填写'],
  [{ format: 'mail', required: 0, value: 'li@' }, '请填写正确的邮箱'],
  [{ format: 'id', value: '3701' }, '请填写正确的身份证号码'],
  [{ format: 'phone', required: 0, value: '1200' }, '请填写'],
  [{ format: 'radio', value: '0' }, undefined],
] as [Partial<ExtraField>, string | undefined][])('%o: %s', (more, notice) => {
  expect(firstFailure(checksOf([field(more)]))).toBe(notice)
})

test('saved values find their fields by name; what has no field any more is dropped, and a field without a name', () => {
  const fields = withSaved(
    [field({ info: '工种' }), field({ info: '性别', format: 'radio' }), field({ info: undefined })],
    [
      { info: '工种', value: '木工' },
      { info: '旧', value: '1' },
    ],
  )
  expect(fields.map(({ info, value }) => [info, value])).toEqual([
    ['工种', '木工'],
    ['性别', '0'],
  ])
})

test.each([
  [{ format: 'radio', singlearr: ['北门', '南门'], value: '1' }, '南门'],
  [{ format: 'radio', singlearr: ['北门'], value: '南门' }, '南门'],
  [{ format: 'num', singlearr: ['北门', '南门'], value: '1' }, '1'],
] as [Partial<ExtraField>, string][])('what was entered as %o reads %s', (more, value) => {
  expect(factsOfFields([field(more)])).toEqual([{ label: '字段', value }])
})
