import { addsUp } from '@/api/endpoint'
import type { Id } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { GoodsSpec, Price } from './goods'

/** Goods as they stand in a cart or an order, with the spec that was chosen. */
export interface BoughtGoods {
  image: string
  store_name: string
  /** What a piece costs in points, besides its price. */
  integral?: number
  attrInfo: (Pick<GoodsSpec, 'unique' | 'image' | 'price' | 'stock'> & { suk: string }) | null
}

export interface CartLine {
  id: number
  product_id: number
  cart_num: number
  /** What one piece costs the buyer. */
  truePrice: Price
  productInfo: BoughtGoods | null
  /** The store that sells it; 0 the mall itself. */
  store_id?: number
  shop_name?: string
}

export interface Cart {
  valid: CartLine[]
  /** Sold out or taken off the shelf. */
  invalid: CartLine[]
}

/** Goods for the cart. Those of an activity are named by the activity's id, presale goods by their own. */
export interface CartAddition {
  productId?: Id
  uniqueId?: string
  cartNum: number
  bargainId?: Id
  combinationId?: Id
  secKillId?: Id
  pointsId?: Id
  /** 1: for an order at once, not for the cart. */
  new?: 0 | 1
}

export const cart = {
  postCartAdd: addsUp(post<CartAddition, { cartId: Id }>('cart/goods/add'), '加入购物车', {
    of: 'productId',
    at: 'pages_c/order_addcart/order_addcart',
  }),
  /** The same for an order at once: they are bought with that order alone. */
  prepareGoods: post<CartAddition, { cartId: Id }>('cart/goods/add'),
  getCartCounts: get<object, { count: number }>('cart/goods/count'),
  getCartList: get<object, Cart>('cart/goods/list'),
  postCartNum: post<{ id: Id; cartNum: number }, Nothing>('cart/goods/number'),
  /** Adds to a line that has the spec already. */
  postCartSpec: post<{ id: Id; uniqueId: string; cartNum: number }, Nothing>('cart/goods/spec'),
  postCartDel: post<{ ids: number[] }, Nothing>('cart/goods/delete'),
}
