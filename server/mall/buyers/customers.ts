import { adminWork } from '../../../src/mall/endpoints/adminWork'
import type { Customer } from '../../../src/mall/endpoints/soldOrders'
import { storeWork } from '../../../src/mall/endpoints/storeWork'
import type { Db } from '../../core/db'
import { memberById } from '../../members/profiles'
import { handleWork } from '../shops/staff'
import { moneyText } from '../money'
import { rowsOf } from '../paging'
import { levelOf } from './buyer'
import type { Buyer } from './buyerData'

/** Who buys at the mall, or has bought at one store. */
const customersOf = (db: Db, store_id?: number) =>
  db.buyers.filter(
    ({ uid }) => uid && (store_id === undefined || db.mallOrders.some((order) => order.uid === uid && order.store_id === store_id)),
  )

function asCustomer(db: Db, { uid, exp, integral, now_money, is_money_level }: Buyer): Customer {
  const { member_avatar: avatar, nickname, member_mobile: phone } = memberById(db, uid)
  const { grade, name } = levelOf(exp)
  return {
    uid,
    avatar,
    nickname,
    isMember: Boolean(is_money_level),
    level_status: 1,
    level_grade: grade,
    level: name,
    phone,
    integral,
    now_money: moneyText(now_money),
  }
}

handleWork(adminWork.getAdminUserList, storeWork.getStoreUserList, ({ query, db, store_id }) => {
  const word = String(query.nickname ?? '').trim()
  const found = customersOf(db, store_id)
    .map((buyer) => asCustomer(db, buyer))
    .filter(({ uid, nickname, phone }) => nickname.includes(word) || phone.includes(word) || String(uid) === word)
  return rowsOf(found, query)
})

handleWork(adminWork.getUserInfo, storeWork.getStoreUserInfo, ({ query, db, store_id }) => {
  const buyer = customersOf(db, store_id).find(({ uid }) => uid === Number(query.uid))
  return buyer ? asCustomer(db, buyer) : null
})
