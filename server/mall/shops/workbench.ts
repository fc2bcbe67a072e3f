import { adminWork } from '../../../src/mall/endpoints/adminWork'
import { storeWork, type ToDo } from '../../../src/mall/endpoints/storeWork'
import { dayNumber, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { isLow, stockOf } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { stateOf } from '../orders/answers'
import { isOpen } from '../orders/afterSales'
import { ordersNow } from '../orders/life'
import { clerkOf, isMallAdmin } from './shopData'

const TO_SHIP = 1
/** What a store gets of its sales to those whom it has brought in. */
const share = 0.03

const isToday = (time: number) => dayNumber(time) === dayNumber(unixNow())

/** Without a store of the whole mall. */
function today(db: Db, store_id?: number) {
  const isOwn = (row: { store_id: number }) => store_id === undefined || row.store_id === store_id
  const orders = ordersNow(db).filter(isOwn)
  const goods = db.goods.filter((each) => isOwn(each) && each.is_show)
  const paid = orders.filter(({ pay_time }) => isToday(pay_time))
  const toDo: ToDo = {
    outofstock: goods.filter((each) => !stockOf(each)).length,
    policeforce: goods.filter(isLow).length,
    unshipped_count: orders.filter((order) => stateOf(order)._type === TO_SHIP).length,
    refunding_count: db.afterSales.filter((each) => isOwn(each) && isOpen(each)).length,
  }
  const buyers = new Set(paid.map(({ uid }) => uid))
  const isNew = (uid: number) => orders.every((order) => order.uid !== uid || !order.pay_time || isToday(order.pay_time))
  const shown = new Set(goods.map(({ id }) => id))
  return {
    toDo,
    orders: paid.length,
    buyers: buyers.size,
    newBuyers: [...buyers].filter(isNew).length,
    sales: sumOf(paid, ({ pay_price }) => pay_price),
    visits: db.goodsVisits.filter(({ product_id, time }) => isToday(time) && shown.has(product_id)).length,
    refunded: sumOf(
      db.afterSales.filter((each) => isOwn(each) && each.refund_type === 6 && isToday(each.status_time)),
      ({ refund_price }) => refund_price,
    ),
  }
}

const staffOf = (db: Db, member: Member) => clerkOf(db, member) ?? fail(400, '您不是门店员工')

handleMall(storeWork.userInfo, ({ member, db }) => {
  const { avatar, staff_name, phone, is_manager, store_id } = staffOf(db, member)
  return { avatar, staff_name, phone, is_manager, store_id }
})

handleMall(storeWork.staffStaging, ({ query, member, db }) => {
  const { toDo, orders, buyers, newBuyers, sales, visits, refunded } = today(db, staffOf(db, member).store_id)
  const ofManager = [
    { title: '客单价', value: moneyText(buyers && sales / buyers) },
    { title: '新增用户', value: newBuyers },
    { title: '退款金额', value: moneyText(refunded) },
  ]
  return {
    todayPrice: moneyText(sales),
    statistics: [
      { title: '支付订单数', value: orders },
      { title: '支付人数', value: buyers },
      { title: '浏览量', value: visits },
      ...(Number(query.is_manager) ? ofManager : []),
    ],
    staging: {
      ...toDo,
      recharge_price: moneyText(
        sumOf(
          db.mallSums.filter(({ kind, paid, add_time }) => kind === 'recharge' && paid && isToday(add_time)),
          ({ price }) => price,
        ),
      ),
      svip_price: moneyText(0),
      rate_price: moneyText(sales * share),
    },
  }
})

handleMall(storeWork.getStaffCode, ({ member, db }) => `https://velmora.example/invite?spid=${staffOf(db, member).uid}`)

handleMall(adminWork.getAdminWorkbench, ({ member, db }) => {
  if (!isMallAdmin(db, member)) fail(400, '您没有商城管理权限')
  const { toDo, orders, buyers, sales, visits } = today(db)
  const { member_avatar: avatar, nickname, member_mobile: phone } = member
  return {
    avatar,
    nickname,
    phone,
    after_price: moneyText(sales),
    after_number: orders,
    after_pay_number: buyers,
    today_visits: visits,
    ...toDo,
  }
})
