import { endpoints } from '../../src/api/endpoints/all'
import type { JointRequest } from '../../src/api/types/office'
import { ofCompany } from '../cooperation/companyData'
import type { Bid } from '../cooperation/orderData'
import { staffIds } from '../cooperation/qualifications'
import { unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { idList } from '../core/fields'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { update } from '../core/rows'
import type { Member } from '../members/memberData'
import { tellCustomer } from '../members/noticeData'
import { noLetter } from '../orders/paperData'
import { tellStaff } from '../partners/orderData'
import { officeCompany } from './access'
import { isWaiting, projectOf } from './requestData'

const { office } = endpoints

const letterOf = (db: Db, { id }: Bid) => db.letters.get(id) ?? noLetter

/** The company's people who hold what the request asks for. */
const staffFor = (db: Db, { eid, per_type_ids }: Bid) =>
  ofCompany(db.staffCertificates, eid).filter(({ type_id }) => staffIds(per_type_ids).includes(type_id))

const inState = (state: number) => (bid: Bid) => (state ? bid.is_use === state : isWaiting(bid))

function requestOf(db: Db, bid: Bid): JointRequest {
  const { power_type, power_status, empower = '', express_cname, express_no, address } = letterOf(db, bid)
  const staff = staffFor(db, bid)
  return {
    bid: bid.id,
    eid: bid.eid,
    pro_name: bid.pro_name,
    show_service_price: String(bid.price),
    type: bid.type,
    bid_date: bid.bid_date,
    qualifications: bid.qualifications,
    personal_can_use: staff.filter(({ detention }) => !detention).length,
    personal_total: staff.length,
    power_type,
    power_status,
    empower,
    express_cname,
    express_no,
    member_address: address ?? { address_realname: '', address_mob_phone: '', area_info: '', address_detail: '' },
  }
}

/** Only agreed requests are told apart by their letters. */
function hasLetter(db: Db, bid: Bid, state: number, kind: number) {
  const { power_type, power_status } = letterOf(db, bid)
  if (state === 0) return power_type === 0
  return power_type > 0 && power_status === state - 1 && (!kind || power_type === kind)
}

handle(office.get_bid_list, ({ query, member, db }) => {
  const { id } = officeCompany(db, member, query.eid)
  const state = Number(query.use_state)
  const asked = ofCompany(db.bids, id).filter(inState(state))
  const shown = state === 2 ? asked.filter((bid) => hasLetter(db, bid, Number(query.power_state), Number(query.power_type))) : asked
  return pageOf(
    shown.reverse().map((bid) => requestOf(db, bid)),
    query,
  )
})

handle(office.get_bid_count, ({ query, member, db }) => {
  const bids = ofCompany(db.bids, officeCompany(db, member, query.eid).id)
  const count = (state: number) => bids.filter(inState(state)).length
  return {
    use_0_count: count(0),
    use_1_count: count(1),
    use_2_count: count(2),
    power_count: bids.filter((bid) => bid.is_use === 2 && hasLetter(db, bid, 1, 0)).length,
  }
})

/** A request to one of the companies whose offices the member may open. */
function requestTo(db: Db, member: Member, id: unknown) {
  const bid = db.bids.find((each) => each.id === Number(id)) ?? fail(100, '申请不存在')
  officeCompany(db, member, bid.eid)
  return bid
}

handle(office.bidInfo, ({ query, member, db }) => {
  const bid = requestTo(db, member, query.bid)
  const { power_type, power_status } = letterOf(db, bid)
  const project = projectOf(db, bid)
  const assigned = db.assignedStaff.get(bid.id) ?? []
  const earlier = db.bids.filter(({ member_id, is_use, id }) => member_id === bid.member_id && is_use === 2 && id !== bid.id)
  return {
    info: {
      pro_num: bid.pro_num,
      pro_name: bid.pro_name,
      pro_unit: bid.pro_unit,
      pro_address: bid.pro_address,
      type: bid.type,
      bid_date: bid.bid_date,
      bid_price: bid.bid_price,
      pro_file: bid.pro_file,
      service_fee: String(bid.price),
      pay_state: bid.pay_state,
      payment_code: bid.id % 2 ? 'wxpay_xcx' : 'alipay',
      payment_time: bid.payment_time,
      qualifications: bid.qualifications,
      is_use: bid.is_use,
      power_type,
      power_status,
      personnel: bid.personnel,
      personal_no_build: Number(bid.personal_no_build),
      state: project ? 2 : 1,
      bid_fee: String(project?.bid_fee ?? ''),
      plat_fee_total: String(project?.fee ?? ''),
      confirm_price_num: project?.payment_price_arr.length ?? 0,
    },
    shouquanren: {
      name: bid.personal_name,
      personal_id: bid.personal_idcard_num,
      bid_count: earlier.length,
      bid_fee_count: String(earlier.reduce((sum, { bid_price }) => sum + Number(bid_price), 0)),
    },
    person_list: staffFor(db, bid).map(({ id, humanName, registerProfession }) => ({
      id,
      humanName,
      registerType: registerProfession,
      zhipai: assigned.includes(id) ? 1 : 0,
    })),
    shigonghetong: project?.contract ?? '',
    payment_price_arr: project?.payment_price_arr ?? [],
    price_time_arr: project?.price_time_arr ?? [],
  }
})

handle(office.refund_price, ({ query, member, db }) => {
  const bid = requestTo(db, member, query.bid)
  if (!isWaiting(bid)) fail(100, '该申请已处理')
  const is_use = Number(query.is_use) === 2 ? 2 : 1
  if (is_use === 1 && !query.refuse_msg) fail(100, '请输入拒绝原因')
  update(bid, { is_use, refuse_msg: query.refuse_msg, granted_time: is_use === 2 ? unixNow() : 0 })
  db.assignedStaff.set(bid.id, idList(query.zhipairenyaun))
  const dispatch = db.dispatches.find(({ id }) => id === bid.id)
  if (dispatch) tellStaff(db, dispatch)
  if (is_use === 2) tellCustomer(db, bid, '建企已同意授权', `${bid.pro_name}已获得授权，请申请授权书。`)
  else tellCustomer(db, bid, '建企拒绝授权', `${bid.pro_name}：${bid.refuse_msg}`)
  return null
})

handle(office.submit_empower, ({ query, member, db }) => {
  const bid = requestTo(db, member, query.bid)
  const letter = letterOf(db, bid)
  if (!letter.power_type) fail(100, '客户尚未申请授权书')
  if (letter.power_status) fail(100, '授权书已提交')
  const { express_cname, express_no, empower } = query
  if (letter.power_type === 1 ? !empower : !express_cname || !express_no) fail(100, '请提交授权书')
  db.letters.set(bid.id, { ...letter, power_status: 1, express_cname, express_no, empower })
  tellCustomer(db, bid, '授权书已提交', `${bid.pro_name}的授权书${letter.power_type === 1 ? '已上传，请查看' : '已寄出，请留意查收'}。`)
  return null
})
