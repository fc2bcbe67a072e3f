import { expect, test } from 'vitest'
import { storeToShow, type MyStore } from './myStores'

const stores = [31, 32, 33].map((id): MyStore => ({ id, name: `${id}`, role: 'salesman' }))

test.each([
  ['the one chosen last', 32, 33, 32],
  ['the page’s own when the last one has been left', 99, 33, 33],
  ['the page’s own when none was chosen yet', undefined, 33, 33],
  ['the first when neither is known', 99, 0, 31],
])('a page shows %s', (_, kept, opened, shown) => {
  expect(storeToShow(stores, kept, opened)?.id).toBe(shown)
})
