import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { Db } from '../../core/db'
import { areaById } from '../../places/areas'
import { moneyText, sumOf } from '../money'
import { shopById } from '../shops/shopData'
import { handleAdminWork } from '../shops/staff'
import type { MallOrder } from './orderData'
import { ordersNow } from './life'

/** Where the goods go; what is fetched stays where the store is. */
function regionOf(db: Db, { user_address, store_id }: MallOrder) {
  const [region] = /^.+?(省|自治区|特别行政区|市)/.exec(user_address) ?? []
  return region ?? areaById.get(shopById(db, store_id)?.province_id ?? 0)?.area_name ?? '其他'
}

handleAdminWork(adminWork.getRegionStatistics, ({ query, db }) => {
  const { start, stop } = query
  const paid = ordersNow(db).filter(({ pay_time }) => pay_time && pay_time >= Number(start) && (!Number(stop) || pay_time <= Number(stop)))
  const regions = new Map<string, MallOrder[]>()
  for (const order of paid) {
    const region = regionOf(db, order)
    regions.set(region, [...(regions.get(region) ?? []), order])
  }
  return [...regions]
    .map(([name, orders]) => ({ name, count: orders.length, sum: sumOf(orders, ({ pay_price }) => pay_price) }))
    .sort((one, other) => other.sum - one.sum)
    .map(({ sum, ...region }) => ({ ...region, price: moneyText(sum) }))
})
