import type { ResumeJobType, ResumeProject } from './resume'
import type { Flag, Id, PageQuery, Point, UnixTime, WrittenTime } from './values'

export interface WorkerListQuery extends PageQuery, Partial<Point> {
  /** Work-type ids, joined by ",". */
  job_type_id?: Id
  area_ids?: Id
  /** Keyword of the job board. */
  name?: string
  /** Keyword of the search results. */
  keyword?: string
  /** 0 any, 1 verified, 2 not verified. */
  is_real_name?: 0 | 1 | 2
  /** 0 any, 1 man, 2 woman. */
  member_sex?: Id
  /** Lowest and highest age, joined by ",". */
  member_age?: string
  duty_time?: Id
  min_active_time?: Id
  min_salary?: Id
  max_salary?: Id
  no_call_day?: Id
  /** Leaves out this resume and lists those near it. */
  exp_jmr_id?: Id
}

/** What the filter page of the worker search decides. */
export type WorkerFilter = Required<
  Pick<WorkerListQuery, 'member_age' | 'member_sex' | 'duty_time' | 'min_active_time' | 'min_salary' | 'max_salary' | 'no_call_day'>
>

interface Worker {
  member_resume_id: number
  /** The name that the worker gives. */
  member_name: string
  /** 1 man, 2 woman. */
  member_sex: number
  member_age: number
  member_avatar: string
  /** The same, as some of the lists name it. */
  member_avator?: string
  active_time: UnixTime
  member_introduce: string
  is_see: Flag
}

export interface WorkerRow extends Worker {
  /** The verified name: only ever shown masked. */
  real_name: string
  area_arr: string[]
  job_type_arr: { job_name: string }[]
  method: number
  /** Wanted pay in words. */
  job_type_price: string
  member_mobile: string
  /** End of the resume's pin to the top. */
  max_expire_time: UnixTime
  /** 2: is called without a privacy number. */
  is_self: number
}

/** A work type of somebody else's resume. */
export type WorkerJobType = Omit<ResumeJobType, 'selected_values' | 'advantage' | 'unitTxt' | 'paymentTxet'>

/** A resume as an employer sees it. */
export interface WorkerResume {
  resume: Omit<Worker, 'is_see'> & {
    member_id: number
    /** The verified name; absent without verification. */
    name?: string
    member_mobile: string
    is_self: number
    /** 1 at once, 2 within a month, 3 open to offers, 4 not for now. */
    duty_time: number
    /** Names of the wanted areas, joined by "，". */
    area: string
    /** Addresses of pictures, joined by ",". */
    member_certificate: string
    im_account: string
  }
  /** The worker's chat identity. */
  userID: string
  sig: string
  favorite: Flag
  unsuitable: Flag
  type: WorkerJobType[]
  project: ResumeProject[]
  /** How many posts the worker has looked at lately. */
  log_worker: number
  /** How many employers have looked at the resume lately. */
  log_boss: number
  is_top: Flag
}

/** A worker in a list that is grouped by days: marked, viewed, or viewer of a post. */
export interface DatedWorkerRow extends Worker {
  name: string
  /** Set when the worker's name is verified. */
  personal_id: string
  expire_time: UnixTime
  type: WorkerJobType[]
  /** The wanted work in words, when the server names it. */
  workType?: string
  /** Why the worker was marked as unsuitable. */
  notes: string
  create_at: WrittenTime
}

/** Someone who has called about a post. */
export interface ContactRow {
  /** The post. */
  id: number
  member_name: string
  member_sex: number
  member_age: number
  member_avatar: string
  personal_id: string
  active_time: UnixTime
  type: { job_name: string }[]
  caller_tel: string
  startCallTime: WrittenTime
  /** Seconds. */
  duration: number
  create_at: WrittenTime
  endTime: WrittenTime
}

export interface NearWorkerRow extends WorkerRow {
  type: { job_name: string }[]
}

/** Asks who has viewed or called about the post `pid`. */
export interface PostVisitsQuery extends Point {
  page: number
  pid: Id
}
