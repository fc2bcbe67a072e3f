import { orderKeys } from '../../mall/orderKeys'
import { holdsBack, pages } from '../../utils/routes'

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
}

pages(own, {
  'pages_d/users/user_invoice_form/index': holdsBack,
  'pages_d/users/user_address/index': holdsBack,
})

type Own = typeof own

declare module '../../utils/routes' {
  interface Routes extends Own {}
}
