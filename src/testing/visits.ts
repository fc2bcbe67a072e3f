/** Members that the tests open pages as. */
export const WORKER = '13800000002'
export const EMPLOYER = '13800000003'
export const OFFICE = '13800000008'
export const SERVICE_CENTRE = '13800000009'
export const PROMOTER = '13800000014'
export const PARTNER = '13800000023'
export const STORE_MANAGER = '13800000012'
export const STORE_CLERK = '13800000016'
export const STORE_DRIVER = '13800000018'
export const MALL_ADMIN = '13800000019'

export interface Visit {
  /** Phone of the member who opens the page; a worker by default. */
  by?: string
  /** What the page needs to have something to show. */
  query?: Record<string, string | number>
  withMall?: boolean
  /** It shows nothing of its own. */
  isBlank?: boolean
}

/** How the pages under a route are opened; what a longer route says comes on top. */
export type Visits = Record<string, Visit>
