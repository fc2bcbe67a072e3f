import { endpoints } from '../../src/api/endpoints/all'
import type { BankCard, NewBankCard } from '../../src/api/types/identity'
import { type Db, seed } from '../core/db'
import { requireFields } from '../core/fields'
import { fail, handle } from '../core/handle'
import { seededRandom } from '../core/random'
import { nextId, ownRow } from '../core/rows'
import { inventBankCard, isBankCard } from '../invent/bankCards'
import { inventCompany } from '../invent/companies'
import { inventPerson, isIdNumber } from '../invent/people'
import { isManager, placesOf } from '../partners/storeData'
import type { Member } from './memberData'

const { login, me, settle } = endpoints

interface OwnedCard extends BankCard {
  member_id: number
  deposit_bank: string
  phone: string
}

declare module '../core/db' {
  interface Db {
    bankCards: OwnedCard[]
  }
}

seed('bankCards', [])

const PASSED = '101'

/** Whose ID card the member photographs: always the same one. */
const personOf = (member: Member) =>
  member.identity ??
  (() => {
    const { name, idNumber } = inventPerson(seededRandom(`identity ${member.member_id}`), member.city || undefined, {
      name: member.nickname,
      sex: member.member_sex,
    })
    return { name, personal_id: idNumber }
  })()

const issuer = { issueAuthority: '济南市公安局历下分局', validPeriod: '2018.05.20-2038.05.20' }

handle(me.bankcard, ({ member, db }) => {
  const card = db.bankCards.find((each) => each.member_id === member.member_id && each.status)
  return {
    ...member.identity,
    phone: card?.phone ?? member.member_mobile,
    issueAuthority: member.identity ? issuer.issueAuthority : '',
    validPeriod: member.identity ? issuer.validPeriod : '',
    telecom_operator_auth: '',
    bank_card_number: card?.bank_card_number ?? '',
  }
})

handle(login.meta_detail_verify, ({ query }) =>
  query.userName && isIdNumber(String(query.identifyNum))
    ? { subCode: PASSED, bizText: '校验一致', subText: '' }
    : { subCode: '102', bizText: '校验不一致', subText: '姓名、身份证号与手机号不匹配，请核对后重试' },
)

handle(me.ocr_main, ({ query, member }) => {
  if (!query.url) fail(100, '请上传图片')
  if (Number(query.type) === 2) return issuer
  const { name, personal_id } = personOf(member)
  return { name, idNumber: personal_id }
})

/** The licence that a member photographs names them as the legal person; that of the newcomer names somebody else. */
handle(settle.ocrinfo, ({ query, member }) => {
  if (!query.url) fail(100, '请上传图片')
  const legalPerson = member.part === 'newcomer' ? undefined : { name: member.nickname, phone: member.member_mobile }
  const company = inventCompany(seededRandom(`licence ${member.member_id}`), member.city || '济南市', { legalPerson })
  const { name, personal_id } = personOf(member)
  return {
    name,
    idNumber: personal_id,
    address: company.company_address,
    ...issuer,
    companyName: company.company_name,
    creditCode: company.business_licence_number,
    legalPerson: company.legalPersonName,
    registeredCapital: `${Number(company.company_registered_capital) / 10_000}万元`,
    businessAddress: company.company_address,
    businessScope: '建筑工程施工；市政公用工程施工；建筑劳务分包',
    RegistrationDate: company.estiblishTime,
    issueDate: company.estiblishTime,
  }
})

handle(me.bank_card_ocr, ({ query, member }) => {
  if (!query.imageUrl) fail(100, '请上传图片')
  const { number, bank } = inventBankCard(seededRandom(`card ${member.member_id}`), member.city || '济南市')
  return { card_num: number, bank_name: bank }
})

handle(me.bank_meta_verify, ({ query }) => {
  if (!isIdNumber(String(query.identifyNum))) return { subCode: '102', subText: '身份证号有误，请核对后重试' }
  return isBankCard(String(query.bankCard)) ? { subCode: PASSED, subText: '' } : { subCode: '103', subText: '银行卡号有误，请核对后重试' }
})

/** A new card is the one in use. */
function keepCard(db: Db, member: Member, card: Partial<NewBankCard>) {
  const { bank_card_number = '', deposit_bank = '', phone = '' } = card
  const id = nextId(db.bankCards, 71)
  db.bankCards.push({ id, member_id: member.member_id, status: 0, bank_card_number, deposit_bank, phone })
  enable(db, member, id)
}

function enable(db: Db, { member_id }: Member, id: number) {
  for (const card of db.bankCards) if (card.member_id === member_id) card.status = Number(card.id === id)
}

/** Somebody of a store that the member runs. */
function employeeOf(db: Db, member: Member, id: unknown) {
  const found = db.members.find(({ member_id }) => member_id === Number(id)) ?? fail(100, '员工不存在')
  if (!placesOf(db, found).some((place) => isManager(db, member, place.sign_service_id))) fail(100, '员工不存在')
  return found
}

handle(me.add_bankcard, ({ query, member, db }) => {
  requireFields(query, { name: '请输入姓名', personal_id: '请输入身份证号码', personal_id_face: '请上传身份证正面' })
  if (!isIdNumber(query.personal_id)) fail(100, '身份证号码有误')
  const { name, personal_id, personal_id_face, personal_id_back } = query
  const holder = query.member_id ? employeeOf(db, member, query.member_id) : member
  holder.identity = { name, personal_id, personal_id_face, personal_id_back }
  if (query.bank_card_number) keepCard(db, holder, query)
  return { personal_id_face, operator_photo_res: { result: '000000', message: '' } }
})

handle(me.add_bankcard_package, ({ query, member, db }) => {
  requireFields(query, { bank_card_number: '请输入银行卡号' })
  keepCard(db, member, query)
})

handle(me.bank_card_package, ({ member, db }) => db.bankCards.filter((card) => card.member_id === member.member_id))

const ownCard = (db: Db, member: Member, id: unknown) => ownRow(db.bankCards, member, id, '银行卡不存在')

handle(me.enable_bankcard, ({ query, member, db }) => enable(db, member, ownCard(db, member, query.bcb_id).id))

handle(me.edit_bankcard, ({ query, member, db }) => {
  ownCard(db, member, query.bcb_id).deposit_bank = query.deposit_bank
})

handle(me.del_bankcard, ({ query, member, db }) => {
  const card = ownCard(db, member, query.bcb_id)
  if (card.status) fail(100, '请先启用其他银行卡后，再解绑此卡')
  db.bankCards = db.bankCards.filter((each) => each !== card)
})

/** Nobody has been authorised in an order yet. */
handle(endpoints.company.getOrderPersonalInfo, () => null)
