import { get, post } from '@/api/endpoint'
import type { MallUser } from '@/store/app'

/** What the mall tells every visitor about itself, and what the start of the app tells the mall. */
export const site = {
  logo: get<object, Record<string, string>>('GET', 'site/logo'),
  copyright: get<object, { wechat_status: number; copyrightContext: string; copyrightImage: string }>(
    'GET',
    'site/copyright',
  ),
  colour: get<object, { status: number; navigation: number }>('GET', 'site/colour/color_change'),
  category: get<object, { level: number; index: number }>('GET', 'site/category'),
  bindSpread: get<{ spid: string }, MallUser>('GET', 'user/spread'),
}

export interface PromoterLevel {
  is_promoter: number
  commissionCount: string
}

export interface PromoterApplication {
  nickname: string
  real_name: string
  phone: string
}

/** The mall's promoters. */
export const promoters = {
  job_apply: post<PromoterApplication, null>('POST', 'user/job_apply'),
  /** `status` -1 not asked yet, 0 under review, 1 taken, 2 refused. */
  job_apply_info: get<object, { user: { status: number } | null }>('GET', 'user/job_apply_info'),
  /** The level of a promoter, with the sum earned in yuan. */
  agentLevelList: get<object, { user: PromoterLevel | null }>('GET', 'agent/level_list'),
}

/** A personal invitation card; the mall counts whom it brings in. */
export interface InviteCode {
  id: number
  /** Picture of the card. */
  url: string
  name: string
  purpose: string
  third_type: string
  add_time: number | string
  yesterday_user_count: number
  all_user_count: number
}

export interface InviteCodeForm {
  /** 0 for a new one. */
  id: number
  name: string
  purpose: string
  third_type: string
  url: string
  env_version: string
}

export const codes = {
  list: get<{ third_type: string }, InviteCode[]>('GET', 'job_invite/list'),
  detail: get<{ id: number }, InviteCode | null>('GET', 'job_invite/detail'),
  save: post<InviteCodeForm, { id: number; qrcode_url: string }>('POST', 'job_invite/save'),
  remove: post<{ id: number }, null>('POST', 'job_invite/delete'),
  /** Yuan for each new user of the mall team. */
  price: get<object, { uni_brokerage_price: number }>('GET', 'job_invite/price'),
}
