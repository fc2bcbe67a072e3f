import { expect, test } from 'vitest'
import { conditionOf, kindOf, worthOf } from '../goods/coupons'
import { heightOf, placeOf } from './cube'

test('coupons say what they are worth, and for what', () => {
  expect([
    worthOf({ coupon_type: 2, coupon_price: 85 }),
    worthOf({ coupon_type: 1, coupon_price: '10.00' }),
    worthOf({ coupon_type: 3, coupon_price: 5 }),
  ]).toEqual(['8.5折', '¥10.00', ''])
  expect([conditionOf({ use_min_price: 0 }), conditionOf({ use_min_price: 50 }), kindOf({ type: 0 }), kindOf({ type: 3 })]).toEqual([
    '无门槛券',
    '满50可用',
    '通用券',
    '品牌券',
  ])
})

test('a picture laid out freely keeps its place on any width', () => {
  const boxes = [
    { startX: 0, startY: 0, w: 375, h: 100 },
    { startX: 0, startY: 100, w: 187.5, h: 100 },
  ]
  expect(heightOf(boxes)).toBe(200)
  expect(placeOf(boxes[1]!, 200)).toEqual({ left: '0%', top: '50%', width: '50%', height: '50%' })
})
