import { endpoints } from '../../src/api/endpoints/all'
import type { ManagerType, OrderQuery, PartnerOrder } from '../../src/api/types/serviceWork'
import type { Db } from '../core/db'
import { type Field, requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { companyById } from '../cooperation/search'
import type { Member } from '../members/memberData'
import { type Dispatch, isConfirmed, reportPayment, reportResult, settleResult, tellStaff } from './orderData'
import { earnerOf } from './referralData'
import { isManager, mustManage, peopleOf, placesOf } from './storeData'

const { index, me, money } = endpoints

const confirmed = ({ paid }: Dispatch) => paid.filter(isConfirmed).length

function stageOf(dispatch: Dispatch) {
  if (dispatch.status !== 1 || dispatch.is_use !== 2) return 0
  if (dispatch.state === 1) return 1
  if (dispatch.state === 3) return 4
  return confirmed(dispatch) < dispatch.due.length ? 2 : 3
}

const orderOf = (db: Db, dispatch: Dispatch): PartnerOrder => ({
  id: dispatch.id,
  bid: dispatch.id,
  pro_num: dispatch.pro_num,
  company_name: companyById(db, dispatch.eid).company_name,
  pro_name: dispatch.pro_name,
  type: dispatch.type,
  bid_date: dispatch.bid_date,
  status: dispatch.status,
  is_use: dispatch.is_use,
  state: dispatch.state,
  price: dispatch.due.reduce((sum, { income_price }) => sum + Number(income_price), 0).toFixed(2),
  price_num: dispatch.due.length,
  confirm_price_num: confirmed(dispatch),
  images: dispatch.result?.images ?? '',
})

type Sees = (db: Db, member: Member, dispatch: Dispatch) => boolean

const manages: Sees = (db, member, { sign_service_id }) => isManager(db, member, sign_service_id)
/** Who has left the store has left its orders, too. */
const looksAfter: Sees = (db, member, { staff_tel, sign_service_id }) =>
  staff_tel === member.member_mobile && placesOf(db, member, sign_service_id).length > 0

/** Whose orders somebody sees. */
const views: Partial<Record<ManagerType, Sees>> = {
  1: manages,
  2: (db, { member_id }, { eid }) => db.referrals.get(eid)?.by === earnerOf('member', member_id),
  5: looksAfter,
  6: manages,
}

type View = Pick<OrderQuery, 'manager_type' | 'sign_service_id'> | { manager_type: Field; sign_service_id?: Field }

function seenBy(db: Db, member: Member, { manager_type, sign_service_id }: View) {
  const sees = views[Number(manager_type) as ManagerType] ?? (() => false)
  return db.dispatches.filter(
    (dispatch) => (!Number(sign_service_id) || dispatch.sign_service_id === Number(sign_service_id)) && sees(db, member, dispatch),
  )
}

/** 1 open, 2 won, 3 lost, as the filter counts results. */
const isAsked = (order: PartnerOrder, query: Partial<OrderQuery>) =>
  order.pro_name.includes(query.pro_name ?? '') &&
  order.pro_num.includes(query.pro_num ?? '') &&
  order.company_name.includes(query.company_name ?? '') &&
  (!Number(query.is_bid) || order.state === Number(query.is_bid)) &&
  (!query.bid_date_start || order.bid_date >= query.bid_date_start) &&
  (!query.bid_date_end || order.bid_date <= query.bid_date_end)

/** As what a member has income. */
export function identitiesOf(db: Db, member: Member): ManagerType[] {
  if (member.part === 'serviceCentre') return [1, 2, 3, 4]
  if (member.part === 'referrer') return [2]
  return placesOf(db, member).some(({ position }) => position === '业务员') ? [5] : []
}

const identityNames = ['经理人', '建企推荐人', '服务中心推荐人', '经理人推荐人', '业务员']

handle(index.getIdentity, ({ member, db }) => identitiesOf(db, member).map((type) => ({ type, name: identityNames[type - 1] })))

handle(index.getFeeList, ({ query, member, db }) => {
  const found = seenBy(db, member, query).filter(
    (dispatch) => stageOf(dispatch) === Number(query.type) && (!Number(query.pro_unit) || dispatch.client === Number(query.pro_unit)),
  )
  return pageOf(
    found.map((dispatch) => orderOf(db, dispatch)).filter((order) => isAsked(order, query)),
    query,
  )
})

handle(me.myProjectListCount, ({ query, member, db }) => {
  const stages = seenBy(db, member, query).map(stageOf)
  const count = (stage: number) => stages.filter((each) => each === stage).length
  return { wait_count: count(1), bid_count: count(2), bid_finish_count: count(3), no_bid_count: count(4) }
})

/** Those that wait for the centre, and those that it has answered but whose company has not. */
const waitingAt = (db: Db, store: unknown) =>
  db.dispatches.filter((dispatch) => dispatch.sign_service_id === Number(store) && stageOf(dispatch) === 0)

handle(me.wait_accept_bid_count, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  return { wait: waitingAt(db, query.sign_service_id).filter(({ status }) => !status).length }
})

handle(me.wait_accept_bids, ({ query, member, db }) => {
  mustManage(db, member, query.sign_service_id)
  const orders = waitingAt(db, query.sign_service_id).map((dispatch) => orderOf(db, dispatch))
  return pageOf(
    orders.filter((order) => isAsked(order, query)),
    query,
  )
})

const dispatchById = (db: Db, id: unknown) => db.dispatches.find((each) => each.id === Number(id)) ?? fail(100, '订单不存在')

function openDispatch(db: Db, member: Member, id: unknown) {
  const dispatch = dispatchById(db, id)
  mustManage(db, member, dispatch.sign_service_id)
  return dispatch.status ? fail(100, '该派单已处理，请刷新后查看') : dispatch
}

/** Another centre gets it. */
handle(me.refuseOrder, ({ query, member, db }) => {
  const dispatch = openDispatch(db, member, query.bid)
  if (dispatch.sign_service_id !== Number(query.sc_id)) fail(100, '订单不存在')
  db.dispatches = db.dispatches.filter((each) => each !== dispatch)
  return null
})

handle(me.acceptOrder, ({ query, member, db }) => {
  const dispatch = openDispatch(db, member, query.id)
  if (!peopleOf(db, dispatch.sign_service_id).some(({ tel }) => tel === query.tel)) fail(100, '该员工不在本门店')
  Object.assign(dispatch, { status: 1, staff_tel: query.tel })
  tellStaff(db, dispatch)
  return null
})

/** An order that the member has to do with. */
function ownDispatch(db: Db, member: Member, id: unknown) {
  const dispatch = dispatchById(db, id)
  return Object.values(views).some((sees) => sees(db, member, dispatch)) ? dispatch : fail(100, '您没有该订单的权限')
}

function servedDispatch(db: Db, member: Member, id: unknown) {
  const dispatch = dispatchById(db, id)
  return manages(db, member, dispatch) || looksAfter(db, member, dispatch) ? dispatch : fail(100, '您没有该订单的权限')
}

handle(money.getBidResult, ({ query, member, db }) => ownDispatch(db, member, query.id).result)

/** The platform looks at it at once. */
handle(money.createBidResult, ({ query, member, db }) => {
  const dispatch = servedDispatch(db, member, query.id)
  if (dispatch.result?.bid_status) fail(100, '中标结果已确认，无法修改')
  if (Number(query.state)) requireFields(query, { images: '请上传施工合同' })
  reportResult(dispatch, query)
  settleResult(dispatch)
  return null
})

handle(money.get_order_price_list, ({ query, member, db }) => ({ pay_num_list: ownDispatch(db, member, query.bid).due }))

handle(money.get_order_actual_price_list, ({ query, member, db }) => {
  const { paid, due } = ownDispatch(db, member, query.bid)
  return paid.map((payment, place) => ({
    ...due[place],
    confirm_price: payment.price,
    confirm_price_time: payment.time,
    confirm_state: isConfirmed(payment) ? 1 : 2,
  }))
})

handle(money.confirm_order_price, ({ query, member, db }) => {
  requireFields(query, { price_amount: '请输入实际打款金额', price_time: '请选择打款时间' })
  const dispatch = servedDispatch(db, member, query.bid)
  const place = Number(query.price_num) - 1
  const earlier = dispatch.paid[place]
  if (place > dispatch.paid.length || place >= dispatch.due.length) fail(100, '打款次数有误')
  if (earlier && isConfirmed(earlier)) fail(100, '该笔打款已确认，无法修改')
  reportPayment(dispatch, query)
  return null
})
