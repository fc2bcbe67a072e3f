import { endpoints } from '../../src/api/endpoints/all'
import type { CompanyStoreForm, PersonalStoreForm } from '../../src/api/types/settling'
import { clockText, unixNow } from '../core/clock'
import { type Db } from '../core/db'
import { requireFields } from '../core/fields'
import { done, fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { ownRow, update } from '../core/rows'
import type { Member } from '../members/memberData'
import { areas } from '../places/areas'
import { addStore, apply, contract, type OwnStore } from './settleData'
import { peopleOf } from './storeData'

const { me, settle } = endpoints

handle(
  settle.member_settled,
  () => [
    { type: 2, name: '建材商城入驻' },
    { type: 5, name: '机械租赁入驻' },
    { type: 6, name: '培训考试入驻' },
    { type: 9, name: '劳务公司入驻' },
  ],
  { guest: true },
)

handle(settle.get_my_sign_service_list, ({ query, member, db }) => {
  const isAsked = (store: OwnStore) =>
    store.member_id === member.member_id &&
    store.sign_service_type === Number(query.sign_service_type) &&
    (!Number(query.types) || store.types === Number(query.types))
  const staffOf = ({ id }: OwnStore) => peopleOf(db, id).filter(({ position }) => position === '业务员').length
  return pageOf(
    db.settledStores.filter(isAsked).map((store) => ({ ...store, staff_count: staffOf(store) })),
    query,
  )
})

handle(
  settle.get_area_id_by_name,
  ({ query }) => {
    const province = areas.find(({ area_name }) => area_name === query.province_name)
    const city = province?.children.find(({ area_name }) => area_name === query.city_name)
    const district = city?.children.find(({ area_name }) => area_name === query.area_name)
    return { province_id: province?.area_id ?? 0, city_id: city?.area_id ?? 0, area_id: district?.area_id ?? 0 }
  },
  { guest: true },
)

function storeOf({
  title,
  businesshour,
  tel_num,
  legal_name,
  sign_service_type,
  partner_tel,
  ...form
}: PersonalStoreForm | CompanyStoreForm) {
  const { company_address, address_detail, address_longitude, address_latitude, province_id, city_id, area_id, types } = form
  return {
    title,
    businesshour,
    tel_num,
    legal_name,
    partner_tel,
    company_address,
    address_detail,
    province_id,
    city_id,
    area_id,
    types,
    sign_service_type: Number(sign_service_type) as OwnStore['sign_service_type'],
    address_longitude: String(address_longitude),
    address_latitude: String(address_latitude),
  }
}

handle(settle.sign_service_settled_personal, ({ query, member, db }) => {
  requireFields(query, { title: '请输入门店名称', legal_name: '请输入姓名', tel_num: '请输入联系电话', address_detail: '请选择经营地址' })
  addStore(db, member, storeOf(query))
})

/** A personal store that becomes a company's is reviewed again. */
function upgrade(db: Db, member: Member, id: unknown, form: CompanyStoreForm) {
  const store = ownRow(db.settledStores, member, id, '门店不存在')
  if (store.types === 1) fail(100, '门店已是企业版')
  update(store, { ...storeOf(form), sign_service_state: 0, esign_ok_pdf_file: '' })
}

handle(settle.settleadd, ({ query, member, db }) => {
  requireFields(query, {
    business_license_img: '请上传营业执照',
    id_card_num: '请输入法定代表人身份证号码',
    bank_account_number: '请输入对公帐号',
  })
  if (query.sign_service_id) upgrade(db, member, query.sign_service_id, query)
  else addStore(db, member, storeOf(query))
})

/** Whoever has a card on file gets the contract, and has signed it by the time they look again. */
handle(me.service_e_sign, ({ query, member, db }) => {
  const store = ownRow(db.settledStores, member, query.sign_service_id, '门店不存在')
  if (!db.bankCards.some(({ member_id }) => member_id === member.member_id)) fail(100, '请先完善银行卡信息')
  store.esign_ok_pdf_file = contract
  return done(null, '签署成功')
})

handle(settle.entry_intention, ({ query, member, db }) => {
  requireFields(query, { corp_name: '请输入企业名称', phone: '请输入联系人手机号' })
  apply(db, member, { textcon: JSON.stringify(query) })
})

handle(settle.applySettleList, ({ query, member, db }) => {
  const own = db.settleApplications.filter(({ member_id }) => member_id === member.member_id)
  return { data: pageOf(own, query).data }
})

const noApplication = { state: 0, apply_status: '', textcon: '' }

handle(
  settle.settleinfo,
  ({ query, member, db }) =>
    db.settleApplications.find(
      ({ id, type, member_id }) => member_id === member.member_id && (query.id ? id === Number(query.id) : type === Number(query.type)),
    ) ?? noApplication,
)

handle(settle.agreementsign, ({ query, member, db }) => {
  const application = db.settleApplications.find(
    ({ ums_reg_id, member_id }) => ums_reg_id === query.ums_reg_id && member_id === member.member_id,
  )
  if (!application) fail(100, '签约信息不存在')
  return { url: `/documents/agreement-sign?reg=${application.ums_reg_id}` }
})

/** What the outside signing page tells the platform. */
export function signAgreement(db: Db, reg: string | undefined) {
  const application = db.settleApplications.find(({ ums_reg_id }) => ums_reg_id === reg)
  if (application) update(application, { apply_status: '', state: 2, tg_time: clockText(unixNow()) })
}
