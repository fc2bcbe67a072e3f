import type { AreaNode } from './area'
import type { Flag, Id, PageQuery, Point, UnixTime, WrittenTime } from './values'

/** 1 a job post, 2 a subcontract post. */
export type PositionType = 1 | 2

/** 0 failed review, 1 open, 2 closed, 3 not yet open. */
export type PositionStatus = 0 | 1 | 2 | 3

/** What lists and details of posts have in common. */
interface Post {
  id: number
  position_type: PositionType
  /** Project name of a subcontract; the title of a post whose `is_self` is 6. */
  position_name: string
  /** 6: has a title of its own and a date without time. 2: is called without a privacy number. */
  is_self: number
  /** City. */
  city_value: string
  /** District. */
  city_text: string
  address: string
  /** Kilometres from the user. */
  distance: number
  mobile: string
  /** The poster's name is verified. */
  shiming: Flag
  create_time: UnixTime
  /** Start and end of the post's validity. */
  failure_start_time: UnixTime
  failure_time: UnixTime
}

export interface JobListQuery extends PageQuery, Point {
  area_id: Id
  /** 1 best match, 2 newest, 3 nearest. */
  order: 1 | 2 | 3
  /** "1,2" asks for both kinds. */
  position_type: PositionType | '1,2'
  /** 1: urgent posts only. */
  is_hiring?: Flag
  /** Keyword. */
  position_name?: string
  /** Work-type ids, joined by ",". */
  work_id_arr_str?: string
  /** The same, from the search results. */
  work_id?: Id
  type_name?: string
  start_salary?: Id
  end_salary?: Id
  method?: Id
}

/** What the filter page of the job search decides. */
export type JobFilter = Required<Pick<JobListQuery, 'start_salary' | 'end_salary' | 'method'>>

export interface JobRow extends Post {
  /** The post's row for one work type: what seekers open, mark and call about. */
  type_id: number
  type_name: string
  /** Joined by ",". */
  type_name_list: string
  /** End of the pin to the top; 0 while the post is not pinned. */
  expire_time: UnixTime
  is_see: Flag
}

/** Pay, headcount and duration of a post for one work type, as codes of the recruitment dictionary. */
export interface PostWorkType {
  id: number
  work_id: number
  type_name: string
  method: number
  start_salary: number | ''
  end_salary: number | ''
  unit: number
  people_num: number
  duration: number
  /** Pay, headcount and duration in words, joined by " | ". */
  text: string
}

export interface PostDetail extends Post {
  member_id: number
  status: PositionStatus
  /** Set while the post is pinned to the top. */
  top_order_id: number
  /** Contact name. */
  name: string
  text: string
  lng: string
  lat: string
  /** Place of the publisher's network address. */
  user_adress: string
}

interface PosterIdentity {
  member_avatar: string
  /** 1 man, 2 woman. */
  member_sex: number
  /** Joined by ",". */
  type_name_list: string
}

export interface JobInfoQuery extends Partial<Point> {
  id: Id
  type_id: Id
}

/** A post as seekers see it. */
export interface JobInfo extends PosterIdentity {
  info: PostDetail & { favorite: Flag; unsuitable: Flag }
  list: PostWorkType[]
  /** An empty list when the post names no company. */
  company: RecruitingCompany | never[]
  expire_time: UnixTime
  /** The poster's chat identity. */
  userID: string
  sig: string
}

/** A post as its owner sees it. */
export interface OwnJobInfo extends PosterIdentity {
  position: PostDetail
  position_type: PostWorkType[]
  favorite: Flag
  top_order_expire_time: UnixTime
}

/** The company behind a post. */
export interface RecruitingCompany {
  id: number
  member_id: number
  /** Id in the credit records; empty when it has none. */
  eid: number | ''
  name: string
  logo: string
  company_size: string
  industry: string
  office_location: string
  lng: string
  lat: string
  /** HTML. */
  company_info: string
  legal_name: string
  registered_capital: string
  /** Empty when unknown. */
  business_license_establishment_date: WrittenTime
}

export interface CompanyJobRow {
  id: number
  type_id: number
  type_name: string
  city_value: string
  area_name: string
  create_time: UnixTime
}

/** A post as the employer's form sends it. */
export interface PostForm {
  address: string
  lng: number | string
  lat: number | string
  text: string
  city_text: string
  city_value: string
  mobile: string
  position_name: string
  name: string
  area_id: Id
  /** JSON text of the post's 1 to 5 `PostWorkTypeForm` rows. */
  work: string
  position_type: PositionType
  user_adress: string
  hidden_title: string
  company_id?: Id
  failure_time?: Id
  failure_name?: string
  inviter_id?: Id
}

export interface PostWorkTypeForm extends Omit<PostWorkType, 'id'> {
  /** Position of the work type in the picker's tree. */
  active_index: number
  index: number
  indexs: number
  job_parent: number
  /** Id of the stored row, for a row that is edited. */
  type_id?: Id
}

export interface OwnPostsQuery {
  page: number
  pageSize: number
  status: PositionStatus
  position_type: PositionType | '1,2'
  order?: 1
}

export interface OwnPostRow {
  id: number
  text: string
  address: string
  hidden_title: string
  city_value: string
  city_text: string
  position_type: PositionType
  status: PositionStatus
  jpt: PostWorkType[]
  /** How many workers have looked at it, and have called about it. */
  view_count: number
  call_count: number
  /** End of the pin to the top; 0 or empty without one. */
  expire_time: UnixTime
  /** What workers want to know and the post leaves open. */
  p_info: string
  /** Why the platform, and why the owner, has closed it. */
  failureTxt: string
  reason: string
  /** 1: its recruitment board, and its precise recommendation, have been unlocked. */
  is_open_board: Flag
  is_precise: Flag
}

/** An own post, opened for editing. */
export interface OwnPost {
  position: PostForm & {
    id: number
    /** Province. */
    economize_area_id: number
    /** City. */
    urban_area_id: number
    area_info: AreaNode
  }
  position_type: (PostWorkTypeForm & { id: number })[]
  top_order_expire_time: UnixTime
  top_order_top_count: number
}
