import type { Id, WrittenTime } from './values'

export interface SettleInviteQuery {
  /** 1 construction companies, 2 city partners, 4 print shops. */
  invite_type: 1 | 2 | 4
  /** 1 as a service centre, 0 as an enterprise. */
  identityType: 0 | 1
}

/** Somebody whom the member has invited to settle in. */
export interface SettleInvitation {
  /** Name of a service centre or a print shop. */
  title?: string
  company_name?: string
  tel_num?: string
  add_time?: WrittenTime
}

export interface JobChatGroups {
  /** Area ids and work-type ids in the preferred order. */
  city_order: number[]
  job_type_order: number[]
  list: {
    job_name: string
    type_id: number
    /** Each group with the address of its QR picture. */
    city: { area_id: number; area_name: string; type_id: number; img: string }[]
  }[]
}

export interface JobChatGroupJoin {
  group_name: string
  job_type_id: Id
  area_id: Id
}
