import { expect, test } from 'vitest'
import { portraitOf } from './portrait'

const values = (nature: object | null, filings: string[] = []) => portraitOf({ nature, filings } as never).map(({ value }) => value)

test.each([
  [
    'all',
    { max_amount: 12_345_678, area: '山东省济南市', recent: { min: 25_000, max: 125_000 } },
    ['1,234.6万元', '山东省济南市', '2.5万 - 12.5万'],
  ],
  [
    'large sums',
    { max_amount: 7_300_000_000, area: '山东省济南市', recent: { min: 1_500_000, max: 4_400_000_000 } },
    ['73亿元', '山东省济南市', '150.0万 - 44亿'],
  ],
  ['without sums', { max_amount: 0, area: '', recent: { min: 25_000, max: 0 } }, ['0万元', '河北省', '2.5万 - 0元']],
  ['nothing recent', { max_amount: 10_000, area: '', recent: null }, ['1.0万元', '河北省', '0元 - 0元']],
  ['none', null, []],
])('the portrait: %s', (_, nature, shown) => {
  expect(values(nature, ['河北省'])).toEqual(shown)
})
