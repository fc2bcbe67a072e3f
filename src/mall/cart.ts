import { quietly } from '@/api/failure'
import { useMallLoginStore } from '@/store/mallLogin'
import { useMallViewStore } from '@/store/mallView'
import { mall } from './api'

/** Renews the number that stands at every cart icon. */
export function countCart() {
  const store = useMallViewStore()
  if (!useMallLoginStore().isLogin) {
    store.cartNum = 0
    return Promise.resolve()
  }
  return quietly(mall.cart.getCartCounts().then(({ result }) => (store.cartNum = result?.count || 0)))
}
