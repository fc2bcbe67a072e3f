import { expect, test } from 'vitest'
import type { SettledStore } from '@/api/types/settling'
import { companyGap, isDaytime } from './checks'
import { companyForm, draftOf, emptyStore, entriesOf, fieldsAt, personalForm, type Entries } from './form'

const place = {
  name: '锦绣大厦',
  address: '经十路18号',
  province: '山东省',
  city: '济南市',
  district: '历下区',
  province_id: 15,
  city_id: 150,
  area_id: 1500,
  lng: '117.1',
  lat: '36.6',
}
const beijing = { ...place, province: '北京市', city: '北京市', district: '朝阳区', address: '建国路1号' }

const entries = (store: object = {}, idCard: object = {}): Entries => ({
  store: {
    ...emptyStore(),
    ...fieldsAt(place, 1),
    business_license_img: '/licence.png',
    business_licence_number: '91370100MA3ABCDE1X',
    legal_phone: '13800000002',
    bank_account_name: '济南新城建设有限公司',
    tel_num: '13800000002',
    s_date: '08:30',
    e_date: '18:00',
    ...store,
  },
  idCard: {
    name: '周建国',
    personal_id: '37010219890614321x',
    personal_id_face: '/face.png',
    personal_id_back: '/back.png',
    validPeriod: '2018.05.20-2038.05.20',
    address: '济南市历下区',
    ...idCard,
  },
  bankCard: { bank_card_number: '6222000000000001', deposit_bank: '工商银行', phone: '13800000002' },
  account: { bank_card_number: '37050100000000', deposit_bank: '建设银行', phone: '' },
})
const about = { kind: 1, inviter: { partner_tel: '139', partner_sign_service_id: '7' }, isPc: false, ownPhone: '13800000001' } as const

test('a store is named after where it lies, and a municipality once', () => {
  expect(fieldsAt(place, 1).title).toBe('济南市历下区经十路服务中心')
  expect(fieldsAt(beijing, 2).title).toBe('朝阳区建国路图文店')
  expect(personalForm(entries(fieldsAt(beijing, 1)), about).company_address).toBe('北京市朝阳区')
})

test('the address of a store that is to become a company fits itself, also without the numbers of its region', () => {
  const { located, region } = entriesOf({ company_address: '山东省济南市历下区' } as SettledStore).store
  expect(companyGap(entries({ located, region }), 1)).toBeUndefined()
})

test.each([
  ['nothing', {}, {}, undefined],
  ['the licence, before all that follows it', { business_license_img: '', tel_num: '' }, {}, 'business_license'],
  ['a credit code of 17 characters', { business_licence_number: '9'.repeat(17) }, {}, 'business_licence_number'],
  ['another district than the address has', { region: { area_id: 9, area_name: '槐荫区' } }, {}, 'company_address_'],
  ['an ID number without its century', {}, { personal_id: '3701028906143210' }, 'id_card_num'],
  ['the business hours', { e_date: '' }, {}, 'e_date'],
])("a company's application lacks %s", (_, store, idCard, gap) => {
  expect(companyGap(entries(store, idCard), 1)?.[0]).toBe(gap)
})

test("a company's application names its inviter, the validity of the ID card and the store that it upgrades", () => {
  expect(companyForm(entries(), about, 31)).toMatchObject({
    partner_tel: '139',
    id_card_ks_time: '2018.05.20',
    id_card_js_time: '2038.05.20',
    businesshour: '08:30-18:00',
    sign_service_id: 31,
    area_id: 1500,
    bank_account_number: '37050100000000',
  })
})

test('a draft holds no ID card and no number of a card', () => {
  const text = JSON.stringify(draftOf(entries()))
  for (const secret of ['37010219890614321x', 'face.png', '6222000000000001', '37050100000000']) expect(text).not.toContain(secret)
  expect(text).toContain('工商银行')
})

test('a store opens before it closes', () => {
  expect([isDaytime('08:30', '08:30'), isDaytime('08:30', '08:31'), isDaytime('', '08:00')]).toEqual([false, true, true])
})
