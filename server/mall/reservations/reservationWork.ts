import { storeWork } from '../../../src/mall/endpoints/storeWork'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { memberById } from '../../members/profiles'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import { clerkOf, isMallAdmin } from '../shops/shopData'
import { serve, type StoredReservation } from './reservationData'
import { asReservation, asReservationRecord, found } from './reservations'

/** Whose bookings the member serves: those of a store, or of all. */
const storeOf = (db: Db, member: Member) =>
  isMallAdmin(db, member) ? undefined : (clerkOf(db, member)?.store_id ?? fail(400, '您没有门店管理权限'))

/** Those of the store, and what its orders have booked at others. */
function seenBy(db: Db, member: Member) {
  const own = storeOf(db, member)
  const sells = ({ oid }: StoredReservation) => db.mallOrders.some(({ id, store_id }) => id === oid && store_id === own)
  return db.reservations.filter((each) => own === undefined || each.store_id === own || sells(each))
}

function reservationToServe(db: Db, member: Member, id: unknown) {
  const own = storeOf(db, member)
  return db.reservations.find((each) => each.id === Number(id) && (own === undefined || each.store_id === own)) ?? fail(400, '预约单不存在')
}

handleMall(storeWork.storeReservationList, ({ query, member, db }) =>
  rowsOf(found(db, seenBy(db, member), query), query).map((each) => asReservation(db, each)),
)

handleMall(storeWork.storeReservationDetail, ({ query, member, db }) => {
  const reservation = reservationToServe(db, member, query.id)
  const { nickname, member_mobile: phone } = memberById(db, reservation.uid)
  return { ...asReservationRecord(db, reservation), customer: { nickname, phone }, mark: reservation.mark }
})

handleMall(storeWork.setStoreReservation, ({ query, member, db }) => {
  const status = Number(query.status) === 2 ? 2 : 1
  serve(db, reservationToServe(db, member, query.id), status)
  return done(null, status === 2 ? '服务已完成' : '服务已开始')
})
