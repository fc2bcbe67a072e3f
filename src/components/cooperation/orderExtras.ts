import type { Id } from '@/api/types/values'
import type { TreePath } from '../tree/paths'

/** What a cooperation order carries beside its own fields, for whoever opens it next. */
export interface OrderExtras {
  /** 1 a region, 2 a place on the map. */
  locTabIndex: 1 | 2
  /** "山东省济南市", and its parts. */
  address: string
  address_: string[] | string
  /** As the user reads it. */
  company_address: string
  company_province: string
  company_type: number
  qualifications: TreePath[]
  personnelList: TreePath[]
  renyuanficationsName: string
  personal_idcard_num: string
  personal_no_build: string | number
  bid_price: string
  bid_begin_time: string
  bid_end_time: string
  pro_type: string
  pro_start: string
  pro_end: string
  pro_min_num: number
  dateIndex: number
  pro_longitude: string
  pro_latitude: string
  /** Service centre that brought the order about. */
  sign_service_id: Id
}

/** Servers answer the text with every quote written as "&quot;". */
export function readExtras(text: string | null | undefined): Partial<OrderExtras> {
  try {
    const extras: unknown = JSON.parse((text ?? '').replace(/&quot;/g, '"'))
    return extras && typeof extras === 'object' ? extras : {}
  } catch {
    return {}
  }
}
