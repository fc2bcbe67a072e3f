import type { UnixTime } from '@/api/types/values'
import { addsUp } from '@/api/endpoint'
import { get, post, type Nothing } from '../endpoint'

export interface PromoterLevel {
  is_promoter: number
  commissionCount: string
}

export interface PromoterApplication {
  nickname: string
  real_name: string
  phone: string
}

/** A personal invitation card; the mall counts whom it brings in. */
export interface InviteCode {
  id: number
  /** Picture of the card. */
  url: string
  name: string
  purpose: string
  third_type: string
  add_time: UnixTime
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

/** The mall's promoters. */
export const promoters = {
  job_apply: post<PromoterApplication, Nothing>('user/job_apply'),
  /** `status` -1 not asked yet, 0 under review, 1 taken, 2 refused. */
  job_apply_info: get<object, { user: { status: number } | null }>('user/job_apply_info'),
  /** The level of a promoter, with the sum earned in yuan. */
  agentLevelList: get<object, { user: PromoterLevel | null }>('agent/level_list'),

  inviteList: get<{ third_type: string }, InviteCode[] | null>('job_invite/list'),
  inviteDetail: get<{ id: number }, InviteCode | null>('job_invite/detail'),
  /** Gives the id, and the QR picture that the mall has made for it. */
  createInvite: addsUp(post<InviteCodeForm, { id: number; qrcode_url: string }>('job_invite/save'), '专属码生成', {
    at: 'meinfo/exclusiveCode/index',
    found: { in: 'inviteList', query: () => ({ third_type: 'job' }) },
  }),
  delInvite: post<{ id: number }, Nothing>('job_invite/delete'),
  /** Yuan for each new user of the mall team. */
  getInvite: get<object, { uni_brokerage_price: number }>('job_invite/price'),
}
