import { onShow } from '@dcloudio/uni-app'
import { isRefusal, takeFailure } from '@/api/failure'
import { mall } from '@/mall/api'
import type { Route } from '@/navigation/routes'
import { useMallLoginStore } from '@/store/mallLogin'
import { readStaff } from './staff'

const { adminWork: admin, storeWork: store } = mall

const pair = <Of>(ofAdmin: Of, ofStore: NoInfer<Of>) => ({ ofAdmin, ofStore })

/** What the mall's administrator and the staff of a store both do, and how each of them does it. */
const table = {
  workbench: pair<Route>('pages_d/admin/work/index', 'pages_d/admin/work/store'),
  figuresPage: pair<Route>('pages_d/admin/order/index', 'pages_d/admin/order/store'),
  /** As whom they look up what buyers show at the counter. */
  auth: pair<number>(1, 4),

  erpConfig: pair(admin.erpConfig, store.storeErpConfig),

  orders: pair(admin.getAdminOrderList, store.getStoreOrderList),
  order: pair(admin.getAdminOrderDetail, store.getStoreOrderDetail),
  reprice: pair(admin.setAdminOrderPrice, store.setStoreOrderPrice),
  remark: pair(admin.setAdminOrderRemark, store.setStoreOrderRemark),
  confirmOfflinePay: pair(admin.setOfflinePay, store.setStoreOfflinePay),
  remindSupplier: pair(admin.setOrderRemind, store.setStoreOrderRemind),
  shipping: pair(admin.getAdminDelivery, store.getStoreDelivery),
  ship: pair(admin.setAdminDelivery, store.setStoreDelivery),

  afterSales: pair(admin.getAdminRefundList, store.getStoreRefundList),
  afterSale: pair(admin.getAdminRefundDetail, store.getStoreRefundDetail),
  remarkAfterSale: pair(admin.setAdminRefundRemark, store.setStoreRefundRemark),
  refund: pair(admin.setOrderRefund, store.setStoreOrderRefund),
  agreeReturn: pair(admin.orderRefundAgree, store.storeOrderRefundAgree),

  customers: pair(admin.getAdminUserList, store.getStoreUserList),
  customer: pair(admin.getUserInfo, store.getStoreUserInfo),

  goods: pair(admin.adminProductList, store.storeProductList),
  shelve: pair(admin.productSetShow, store.storeProductSetShow),
  categories: pair(admin.getCategory, store.getStoreCategory),
  labels: pair(admin.getProductLabels, store.getStoreProductLabels),
  changeGoods: pair(admin.postBatchProcess, store.storeBatchProcess),
  specs: pair(admin.getProductSpecs, store.getStoreProductSpecs),
  saveSpecs: pair(admin.setProductSpecs, store.setStoreProductSpecs),

  figures: pair(admin.getAdminStatistics, store.getStoreStatistics),
}

type Table = typeof table
export type Side = { [Purpose in keyof Table]: Table[Purpose]['ofAdmin'] } & { storeNum: number }

type Work = (query: object) => Promise<unknown>

/** `storeNum` is 0 on the side of a store's staff. */
export function sideOf(storeNum: number) {
  const own = Object.entries(table).map(([purpose, { ofAdmin, ofStore }]) => [purpose, storeNum ? ofAdmin : ofStore])
  return { storeNum, ...Object.fromEntries(own) } as Side
}

async function findSide() {
  const mallLogin = useMallLoginStore()
  const staff = await readStaff().catch((error) => {
    if (!isRefusal(takeFailure(error))) throw error
  })
  return sideOf((mallLogin.storeNum ??= staff ? 0 : 1))
}

/** Of members who come past the workbench: whatever the page asks first finds out where they work. */
const unknownSide = Object.fromEntries(
  Object.entries(sideOf(1)).map(([purpose, own]) => [
    purpose,
    typeof own === 'function' ? async (query: object) => ((await findSide())[purpose as keyof Side] as Work)(query) : own,
  ]),
) as Side

const sideNow = (storeNum?: number) => (storeNum === undefined ? unknownSide : sideOf(storeNum))

/** The side of the page in sight: the pages that open from it have the same. */
export const presentSide = () => sideNow(useMallLoginStore().storeNum)

/**
 * The page's own side, for as long as it is open: the one that it names, else that of the page before it. Whoever
 * logs in over the page has a side of their own.
 */
export function useSide(named?: 0 | 1) {
  const mallLogin = useMallLoginStore()
  const choose = () => ({ uid: mallLogin.uid, storeNum: named ?? mallLogin.storeNum })
  let chosen = choose()
  const storeNum = () => {
    if (chosen.uid !== mallLogin.uid || chosen.storeNum === undefined) chosen = choose()
    return chosen.storeNum
  }
  const takeSide = () => void (mallLogin.storeNum = storeNum())
  takeSide()
  onShow(takeSide)
  return () => sideNow(storeNum())
}
