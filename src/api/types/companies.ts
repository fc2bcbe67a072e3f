import type { PositionType } from './jobs'
import type { Id, UnixTime, WrittenTime } from './values'

/** 10 industry missing, 20 size missing, 30 identity unchecked, 40 legal person to agree, 50 approved. */
export type CheckInStatus = 10 | 20 | 30 | 40 | 50

export interface CompanyProfile {
  name: string
  logo: string
  office_location: string
  /** HTML. */
  company_info: string
  industry: string
  company_size: string
  city_id: number
  lat: string
  lng: string
}

/** A company that the member recruits for. */
export interface CompanyCheckIn extends CompanyProfile {
  id: number
  province_id?: Id
  type: PositionType
  status: CheckInStatus
  /** 0: taken down by the platform, for the reason in `failureTxt`. */
  companyStatus: number
  failureTxt: string
}

/** The same as it is sent back, with the areas of the office by name. */
export interface CompanyCheckInForm extends CompanyCheckIn {
  pro: string
  cityValue: string
  cityText: string
  /** The city once more. */
  cityname: string
}

/** The check-in of one company. */
export interface CheckInRecord {
  status: CheckInStatus
  business_license: string
  /** Seconds at which the legal person's invitation ends. */
  share_time: UnixTime
  share_num: number
}

/** The business licence, as it was read and corrected. */
export interface LicenceForm {
  id?: Id
  type: Id
  name: string
  office_location: string
  business_license_number: string
  registered_capital: string
  business_licence_address: string
  business_license: string
  business_sphere: string
  business_license_establishment_date: WrittenTime
  approvedTime: WrittenTime
  legal_name: string
  lng: Id
  lat: Id
  province_id: Id
  city_id: Id
  invite_member_id?: Id
}

export interface Person {
  personName: string
  idCard: string
}

export interface LegalPerson {
  legalPersonName: string
  legalIdCard: string
  legalPhone: string
  /** The check-in that asks for the person's consent. */
  id: Id
}

export interface IdentityCheck {
  /** "101": phone, name and ID number belong together. */
  subCode: string
  bizText: string
  subText: string
}
