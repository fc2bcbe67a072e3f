import { holdsBack, pages } from '../../navigation/routes'
import type { BehalfOrder } from '../../mall/endpoints/behalf'

/** 0: somebody without an account. */
const customer = { uid: 0 }

const own = {
  'pages_d/behalf/user_list/index': {},
  'pages_d/behalf/goods_list/index': customer,
  'pages_d/behalf/record/index': {},
  'pages_d/behalf/order_confirm/index': { ...customer, goods: [] as BehalfOrder['goods'] },
  'pages_d/behalf/cashier/index': { ...customer, order_id: '' },
}

pages(own, { 'pages_d/behalf/goods_list/index': holdsBack, 'pages_d/behalf/order_confirm/index': holdsBack })

type Own = typeof own

declare module '../../navigation/routes' {
  interface Routes extends Own {}
}
