import { cards, type ServiceCard } from '../../../src/mall/endpoints/cards'
import { dayOf } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { asOrderGoods } from '../orders/answers'
import { orderByNumber } from '../orders/life'
import type { MallOrder } from '../orders/orderData'
import { rowsOf } from '../paging'
import { isWaiting, reservationsOf } from '../reservations/reservationData'
import { shopById } from '../shops/shopData'
import { benefitsOf, cardGoods, cardOrders, countsOf, isCard } from './cardData'

const BOOKED = 6

function asCard(db: Db, order: MallOrder): ServiceCard {
  const goods = cardGoods(db, order)!
  const { times, left, endText, isExpired } = countsOf(db, order)
  return {
    id: order.id,
    card_name: goods.store_name,
    image: goods.image,
    status: isExpired ? 2 : 1,
    write_valid: 2,
    write_start: dayOf(order.pay_time),
    write_end: endText,
    write_times: times,
    write_surplus_times: left,
    product_type: order.product_type,
    card_cover: 0,
    card_cover_image: '',
  }
}

const ownCard = (db: Db, { member_id }: Member, id: unknown) =>
  cardOrders(db, member_id).find((order) => order.id === Number(id)) ?? fail(400, '卡项不存在')

handleMall(cards.getCardList, ({ query, member, db }) => rowsOf(cardOrders(db, member.member_id), query).map((order) => asCard(db, order)))

handleMall(cards.getCardDetail, ({ query, member, db }) => {
  const order = ownCard(db, member, query.id)
  const shop = shopById(db, order.store_id) ?? db.shops[0]!
  return {
    ...asCard(db, order),
    verify_code: order.verify_code,
    write_day: '',
    store_name: shop.name,
    store_image: `/images/shop/${shop.id}.svg?name=${shop.name}`,
    store_id: shop.id,
    oid: order.id,
    pid: order.goods[0]!.product_id,
    product_id: order.goods[0]!.product_id,
  }
})

handleMall(cards.delCard, ({ query, member, db }) => {
  const order = ownCard(db, member, query.id)
  const { left, isExpired } = countsOf(db, order)
  if (left && !isExpired) fail(400, '卡项还有剩余次数，不能删除')
  db.droppedCards.add(order.id)
  return null
})

/** For the buyer and for those who run the store. */
handleMall(cards.cardOrderBenefits, ({ query, db }) => {
  const order = orderByNumber(db, query.id)
  if (!order || !isCard(order)) fail(400, '卡项不存在')
  const [line] = order.goods
  return benefitsOf(db, order).map(({ goods, times, left }) => {
    const spec = goods.specs[0]
    return {
      id: goods.id,
      unique: String(line!.cart_id),
      product_id: goods.id,
      cart_info: {
        productInfo: {
          ...asOrderGoods(line!).productInfo,
          image: goods.image,
          store_name: goods.store_name,
          attrInfo: { ...spec, price: String(spec.price) },
        },
      },
      write_times: times,
      write_surplus_times: left,
      product_type: goods.product_type === BOOKED ? BOOKED : 0,
      reservation_type: goods.reservation_type,
      waiting_service: reservationsOf(db, order).filter((each) => each.product_id === goods.id && isWaiting(each)).length,
      is_reply: line!.is_reply,
    }
  })
})
