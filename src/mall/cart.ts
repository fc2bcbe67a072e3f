import { quietly } from '@/api/failure'
import { useAppStore } from '@/store/app'
import { useIndexDataStore } from '@/store/indexData'
import { mall } from './api'

/** Renews the number that stands at every cart icon. */
export function countCart() {
  const store = useIndexDataStore()
  if (!useAppStore().isLogin) {
    store.cartNum = 0
    return Promise.resolve()
  }
  return quietly(mall.cart.getCartCounts().then(({ result }) => (store.cartNum = result?.count || 0)))
}
