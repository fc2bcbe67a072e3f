import { type Shop, shops } from '../../../src/mall/endpoints/shops'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import { goodsById } from '../goods/goodsData'
import { handleMall } from '../handle'
import { ordersNow } from '../orders/life'
import { rowsOf } from '../paging'
import { distanceBetween, pointOf } from '../../places/distance'
import { areaChain, type Point } from '../../places/areas'
import { shopById, shopPicture, type StoredShop } from './shopData'

const asShop = (shop: StoredShop, range: string): Shop => ({
  id: shop.id,
  image: shopPicture(shop),
  name: shop.name,
  address: shop.address,
  detailed_address: shop.detailed_address,
  day_time: `${shop.day_start}-${shop.day_end}`,
  range,
  phone: shop.phone,
  latitude: shop.latitude,
  longitude: shop.longitude,
})

const pointOfShop = ({ longitude, latitude }: StoredShop): Point => [Number(longitude), Number(latitude)]

const OFTEN = 2
const boughtFrom = (db: Db, uid?: number) =>
  new Set(
    ordersNow(db)
      .filter((order) => order.uid === uid)
      .flatMap(({ goods }) => goods.map(({ store_id }) => store_id)),
  )

handleMall(shops.getList, ({ query, member, db }) => {
  const { keyword = '', province, city, area } = query
  const point = pointOf({ lng: query.longitude, lat: query.latitude })
  const wanted = Number(area) || Number(city) || Number(province)
  // Goods of a store can be had there alone; those of the mall everywhere.
  const seller = Number(query.is_select) ? goodsById(db, query.product_id || query.card_product_id)?.store_id : 0
  const often = Number(query.store_type) === OFTEN ? boughtFrom(db, member?.member_id) : undefined
  const found = db.shops
    .filter(({ id }) => !often || often.has(id))
    .filter((shop) => (shop.name + shop.address + shop.detailed_address).includes(String(keyword).trim()))
    .filter((shop) => !wanted || areaChain(shop.area_id).includes(wanted))
    .filter(({ id }) => !seller || id === seller)
    .map((shop) => ({ shop, range: point ? distanceBetween(point, pointOfShop(shop)) : 0 }))
    .sort((one, other) => one.range - other.range)
  return rowsOf(found, query as object).map(({ shop, range }) => asShop(shop, point ? String(range) : ''))
})

handleMall(shops.getStoreInfo, ({ query, db }) => {
  const shop = shopById(db, query.id) ?? fail(400, '门店不存在')
  const { range: _range, day_time: _time, ...shown } = asShop(shop, '')
  const { day_start, day_end, introduction, home_style } = shop
  return { ...shown, background_image: `/images/site/${shop.id}.png`, introduction, day_start, day_end, home_style, customer_type: 1 }
})
