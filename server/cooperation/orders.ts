import { endpoints } from '../../src/api/endpoints/all'
import type { CooperationOrder } from '../../src/api/types/cooperation'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { type Field, idList, requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { nextId, ownRow } from '../core/rows'
import { isIdNumber } from '../invent/people'
import type { Member } from '../members/memberData'
import { tellCompany } from '../members/noticeData'
import { takePayments } from '../orders/payments'
import { dispatchPaid } from '../partners/orderData'
import { isSettled, ofCompany } from './companyData'
import type { Bid, Customer } from './orderData'
import { staffIds, staffQualifications } from './qualifications'
import { companyById } from './search'

const { company } = endpoints

/** What an order asks for, by the company's own records or by their types. */
const holdingsFor = (db: Db, eid: unknown, ids: Field) =>
  ofCompany(db.holdings, eid).filter(({ id, type_id }) => idList(ids).includes(id) || idList(ids).includes(type_id))

const priceOf = (db: Db, eid: unknown, ids: Field) => holdingsFor(db, eid, ids).reduce((sum, { useFee }) => sum + useFee, 0)

handle(company.get_order_price, ({ query, db }) => ({ order_price: String(priceOf(db, query.eid, query.qua_ids)) }))

handle(company.checkCooperate, ({ query }) => {
  const soon = clockText(unixNow() + 3 * day).slice(0, 10)
  return query.bid_date && query.bid_date < soon
    ? { state: 0, msg: '距离开标不足3天，建企可能来不及准备资料，是否继续？' }
    : { state: 1, msg: '' }
})

/** Whoever was ordered for is on file from then on. */
function keepCustomer(db: Db, member: Member, order: CooperationOrder) {
  const {
    personal_name,
    personal_tel,
    personal_idcard_num,
    personal_idcard_auth,
    personal_idcard_valid,
    personal_idcard_face,
    personal_idcard_back,
  } = order
  const personal_self = member.identity?.personal_id === personal_idcard_num || member.member_mobile === personal_tel ? 1 : 0
  const customer: Customer = {
    member_id: member.member_id,
    personal_name,
    personal_tel,
    personal_idcard_num,
    personal_idcard_auth,
    personal_idcard_valid,
    personal_idcard_face,
    personal_idcard_back,
    personal_self,
  }
  db.customers = db.customers.filter((each) => each.member_id !== member.member_id || each.personal_idcard_num !== personal_idcard_num)
  db.customers.push(customer)
}

handle(company.cooperate, ({ query, member, db }) => {
  requireFields(query, { pro_name: '请输入项目名称', personal_name: '请输入客户姓名', personal_tel: '请输入客户手机号码' })
  if (!isIdNumber(query.personal_idcard_num)) fail(100, '身份证号有误，请核对后重试')
  const { id: eid } = companyById(db, query.eid)
  if (!isSettled(companyById(db, eid))) fail(100, '该企业尚未入驻')
  if (!holdingsFor(db, eid, query.qua_ids).length) fail(100, '该企业暂无此资质，请返回上一层重新选择!')

  const { enterprise_bid_id, ...order } = query
  const fields = { ...order, eid, price: priceOf(db, eid, query.qua_ids) }
  keepCustomer(db, member, query)
  if (enterprise_bid_id) {
    const bid = ownRow(db.bids, member, enterprise_bid_id, '订单不存在')
    if (bid.pay_state === 20) fail(100, '订单已支付，无法修改')
    return { id: Object.assign(bid, fields).id }
  }
  const bid: Bid = {
    ...fields,
    id: nextId(db.bids, 6001),
    member_id: member.member_id,
    pay_state: 10,
    payment_time: '',
    is_use: 0,
    granted_time: 0,
    refuse_msg: '',
    create_time: unixNow(),
  }
  db.bids.push(bid)
  return { id: bid.id }
})

/** Orders are shared with whoever is to pay them. */
const bidById = (db: Db, id: unknown) => db.bids.find((each) => each.id === Number(id)) ?? fail(100, '订单不存在')
const dispatchById = (db: Db, id: unknown) => db.dispatches.find((each) => each.id === Number(id))

handle(company.getBriefInfo, ({ query, db }) => {
  const dispatch = dispatchById(db, query.id)
  const bid = dispatch ?? bidById(db, query.id)
  const agent = db.members.find(({ member_mobile }) => member_mobile === bid.jlr_phone)
  return {
    id: bid.id,
    eid: bid.eid,
    company_name: companyById(db, bid.eid).company_name,
    company_address: bid.pro_address,
    pro_name: bid.pro_name,
    pro_unit: bid.pro_unit,
    pro_phone: bid.pro_phone,
    pro_file: bid.pro_file,
    type: bid.type,
    bid_date: bid.bid_date,
    bid_time: dispatch?.bid_time ?? '',
    bid_price: bid.bid_price,
    jlr_type: Number(bid.jlr_type),
    jlr_phone: bid.jlr_phone,
    jlr_name: agent?.nickname ?? '',
    qua_ids: bid.qua_ids,
    qualifications: bid.qualifications,
    personnel: bid.personnel,
    per_type_ids: bid.per_type_ids,
    pro_province_id: Number(bid.pro_province_id),
    pro_city_id: Number(bid.pro_city_id),
    pro_area_id: Number(bid.pro_area_id),
    state: dispatch?.state ?? 0,
    enterprise_bid_personal: {
      personal_name: bid.personal_name,
      personal_tel: bid.personal_tel,
      personal_idcard_num: bid.personal_idcard_num,
      personal_idcard_auth: bid.personal_idcard_auth,
      personal_idcard_valid: bid.personal_idcard_valid,
      personal_idcard_face: bid.personal_idcard_face,
      personal_idcard_back: bid.personal_idcard_back,
    },
    extend_text: bid.extend_text.replace(/"/g, '&quot;'),
  }
})

handle(company.orderBackCreateMsg, () => null)

handle(company.getOrderPersonalList, ({ query, db }) => {
  const bid = bidById(db, query.bid)
  const asked = staffIds(bid.per_type_ids)
  const free = ofCompany(db.staffCertificates, bid.eid).filter(({ type_id, detention }) => asked.includes(type_id) && !detention)
  return free.map(({ id, type_id, humanName, yeji }) => ({
    id,
    type_name: staffQualifications.grades.get(type_id)!.name,
    humanName,
    yeji: yeji ? `${yeji / 10_000}万元` : '',
  }))
})

const paying = takePayments('bid', (db, id) => {
  const bid = db.bids.find((each) => each.id === id)
  return (
    bid && {
      title: '资质合作服务费',
      price: String(bid.price),
      isPaid: bid.pay_state === 20,
      settle() {
        Object.assign(bid, { pay_state: 20, payment_time: clockText(unixNow()) })
        dispatchPaid(db, bid)
        tellCompany(db, bid, '有新的联营合作申请', `客户申请使用贵公司的资质：${bid.pro_name}。`, 'cooperate/index')
      },
    }
  )
})

handle(company.YlPay, ({ query, db }) => paying(bidById(db, query.id).id))
handle(company.getBidPayState, ({ query, db }) => ({ pay_state: bidById(db, query.id).pay_state }))
handle(company.cooperate_info, ({ query, db }) => ({ yd_fee: String(bidById(db, query.id).price) }))

handle(company.getOrderPayInfo, ({ query, db }) => {
  const { price, type, is_use, refuse_msg, payment_time } = bidById(db, query.bid)
  return {
    need_pay_price: String(price),
    type,
    is_use,
    refuse_msg,
    payment_time,
    empower: is_use === 2 ? '/images/page/2.png?name=授权委托书' : '',
  }
})
