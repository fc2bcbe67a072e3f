import { expect, test } from 'vitest'
import { amountsOf, placesFor, placesOf, salaryOf } from './salary'

test.each([
  [1, [4, 4], 1, '500-600元/日'],
  [2, [18, 18], 2, '20000-21000元/月'],
  [3, [58, 58], 5, '590-600元/立方'],
  [4, [4, 4], 1, '-元/日'],
])('method %i at %o reads %s', (method, places, unit, text) => {
  const { start_salary, end_salary, unitTxt } = salaryOf(method, places, unit)
  expect(`${start_salary}-${end_salary}${unitTxt}`).toBe(text)
})

test('every stored range opens where it was chosen', () => {
  for (const method of [1, 2, 3]) {
    const last = amountsOf(method)[0]!.length - 1
    for (const places of [
      [0, 0],
      [2, 7],
      [last, last],
    ]) {
      expect(placesOf(salaryOf(method, places, method))).toEqual(places)
    }
  }
  expect(placesOf({ method: 4, start_salary: '', end_salary: '' })).toEqual([4, 4])
})

test.each([
  ['keeps its places', [5, 6], [5, 6]],
  ['ends where the shorter wheel ends', [15, 18], [9, 9]],
  ['starts afresh from unset places', [0, 0], [4, 4]],
])('a change to daily pay %s', (_, from, to) => {
  expect(placesFor(1, from)).toEqual(to)
})
