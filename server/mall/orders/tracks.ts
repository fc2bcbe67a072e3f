import { orders, type ParcelTrack } from '../../../src/mall/endpoints/orders'
import { clockText, hour, unixNow } from '../../core/clock'
import { fail } from '../../core/handle'
import { handleMall } from '../handle'
import { isMallAdmin, clerkOf, shopById } from '../shops/shopData'
import { asOrderGoods, parcelGoods } from './answers'
import { orderByNumber } from './life'

/** What a carrier tells of a parcel, so many seconds after it was sent. */
const steps: [after: number, text: (from: string, to: string, sender: string) => string][] = [
  [0, (from, _, sender) => `${sender}已发货，${from}营业点等待揽收`],
  [30, (from) => `快件已由${from}营业点揽收`],
  [6 * hour, (from) => `快件已离开${from}转运中心，正发往目的地`],
  [20 * hour, (_, to) => `快件已到达${to}转运中心`],
  [26 * hour, (_, to) => `快件已到达${to}营业点，正在派送，请保持电话畅通`],
]

/** A store's own driver passes no office. */
const broughtSteps: typeof steps = [[0, () => '配送员已取货，正在为您配送']]

function travel(
  sent_time: number,
  received_time: number,
  from: string,
  to: string,
  sender = '商家',
  passed = steps,
): ParcelTrack['express'] {
  const rows = passed
    .map(([after, text]) => ({ at: sent_time + after, status: text(from, to, sender) }))
    .filter(({ at }) => at <= (received_time || unixNow()))
  if (received_time) rows.push({ at: received_time, status: '已签收，签收人：本人。感谢使用，期待再次为您服务' })
  return rows.reverse().map(({ at, status }) => ({ status, time: clockText(at) }))
}

const cityOf = (address: string) => /([^省市区]+市)/.exec(address.replace(/^.*?(省|自治区)/, ''))?.[1] ?? '济南市'

/** For the buyer, and for those who sent it. */
handleMall(orders.express, ({ query: { order_id, type }, member, db }) => {
  const afterSale = type === 'refund' ? db.afterSales.find((each) => each.order_id === order_id) : undefined
  const number = afterSale?.store_order_sn ?? order_id
  const order = orderByNumber(db, number)
  const mayRead = order && (order.uid === member.member_id || isMallAdmin(db, member) || clerkOf(db, member)?.store_id === order.store_id)
  if (!mayRead || (type === 'refund' && !afterSale)) fail(400, '订单不存在')

  const parcel = order.parcels.find((each) => each.order_id === number) ?? order.parcels.at(-1)
  const shop = shopById(db, order.store_id) ?? db.shops[0]!
  const shopCity = cityOf(shop.address)
  const buyerCity = cityOf(order.user_address)
  if (afterSale) {
    return {
      order: {
        delivery_name: afterSale.refund_express_name,
        delivery_id: afterSale.refund_express,
        user_name: shop.name,
        user_phone: shop.phone,
        user_city: shopCity,
        send_city: buyerCity,
        cartInfo: afterSale.goods.map(({ cart_id, cart_num }) =>
          asOrderGoods(
            order.goods.find((line) => line.cart_id === cart_id)!,
            cart_num,
          ),
        ),
      },
      express: afterSale.refund_express ? travel(afterSale.status_time, 0, buyerCity, shopCity, '买家') : [],
    }
  }
  return {
    order: {
      delivery_type: parcel?.delivery_type ?? '',
      delivery_name: parcel?.delivery_name ?? '',
      delivery_id: parcel?.delivery_id ?? '',
      user_name: order.real_name,
      user_phone: order.user_phone,
      user_city: buyerCity,
      send_city: shopCity,
      cartInfo: parcel ? parcelGoods(order, parcel) : [],
    },
    express: parcel
      ? travel(parcel.sent_time, parcel.received_time, shopCity, buyerCity, '商家', parcel.delivery_type === 'send' ? broughtSteps : steps)
      : [],
  }
})
