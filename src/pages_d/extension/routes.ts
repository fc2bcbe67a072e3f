import { holdsBack, pages } from '../../navigation/routes'

const own = {
  'pages_d/extension/invite_friend/index': { type: '' },
  'pages_d/extension/customer_list/chat': {
    /** What the talk is about: an order's number, or with `isReturen` that of an after-sale. */
    orderId: '',
    isReturen: '',
    /** The number of the order that the after-sale is about. */
    store_order_sn: '',
  },
  'pages_d/extension/customer_list/feedback': {},
  'pages_d/extension/news_list/index': {},
  'pages_d/extension/news_details/index': { id: 0 },
}

pages(own, { 'pages_d/extension/customer_list/feedback': holdsBack })

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
