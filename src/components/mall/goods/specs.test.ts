import { expect, test } from 'vitest'
import { countIn, firstValues, isLeft, specOf } from './specs'

const spec = (unique: string, stock: number) => ({ unique, stock, image: '', price: '9.90' })
const helmet = {
  productAttr: [
    { attr_name: '颜色', attr_value: [{ attr: '黄色' }, { attr: '红色' }] },
    { attr_name: '款式', attr_value: [{ attr: '透气' }, { attr: '标准' }] },
  ],
  productValue: {
    '黄色,透气': spec('a', 0),
    '黄色,标准': spec('b', 0),
    '红色,透气': spec('c', 3),
    '红色,标准': spec('d', 0),
  },
}

test('begins with a spec that can be bought, and knows what is left', () => {
  expect(firstValues(helmet)).toEqual(['红色', '透气'])
  expect(specOf(helmet, ['红色', '透气'])?.unique).toBe('c')
  expect([isLeft(helmet, 0, '黄色'), isLeft(helmet, 0, '红色'), isLeft(helmet, 1, '标准')]).toEqual([false, true, false])
})

test('goods without attributes have one spec', () => {
  const plain = { productAttr: [], productValue: { '': spec('one', 5) } }
  expect(specOf(plain, firstValues(plain))?.unique).toBe('one')
})

test.each([
  [0, 1],
  ['1e3', 1],
  [9999, 8],
  ['', 1],
  ['abc', 1],
  ['2.9', 2],
  [-3, 1],
])('%o pieces are %i', (typed, count) => {
  expect(countIn(typed, 8)).toBe(count)
})
