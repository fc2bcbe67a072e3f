import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { Paging } from '../values'
import type { Price } from './goods'
import type { OrderGoods } from './orders'

/** 1 money only, 2 goods sent back, 3 goods brought back, 4 the seller refunded. */
export type ApplyKind = 1 | 2 | 3 | 4

/** Goods of an order by their line, and how many of them. */
export type Pieces = { cart_id: number; cart_num: number }[]

type ReturnedGoods = Pieces[number] & Pick<OrderGoods, 'productInfo'> & { is_gift?: number }

export interface AfterSaleRow {
  id: number
  /** The after-sale's own number. */
  order_id: string
  store_order_sn: string
  apply_type: ApplyKind
  /** 0 applied, 1 refund asked, 2 return asked, 3 refused, 4 return agreed, 5 sent back, 6 refunded. */
  refund_type: number
  is_cancel: number
  refund_price: Price
  _status: { status_name: string; desc: string } | null
  cartInfo: ReturnedGoods[]
}

export interface AfterSaleDetail extends AfterSaleRow {
  refuse_reason: string
  /** Why, and more of it. */
  refund_reason: string
  refund_explain: string
  /** Where the goods go. */
  _status:
    | (NonNullable<AfterSaleRow['_status']> & {
        _type: number
        refund_name: string
        refund_phone: string
        refund_address: string
        latitude: string
        longitude: string
      })
    | null
  express_list: { name: string }[] | null
  refund_express: string
  refund_express_name: string
  refund_img: string[] | null
  refund_goods_img: string[] | null
  routine_contact_type: number
  delivery_id: string
  shipping_type: number
  product_type: number
  _add_time: WrittenTime
}

export interface RefundForm {
  refundCartInfo: ReturnedGoods[]
  /** Goods of the order for which an after-sale runs already. */
  refundNum: number
  refund_price: Price
  refund_total_num: number
  status: { _type: number }
  productType: number
  reasons: string[] | null
  kinds: ApplyKind[] | null
}

export interface RefundApplication {
  id: Id
  cartIds: Pieces
  apply_type: ApplyKind
  /** The reason. */
  text: string
  refund_reason_wap_explain: string
  /** Addresses of pictures, joined by commas. */
  refund_reason_wap_img: string
}

export interface ReturnShipment {
  id: number
  refund_express: string
  refund_express_name: string
  refund_explain: string
  refund_img: string
}

export const afterSale = {
  /** `type` "" all, 1 under way, 2 done. */
  getRefundOrderList: get<{ type?: Id; search?: string } & Paging, AfterSaleRow[]>('after_sale/list'),
  refundGoodsList: get<{ id: Id }, (ReturnedGoods & { surplus_num: number })[]>('after_sale/goods'),
  getRefundForm: post<{ id: Id; cartIds: Pieces }, RefundForm | null>('after_sale/form'),
  postRefund: addsUp(post<RefundApplication, { order_id: string }>('after_sale/apply'), '退款申请提交', {
    at: 'pages_d/users/user_return_list/index',
  }),
  getRefundOrderDetail: get<{ order_id: string }, AfterSaleDetail | null>('after_sale/detail'),
  refundExpress: addsUp(post<ReturnShipment, Nothing>('after_sale/send_back'), '退货寄回', { at: 'pages_d/users/user_return_list/index' }),
  cancelRefundOrder: post<{ order_id: string }, Nothing>('after_sale/cancel'),
  refundOrderDel: post<{ order_id: string }, Nothing>('after_sale/delete'),
  orderRefundAgain: addsUp(post<{ id: Id }, Nothing>('after_sale/again'), '退款申请提交'),
}
