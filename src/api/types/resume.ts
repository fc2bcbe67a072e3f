import type { AreaEntry } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'
import type { OrderArea } from './area'
import type { Id, UnixTime } from './values'

/** A node of the tree of categories, groups and work types. */
export interface WorkTypeNode {
  id: number
  job_name: string
  children?: WorkTypeNode[]
}

/** What a job seeker expects of one work type, as codes of the recruitment dictionary. */
export interface ResumeJobType {
  /** The work type. */
  id: number
  job_name: string
  method: number
  start_salary: number | ''
  end_salary: number | ''
  unit: number
  /** Positions of the pay range in its picker. */
  selected_values: [min: number, max: number]
  job_cycle: number
  job_mode: number
  job_personnel: number
  job_level: number
  /** The chosen strengths in words, joined by "、". */
  advantage: string
  unitTxt?: string
  paymentTxet?: string
}

/** What the server keeps with a work type of a resume. */
export interface StoredJobType {
  member_resume_type_id: number
  /** End of the precise recommendation for this work type. */
  precise_end_time: UnixTime
  /** JSON text of the `ResumeJobType` last saved. */
  expand_text: string
}

export interface MemberResume {
  member_resume_id: number
  member_name: string
  member_avatar: string
  /** 1 man, 2 woman. */
  member_sex: number
  member_age: number
  member_mobile: string
  /** 1 at once, 2 within a month, 3 open to offers, 4 not for now. */
  duty_time: number
  work_city: AreaEntry[]
  /** Ids of `work_city`, joined by ",". */
  area_ids: string
  member_introduce: string
  /** Addresses of pictures, joined by ",". */
  member_certificate: string
  job_type_list: (StoredJobType & WorkType)[]
  /** The same work types in the same order, with their choices as fields. */
  job_temp_list: ResumeJobType[]
  member_resume_rank: number
  /** 0 while the resume is not published. */
  member_resume_status: number
  member_resume_top_count: number
  top_order_expire_time: UnixTime
  last_order_area_list: OrderArea[]
  /** Name from a completed identity check. */
  bank_real_name: string
  /** Completeness in percent. */
  score_ratio: number
}

export type NewResume = Pick<MemberResume, 'member_name' | 'member_mobile' | 'member_age' | 'member_sex' | 'work_city' | 'area_ids'>

export interface ResumeProject {
  /** Empty for a new project. */
  member_resume_project_id: Id
  member_resume_id: Id
  project_experience: string
  /** Addresses of pictures, joined by ",". */
  project_images: string
}

/** The complete list of a resume's work types; it replaces the stored one. */
export interface ResumeTypes {
  member_resume_id: Id
  list: (Partial<ResumeJobType & StoredJobType> & { job_type_id: Id })[]
}
