import { addsUp } from '@/api/endpoint'
import type { Id, WrittenTime } from '@/api/types/values'
import { get, post, type Nothing } from '../endpoint'
import type { AreaStep } from './addresses'

export interface PartnerRecord {
  id: number
  /** 0 under review, 1 taken, 2 refused. */
  status: number
  system_name: string
  add_time: WrittenTime
}

/** What the applicant of a store or a supplier fills in. */
export interface PartnerFields {
  system_name: string
  name: string
  phone: string
  images: string[]
}

export interface PartnerReview {
  status: number
  add_time: WrittenTime
  status_time: WrittenTime
  fail_msg?: string
  refusal_reason?: string
  /** Of the partner's back office, once taken. */
  url?: string
  account?: string
  pwd?: string
}

interface StoreFields extends PartnerFields {
  address: AreaStep[]
  detail: string
}

export interface DistributorInfo {
  brokeragePrice: number
  menus: { pic: string; label: string }[] | null
}

export const partners = {
  storeRecordList: get<object, PartnerRecord[]>('partner/franchise/list'),
  recordList: get<object, PartnerRecord[]>('partner/supplier/list'),
  getStoreApply: get<{ id: Id }, (PartnerReview & StoreFields) | null>('partner/franchise/detail'),
  getSupplierApply: get<{ id: Id }, (PartnerReview & PartnerFields) | null>('partner/supplier/detail'),
  getAgentApply: get<{ id: Id }, PartnerReview | null>('partner/agent/detail'),
  storeApply: addsUp(post<StoreFields & { id: Id }, { id: number }>('partner/franchise/apply'), '申请提交', {
    at: 'pages_d/users/franchisees/record',
  }),
  supplierApply: addsUp(post<PartnerFields & { id: Id; captcha: string }, { id: number }>('partner/supplier/apply'), '申请提交', {
    at: 'pages_d/users/supplier/record',
  }),
  getDistributorInfo: get<object, DistributorInfo | null>('partner/distributor/info'),
  distributorApply: addsUp(post<{ real_name: string; phone: string; code: string }, Nothing>('partner/distributor/apply'), '申请提交', {
    at: 'pages_d/users/distributor/index',
  }),
}
