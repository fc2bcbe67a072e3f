import type { StoreKind } from '@/api/types/stores'
import type { Check } from '@/composables/forms/useSubmit'
import { isBlank } from '@/utils/isBlank'
import { storeKinds } from '../kinds'
import { personalTitle, type Entries } from './form'

export const personalChecks = ({ store, idCard }: Entries, kind: StoreKind): Check[] => [
  [!personalTitle(store, kind).trim(), '请输入门店名称'],
  [!idCard.name?.trim(), '请输入姓名'],
  [!store.tel_num, '请输入联系电话'],
  [!store.address_detail, '请选择经营地址'],
]

const idNumber = /^[1-9]\d{5}(18|19|20|21|22)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i

/** What events call a failed check, and what the user is told. */
type Gap = [key: string, notice: string]

/** The first thing that is missing or wrong. */
export function companyGap({ store, idCard, bankCard, account }: Entries, kind: StoreKind): Gap | undefined {
  const rules: [key: string, isWrong: boolean, notice: string][] = [
    ['business_license', !store.business_license_img, '请上传营业执照'],
    ['business_licence_number', !/^(.{15}|.{18})$/.test(store.business_licence_number), '信用代码格式有误'],
    ['address_detail', isBlank(store.address_detail), '请输入详细地址'],
    ['id_card_a', !idCard.personal_id_face, '请上传身份证正面照'],
    ['id_card_b', !idCard.personal_id_back, '请上传身份证背面照'],
    ['legal_name', !idCard.name?.trim(), '请输入法定代表人姓名'],
    ['legal_phone', !store.legal_phone, '请输入法人常用手机号码'],
    ['legal_bank_name', !bankCard.deposit_bank?.trim(), '请输入法人开户银行'],
    ['legal_card_number', !bankCard.bank_card_number, '请输入法人银行卡号'],
    ['legal_bank_card_phone', !bankCard.phone, '请输入银行预留手机号'],
    ['company_address_', store.region?.area_id !== store.located?.area_id, '详细地址省市区必须与经营地址一致'],
    ['id_card_num', !idCard.personal_id, '请输入法定代表人身份证号码'],
    ['id_card_num', !idNumber.test(idCard.personal_id ?? ''), '请输入正确的法定代表人身份证号码'],
    ['bank_name', !account.deposit_bank?.trim(), '请输入开户银行名称'],
    ['bank_account_name', !store.bank_account_name.trim(), '请输入开户名称'],
    ['bank_account_number', !account.bank_card_number, '请输入对公帐号'],
    ['title', isBlank(store.title), `请输入${storeKinds[kind].name}名称`],
    ['s_date', !store.s_date, '请选择营业开始时间'],
    ['e_date', !store.e_date, '请选择营业结束时间'],
    ['tel_num', !store.tel_num, '请输入联系人电话'],
    ['id_card_address', !idCard.address?.trim(), '请输入身份证地址'],
  ]
  const [key, , notice] = rules.find(([, isWrong]) => isWrong) ?? []
  return key && notice ? [key, notice] : undefined
}

/** Photographed licence and ID card belong to one person; while one is missing nobody knows better. */
export const areSamePerson = ({ store, idCard }: Entries) => {
  const [onLicence, onCard] = [store.legalPerson.trim(), idCard.name?.trim()]
  return !onLicence || !onCard || onLicence === onCard
}

/** "18:00" ends after "08:30"; while one is missing any will do. */
export const isDaytime = (start: string, end: string) => !start || !end || start < end
