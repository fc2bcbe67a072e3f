import type { Id, UnixTime, WrittenTime } from './values'

/** The logged-in member. */
export interface Member {
  member_id: number
  member_mobile: string
  /** Phone that the member logs in with. */
  username: string
  nickname: string
  member_avatar: string
  /** 1 man, 2 woman. */
  member_sex: number
  /** As "1990-05-09". */
  member_birthday: WrittenTime
  member_points: number
  /** 0 while the first-run guide is still to come. */
  helpCompleted: number
  /** The member's identity card; empty before the check. */
  bank_cards: IdentityCard | null
}

export interface IdentityCard {
  name: string
  personal_id: string
  /** Addresses of the card's pictures. */
  personal_id_face: string
  personal_id_back: string
}

export interface LoginDevice {
  member_cityid?: Id
  member_provinceid?: Id
  model?: string
  appVersionCode?: Id
  osName?: string
  osVersion?: string
  /** ios or android. */
  loginDevice?: string
  wechat_code?: string
}

export interface SmsLogin extends LoginDevice {
  phone: string
  code: string
}

export interface PasswordLogin extends LoginDevice {
  username: string
  password: string
}

/** A login by the number that the phone's carrier vouches for. */
export interface CarrierLogin extends LoginDevice {
  /** "app" and the phone number. */
  code: string
  access_token: string
  openid: string
}

export interface LoginResult {
  token: string
  /** The mall login that comes with it. */
  jcmall_res?: {
    data?: {
      token: string
      expires_time?: UnixTime
      userInfo?: { uid: number } | null
    }
  }
}

export interface SmsRequest {
  sms_mobile: string
  /** 1 register, 2 log in or change the phone number, 4 change the password. */
  type: 1 | 2 | 4
}

export interface Registration {
  phone: string
  code: string
  password: string
  pwd_confirm: string
}

export interface PasswordReset {
  phone: string
  code: string
  pwd: string
  pwd_confirm: string
}
