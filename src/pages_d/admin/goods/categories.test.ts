import { expect, test } from 'vitest'
import type { SoldCategory } from '@/mall/endpoints/soldGoods'
import { toggled } from './categories'

const category = (id: number, ...children: SoldCategory[]): SoldCategory => ({ id, cate_name: String(id), children })
const tree = [category(1, category(11, category(111), category(112)), category(12)), category(2)]

test.each([
  ['with all above it', [2], 111, [2, 1, 11, 111]],
  ['without those below it', [], 11, [1, 11]],
  ['off, with those above it that have nothing left', [2, 1, 11, 111], 111, [2]],
  ['off, and leaves those above it that have more', [1, 11, 111, 12], 111, [1, 12]],
  ['off, with all below it', [1, 11, 111, 112, 12], 11, [1, 12]],
])('ticks %s', (_, ticked, id, after) => expect(toggled(tree, ticked, id)).toEqual(after))
