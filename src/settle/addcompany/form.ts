import type { NewBankCard } from '@/api/types/identity'
import type { CompanyStoreForm, PersonalStoreForm, SettledStore } from '@/api/types/settling'
import type { StoreKind } from '@/api/types/stores'
import { streetAddress, type Place } from '@/components/place/place'
import type { IdCardRecord } from '@/composables/forms/useIdCard'
import { areaText, type ChosenArea } from '@/utils/areas'
import { COMPANY, PERSONAL, storeKinds, type Edition } from '../kinds'

/** What the member tells of a store beside papers and cards; most names are those of the server. */
export interface StoreFields {
  types: Edition
  /** Follows from the address; only a person's print shop has a name of its own, `shopName`. */
  title: string
  shopName: string
  tel_num: string
  s_date: string
  e_date: string
  address_detail: string
  address_longitude: string
  address_latitude: string
  /** The district that the address lies in, and the one that the member names. */
  located?: ChosenArea
  region?: ChosenArea
  business_license_img: string
  company_name: string
  business_licence_number: string
  /** As on the licence. */
  legalPerson: string
  legal_phone: string
  bank_account_name: string
}

/** All that the page holds. */
export interface Entries {
  store: StoreFields
  idCard: Partial<IdCardRecord>
  /** Of the legal person, and of the company. */
  bankCard: Partial<NewBankCard>
  account: Partial<NewBankCard>
}

export const emptyStore = (): StoreFields => ({
  types: PERSONAL,
  title: '',
  shopName: '',
  tel_num: '',
  s_date: '',
  e_date: '',
  address_detail: '',
  address_longitude: '',
  address_latitude: '',
  located: undefined,
  region: undefined,
  business_license_img: '',
  company_name: '',
  business_licence_number: '',
  legalPerson: '',
  legal_phone: '',
  bank_account_name: '',
})

const withoutNumber = ({ deposit_bank, phone }: Partial<NewBankCard>) => ({ deposit_bank, phone })

/** What may stay on the phone: no ID card, and no card's number. */
export const draftOf = ({ store, idCard, bankCard, account }: Entries): Entries => ({
  store,
  idCard: { name: idCard.name },
  bankCard: withoutNumber(bankCard),
  account: withoutNumber(account),
})

/** "济南市历下区经十路服务中心"; the map names no city in a municipality. */
function titleAt({ province, city, district, address }: Place, kind: StoreKind) {
  const street = /^\D*?(大道|大街|胡同|[路街道巷])/.exec(address.replace(province, '').replace(city, '').replace(district, ''))?.[0] ?? ''
  return [...new Set([city === province ? '' : city, district])].join('') + street + storeKinds[kind].name
}

/** What a place on the map says of the store. */
export function fieldsAt(place: Place, kind: StoreKind): Partial<StoreFields> {
  const { province, city, district, province_id, city_id, area_id } = place
  const region: ChosenArea = {
    area_id: Number(area_id),
    area_name: district || city,
    province,
    city,
    county: district,
    province_id: Number(province_id),
    city_id,
    county_id: area_id,
  }
  return {
    title: titleAt(place, kind),
    address_detail: streetAddress(place),
    address_longitude: String(place.lng),
    address_latitude: String(place.lat),
    located: region,
    region,
  }
}

/** A person's store that becomes a company's: its owner adds the company. */
export function entriesOf(store: SettledStore): Entries {
  const { title, tel_num, businesshour, address_detail, address_longitude, address_latitude, legal_name } = store
  const [s_date = '', e_date = ''] = (businesshour ?? '').split('-')
  // Older ones have no numbers for where they are.
  const region: ChosenArea = {
    area_id: Number(store.area_id) || 0,
    area_name: store.company_address,
    province_id: Number(store.province_id) || undefined,
    city_id: Number(store.city_id) || '',
    county_id: Number(store.area_id) || '',
  }
  return {
    store: {
      ...emptyStore(),
      types: COMPANY,
      title,
      tel_num,
      s_date,
      e_date,
      address_detail,
      address_longitude,
      address_latitude,
      located: region,
      region,
    },
    idCard: { name: legal_name },
    bankCard: {},
    account: {},
  }
}

interface Circumstances {
  kind: StoreKind
  inviter: Pick<PersonalStoreForm, 'partner_tel' | 'partner_sign_service_id'>
  isPc: boolean
  ownPhone: string
}

function commonFields({ store, idCard, bankCard }: Entries, { kind, inviter, isPc }: Circumstances) {
  const { region, tel_num, s_date, e_date, address_detail, address_longitude, address_latitude } = store
  const [id_card_ks_time = '', id_card_js_time = ''] = (idCard.validPeriod ?? '').split('-')
  return {
    ...inviter,
    sign_service_type: kind,
    img: '',
    tel_num,
    legal_name: idCard.name?.trim() ?? '',
    company_address: region ? areaText(region) : '',
    address_detail,
    address_longitude,
    address_latitude,
    province_id: region?.province_id ?? '',
    city_id: region?.city_id ?? '',
    area_id: region?.county_id ?? '',
    businesshour: `${s_date}-${e_date}`,
    sourceType: isPc ? ('pc' as const) : ('app' as const),
    id_card_num: idCard.personal_id ?? '',
    id_card_address: idCard.address ?? '',
    id_card_ks_time,
    id_card_js_time,
    id_card_a: idCard.personal_id_face ?? '',
    id_card_b: idCard.personal_id_back ?? '',
    legal_card_number: bankCard.bank_card_number ?? '',
    legal_bank_name: bankCard.deposit_bank ?? '',
    legal_bank_card_phone: bankCard.phone ?? '',
  }
}

export function personalForm(entries: Entries, about: Circumstances): PersonalStoreForm {
  const common = commonFields(entries, about)
  return {
    ...common,
    types: PERSONAL,
    title: personalTitle(entries.store, about.kind).trim(),
    manage_name: common.legal_name,
    legal_bank_card_phone: about.ownPhone,
  }
}

export const personalTitle = ({ title, shopName }: StoreFields, kind: StoreKind) => (kind === 2 ? shopName : title)

export function companyForm(entries: Entries, about: Circumstances, sign_service_id: number): CompanyStoreForm {
  const { title, company_name, business_license_img, business_licence_number, legal_phone, bank_account_name } = entries.store
  return {
    ...commonFields(entries, about),
    types: COMPANY,
    title,
    sign_service_id: sign_service_id || '',
    company_name,
    business_license_img,
    business_licence_number,
    legal_phone,
    bank_account_name,
    bank_name: entries.account.deposit_bank ?? '',
    bank_account_number: entries.account.bank_card_number ?? '',
    id_card_organ: entries.idCard.issueAuthority ?? '',
    position: '高级经理人',
    personal_id_face: '',
    personal_id_back: '',
    personal_id: '',
    validPeriod: '',
    deposit_bank: '',
    phone: '',
  }
}
