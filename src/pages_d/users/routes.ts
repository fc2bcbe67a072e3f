import { holdsBack, pages } from '../../navigation/routes'
import { orderKeys } from '../../mall/orderKeys'

const own = {
  'pages_d/users/privacy/index': { type: 'user' },
  'pages_d/users/user_invoice_order/index': { order_id: '' },
  'pages_d/users/user_invoice_list/index': {
    /** "invoice_form": the buyer comes from there. */
    from: '',
  },
  'pages_d/users/user_invoice_form/index': {
    ...orderKeys,
    /** "order_confirm" or "order_details": the order that waits for the header. */
    from: '',
    id: 0,
    order_id: '',
    header_type: 1,
    specialInvoice: true,
  },
  'pages_d/users/user_info/index': {},
  'pages_d/users/user_address_list/index': {
    ...orderKeys,
    /** The same as `new`. */
    news: 0,
  },
  'pages_d/users/user_address/index': {
    ...orderKeys,
    id: 0,
    /** The opener waits for the new address. */
    fromType: 0,
  },
  'pages_d/users/user_return_list/index': {
    /** Begins with what is under way. */
    isT: 0,
  },
  'pages_d/users/user_payment/index': {},
  'pages_d/users/user_card_list/index': {},
  'pages_d/users/user_card/index': { id: 0 },
  'pages_d/users/login/index': {},

  'pages_d/users/user_vip_areer/index': {},
  'pages_d/users/message_center/index': {},
  'pages_d/users/message_center/messageDetail': { id: 0 },
  'pages_d/users/user_member_code/index': {},
  'pages_d/users/visit_list/index': {},
  'pages_d/users/user_goods_collection/index': {
    /** 1 opens the videos. */
    active: 0,
  },

  'pages_d/users/promoter_rank/index': {},
  'pages_d/users/commission_rank/index': {},
  'pages_d/users/promoter-list/index': {},
  'pages_d/users/promoter-order/index': {},
  'pages_d/users/user_address/addClient': {},

  'pages_d/users/franchisees/index': { id: 0 },
  'pages_d/users/franchisees/record': {},
  'pages_d/users/franchisees/state': { id: 0, type: 0 },
  'pages_d/users/supplier/index': { id: 0 },
  'pages_d/users/supplier/record': {},
  'pages_d/users/supplier/state': { id: 0, type: 0 },
  'pages_d/users/agent/state': { id: 0 },
  'pages_d/users/distributor/index': {},
  'pages_d/users/distributor/apply': {},
}

pages(own, {
  'pages_d/users/user_invoice_form/index': holdsBack,
  'pages_d/users/user_address/index': holdsBack,
  'pages_d/users/franchisees/index': holdsBack,
  'pages_d/users/supplier/index': holdsBack,
  'pages_d/users/distributor/apply': holdsBack,
  'pages_d/users/user_info/index': holdsBack,
})

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
