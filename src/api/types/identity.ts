import type { Id, WrittenTime } from './values'

/** The member's identity and bank card; fields are empty until they are known. */
export interface Identity {
  name: string
  /** ID number. */
  personal_id: string
  phone: string
  /** Addresses of the ID card's pictures; the face side is set once the identity is verified. */
  personal_id_face: string
  personal_id_back: string
  issueAuthority: string
  validPeriod: string
  /** Picture of the operator's check. */
  telecom_operator_auth: string
  bank_card_number: string
}

export interface IdCardReading {
  /** On the face side. */
  name?: string
  idNumber?: string
  address?: string
  /** On the back. */
  issueAuthority?: string
  validPeriod?: string
}

export interface BankCheckQuery {
  userName: string
  identifyNum: string
  bankCard: string
  mobile: string
}

export interface IdentityForm extends Pick<
  Identity,
  'name' | 'personal_id' | 'validPeriod' | 'issueAuthority' | 'personal_id_face' | 'personal_id_back'
> {
  sex?: string
  ethnicity?: string
  birthDate?: WrittenTime
  address?: string
  photo_url?: string
  bank_card_number?: string
  deposit_bank?: string
  deposit_branch?: string
  phone?: string
  sign_service_id?: Id
  member_id?: Id
  /** 0 with a bank card, 1 without; "0" and "1" from the member's own page. */
  type: 0 | 1 | '0' | '1'
}

export interface IdentityAnswer {
  personal_id_face: string
  /** "000000" passes. */
  operator_photo_res?: { result: string; message: string }
}

export interface BankCard {
  id: number
  bank_card_number: string
  /** 0 for a card that is not in use. */
  status: number
  deposit_bank?: string
}

export interface NewBankCard {
  deposit_branch: string
  bank_card_number: string
  deposit_bank: string
  phone: string
}

/** Each role is 1 when the member holds it. */
export interface MemberRoles {
  /** Salesman, manager and legal person of a service centre. */
  is_service_staff: number
  is_service_shopowner: number
  is_legal_service: number
  is_manager: number
  is_manager_senior: number
  /** Legal person of a construction company. */
  is_legal_enterprise: number
  /** Refers construction companies. */
  is_leader: number
  is_shopowner: number
  /** Customer-service staff. */
  is_kefu: number
}

/** Each caller sends the fields that it changes. */
export interface ProfileUpdate {
  /** 1 finds work, 2 hires workers. */
  member_first_role?: 1 | 2
  /** Seconds. */
  member_birthday?: number
  member_sex?: 1 | 2
  member_avatar?: string
  member_email?: string
  member_nickname?: string
  /** 3 for a member won through the short-video channel. */
  member_type?: Id
  inviter?: Id
  inviter_qr_id?: Id
  inviter_jc_uid?: Id
  inviter_type?: Id
  member_cityid?: Id
  member_provinceid?: Id
}
