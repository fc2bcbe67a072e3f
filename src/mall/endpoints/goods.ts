import type { Id, Sum } from '@/api/types/values'
import { openGet, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'

/** Yuan; servers write them as numbers and as texts. */
export type Price = number | Sum

export interface GoodsLabel {
  label_name: string
  color?: string
  bg_color?: string
  border_color?: string
  icon?: string
}

/** The activity that goods are sold in: 1 seckill, 2 bargain, 3 group buy. */
export interface GoodsActivity {
  type: number
  /** Of the activity, not of the goods. */
  id: number
  /** The time slot of a seckill. */
  time?: number
}

/** One goods item as lists have it. */
export interface Goods {
  id: number
  image: string
  /** A frame that an activity lays over the picture. */
  activity_frame?: { image: string } | null
  /** 0: sold out. */
  stock: number
  brand_name?: string
  store_name: string
  store_label?: GoodsLabel[]
  price: Price
  /** For members of the mall; 0 for none. */
  vip_price?: Price
  /** The price before an activity. */
  ot_price?: Price
  sales: number
  unit_name: string
  is_presale_product?: boolean
  activity?: GoodsActivity | null
  /** 0 goods, 1 codes, 4 a card, 5 a card of benefits, 6 a service. */
  product_type?: number
}

/** One kind of the goods that can be bought. */
export interface GoodsSpec {
  unique: string
  image: string
  price: Price
  vip_price?: Price
  stock: number
}

/** How goods reach the buyer: "1" the mall delivers, "2" picked up at a store, "3" a store delivers. */
export type DeliveryMode = '1' | '2' | '3'

export interface Promotion {
  id: number
  /** 4 gives something with the goods. */
  promotions_type: number
  desc: string
  giveProducts?: { id: number; store_name: string; image: string }[]
  giveCoupon?: { id: number; coupon_title: string }[]
  give_integral?: number
}

export interface GoodsDetail extends Goods {
  slider_image: string[]
  /** With mark-up. */
  description: string
  /** 0: not among the viewer's collections. */
  collect_id: number
  /** What a piece costs in points, where they are exchanged. */
  integral?: number
  store_id: number
  product_type: number
  reservation_type?: number
  deliveryType: DeliveryMode[]
  productAttr: { attr_name: string; attr_value: { attr: string }[] }[]
  /** By the texts of the chosen values, joined by commas; "" when the goods have no specs. */
  productValue: Record<string, GoodsSpec>
  specs: { name: string; value: string }[]
  ensure: { image: string; name: string; desc: string }[]
  discount: Promotion[]
}

export interface Category {
  id: number
  pid: number
  cate_name: string
  pic: string
  children?: Category[]
}

export interface GoodsFilters {
  promotionList: { id: number; desc: string }[]
  brandList: { id: number; brand_name: string }[]
  labelList: { id: number; label_name: string }[]
}

/** What goods are searched by; lists of ids are joined by commas. */
export interface GoodsQuery {
  keyword?: string
  cate_id?: Id
  store_id?: Id
  brand_id?: string
  store_label_id?: string
  promotions_type?: Id
  promotions_id?: Id
  sort?: '' | 'sales' | 'price' | '-price'
}

export interface Coupon {
  id: number
  coupon_title: string
  coupon_type?: number
  coupon_price: Price
  /** 0: for any sum. */
  use_min_price: Price
  /** For 0 all goods, 1 a category, 2 certain goods, 3 a brand. */
  type: number
  /** The viewer has it already. */
  is_use?: boolean
}

export interface NewcomerGifts {
  couponList: Coupon[]
  productList: Pick<Goods, 'id' | 'image' | 'price' | 'store_name'>[]
  newcomer_integral: number
  totalPrice: Price
}

export const goods = {
  getProductHot: openGet<Paging, Goods[]>('product/recommended'),
  getProducts: openGet<GoodsQuery & Paging, Goods[]>('product/search'),
  getProductFilters: openGet<{ cate_id?: Id }, GoodsFilters>('product/filters'),
  getProductCategory: openGet<{ store_id?: Id }, Category[]>('product/category'),
  getProductDetail: openGet<{ id: Id }, GoodsDetail | null>('product/detail'),
  /** 1 by sales, 2 by reviews, 3 by collections. */
  rankListApi: openGet<{ type: Id; selectId?: Id } & Paging, (Goods & { star?: number })[]>('product/ranking'),
  getHotWords: openGet<object, { val: string }[]>('product/hot_words'),

  /** With `product_id` those that the goods take. */
  getCouponList: openGet<{ product_id?: Id } & Paging, Coupon[]>('coupon/list'),
  setCouponReceive: post<{ id: Id }, Nothing>('coupon/take'),
  getNewcomerGifts: openGet<object, NewcomerGifts | null>('coupon/newcomer'),
}
