import { pages } from '../navigation/routes'

const own = {
  'pages_c/index_c/index_c': {
    /** Names the tab to open; see `tabOf`. */
    pageTo: '',
  },
  'pages_c/index/index': {},
  'pages_c/goods_details/index': { id: 0 },
  'pages_c/store_list/index': {},
  'pages_c/user/index': {},
  'pages_c/goods_cate/goods_cate': {},
  'pages_c/order_addcart/order_addcart': {},
}

pages(own)

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
