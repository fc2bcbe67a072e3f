import { expect, test } from 'vitest'
import { tabOf } from './tabs'

test.each([
  ['', 'cIndex'],
  ['user', 'user'],
  ['pages_c/order_addcart/order_addcart', 'order_addcart'],
  ['pages_c/goods_cate/goods_cate', 'goods_cate'],
  ['pages_c/user/index', 'cIndex'],
])('"%s" opens %s', (pageTo, tab) => expect(tabOf(pageTo)).toBe(tab))
