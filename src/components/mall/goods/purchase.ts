import { needResult } from '@/api/answers'
import { mall } from '@/mall/api'
import { countCart } from '@/mall/cart'
import type { CartAddition } from '@/mall/endpoints/cart'
import { openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { specIn, type Choice } from './choice'

/** Names the activity in which goods are bought; it takes the place of the goods' own id. */
export type OfActivity = Pick<CartAddition, 'bargainId' | 'combinationId' | 'secKillId' | 'pointsId'> & { pinkId?: number }

const additionOf = (choice: Choice, { pinkId: _, ...activity }: OfActivity = {}): CartAddition => ({
  productId: choice.goods.id,
  uniqueId: specIn(choice)?.unique,
  cartNum: choice.count,
  ...activity,
})

export async function addToCart(choice: Choice) {
  await mall.cart.postCartAdd(additionOf(choice))
  toast('已加入购物车')
  countCart()
}

/** Leads on to the confirmation of an order for these goods alone. */
export async function orderAtOnce(choice: Choice, activity?: OfActivity) {
  const { goods, delivery, shop, address } = choice
  const { cartId } = needResult(await mall.cart.prepareGoods({ ...additionOf(choice, activity), new: 1 }))
  return () =>
    openPage('pages_d/goods/order_confirm/index', {
      new: 1,
      cartId,
      delivery_type: delivery,
      ...(delivery === '1' ? { addressId: address?.id } : { store_id: shop?.id, store_name: shop?.name }),
      product_id: goods.id,
      productType: goods.product_type,
      pinkId: activity?.pinkId,
    })
}
