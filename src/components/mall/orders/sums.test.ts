import { expect, test } from 'vitest'
import { sumsOf } from './sums'

const text = (...given: Parameters<typeof sumsOf>) => sumsOf(...given).map(({ label, value }) => `${label} ${value}`)

test('tells how the price comes about, and leaves out what plays no part', () => {
  expect(text({ total_price: '90.10', vip_true_price: 3.5, pay_postage: 0, coupon_price: '0.00', pay_price: '90.10' })).toEqual([
    '商品总价 ¥93.60',
    '会员商品优惠 -¥3.50',
  ])
  expect(
    text({
      total_price: 1200,
      pay_postage: 8,
      coupon_id: 3,
      coupon_price: 10,
      use_integral: 200,
      deduction_price: 2,
      promotions_detail: [
        { title: '满减', promotions_price: 100 },
        { title: '折扣', promotions_price: 0 },
      ],
    }),
  ).toEqual(['商品总价 ¥1,200.00', '配送运费 ¥8.00', '优惠券抵扣 -¥10.00', '积分抵扣 -¥2.00', '满减 -¥100.00'])
})

test('an after-sale counts what was paid for the goods', () => {
  expect(text({ total_price: 90, vip_true_price: 3.5 }, { isAfterSale: true })[0]).toBe('商品总价 ¥90.00')
})
