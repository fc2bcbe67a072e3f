import { storeWork } from '../../../src/mall/endpoints/storeWork'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { memberById } from '../../members/profiles'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import { clerkOf } from '../shops/shopData'
import { serve } from './reservationData'
import { asReservation, asReservationRecord, found } from './reservations'

/** Those of the store that the member works in. */
function ofStore(db: Db, member: Member) {
  const clerk = clerkOf(db, member)
  if (!clerk || clerk.is_driver) fail(400, '您没有门店管理权限')
  return db.reservations.filter(({ store_id }) => store_id === clerk!.store_id)
}

const reservationOfStore = (db: Db, member: Member, id: unknown) =>
  ofStore(db, member).find((each) => each.id === Number(id)) ?? fail(400, '预约单不存在')

handleMall(storeWork.storeReservationList, ({ query, member, db }) =>
  rowsOf(found(db, ofStore(db, member), query), query).map((each) => asReservation(db, each)))

handleMall(storeWork.storeReservationDetail, ({ query, member, db }) => {
  const reservation = reservationOfStore(db, member, query.id)
  const { nickname, member_mobile: phone } = memberById(db, reservation.uid)
  return { ...asReservationRecord(db, reservation), customer: { nickname, phone }, mark: reservation.mark }
})

handleMall(storeWork.setStoreReservation, ({ query, member, db }) => {
  const status = Number(query.status) === 2 ? 2 : 1
  serve(db, reservationOfStore(db, member, query.id), status)
  return done(null, status === 2 ? '服务已完成' : '服务已开始')
})
