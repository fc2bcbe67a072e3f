import { expect, test, vi } from 'vitest'
import { ApiFailure } from '@/api/failure'
import type { OrderKeys, OrderPreview } from '@/mall/endpoints/orders'
import { seen } from '@/testing/uni'
import { useNewOrder } from './useNewOrder'

test('names the goods that have sold out since', async () => {
  const left = { 安全帽: 9, 手套: 9, 雨靴: 9 }
  const cartInfo = () =>
    Object.entries(left).map(([store_name, stock]) => ({ cart_num: 5, productInfo: { store_name, attrInfo: { stock } } }))
  const order = useNewOrder<OrderKeys>(
    { cartId: 1 },
    {
      preview: async () => ({ code: 200, message: '', result: { cartInfo: cartInfo() } as unknown as OrderPreview }),
      place() {
        Object.assign(left, { 手套: 4, 雨靴: 0 })
        throw new ApiFailure(400, '库存不足', null, false)
      },
      placed: () => {},
      list: 'pages_d/goods/order_list/index',
      notice: '',
    },
  )
  await order.begin({ cartId: 1, delivery_type: 2, store_id: 3 })
  await order.place()
  await vi.waitFor(() => expect(seen.toasts).toEqual(['库存不足', '手套仅剩4件，雨靴已售罄']))
})

test('a price that did not come is asked for again by the tap that needs it', async () => {
  let isBusy = false
  const place = vi.fn(async () => ({ code: 200, message: '', result: { order_id: 'wx1' } }))
  const order = useNewOrder<OrderKeys>(
    { cartId: 1 },
    {
      async preview() {
        if (isBusy) throw new ApiFailure(400, '系统繁忙', null, false)
        return { code: 200, message: '', result: { cartInfo: [], pay_price: '9.00' } as unknown as OrderPreview }
      },
      place,
      placed: () => {},
      list: 'pages_d/goods/order_list/index',
      notice: '',
    },
  )
  await order.begin({ cartId: 1, delivery_type: 2, store_id: 3 })
  isBusy = true
  await order.change({ couponId: 5 })
  isBusy = false
  await order.place()
  expect([seen.toasts, place.mock.calls.length]).toEqual([['系统繁忙', '价格还没有算好，请稍候'], 0])
  await order.place()
  expect(place).toHaveBeenCalledOnce()
})
