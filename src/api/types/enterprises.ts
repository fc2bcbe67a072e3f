import type { Paged } from '../endpoint'
import type { Flag, Id, Point, Sum, UnixTime, WrittenTime } from './values'

/** A node of a tree of qualifications. */
export interface QualificationNode {
  gc_id: number
  value: number
  gc_name: string
  children?: QualificationNode[]
}

export interface QualificationMatch {
  gc_id: number
  qua_text: string
  /** Ids of all grades that it stands for, joined by ","; empty for a single one. */
  range_ids: string
}

/** 1 joint bidding, 2 joint building. */
export type CooperationMode = 1 | 2

export interface EnterpriseQuery extends Partial<Point> {
  page: number
  pageSize?: number
  /** Project kind of the search form. */
  company_type?: Id
  address?: string
  address_?: string
  company_province?: string
  /** Type ids, joined by ",". */
  qualifications?: string
  personnel?: string
  /** When the company won a bid. */
  bid_begin_time?: WrittenTime
  bid_end_time?: WrittenTime
  /** Sums of bids won, in yuan. */
  pro_start?: Id
  pro_end?: Id
  /** Least number of bids won. */
  pro_min_num?: Id
  pro_type?: string
  pro_name?: string
  company_name?: string
  search_input_text?: string
  bid_price?: Sum
  order?: '' | 'use_fee' | 'pms_fee'
  order_type?: '' | 'asc' | 'desc'
  type?: Id
  /** 1: only followed companies. */
  is_follow?: Flag
  host_name?: string
}

export interface EnterpriseRow {
  id: number
  company_name: string
  alias_name: string
  images: string
  /** 1 private, 2 state-owned. */
  company_type: 1 | 2
  is_authentication: Flag
  is_follow: Flag
  /** Numbers of bids won and of qualifications. */
  zb_num: number
  zy_num: number
  /** Kilometres, when the user's place is known. */
  distance?: number
  /** Management fees: "0-5000000" yuan, and the percentage that is taken of them. */
  hz_fee: { title: string; ratio: number }[]
  /** For the use of the company's qualifications, in yuan; "800起" when they cost differently. */
  yd_fee: Sum
}

export interface EnterpriseList extends Paged<EnterpriseRow> {
  auth_num: number
}

/** A page of one company's credit records. */
export interface RecordList<Row> {
  list: Paged<Row>
}

export interface RecordQuery {
  id: Id
  name: string
  page: number
}

export interface EnterpriseInfo extends Omit<EnterpriseRow, 'zb_num' | 'zy_num' | 'distance' | 'hz_fee' | 'yd_fee'> {
  legalPersonName: string
  company_registered_capital: string
  estiblishTime: WrittenTime
  historyNames: string
  websiteList: string
  phoneNumber: string
  company_address: string
  lat: string
  lng: string
  business_sphere: string
  /** Numbers of records: bids, qualifications, staff, registration, integrity, honours, taxes, filings. */
  zbxx_num: number
  zzdj_num: number
  qyry_num: number
  gsxx_num: number
  cxxx_num: number
  ryxx_num: number
  tax_num: number
  filings_num: number
}

/** The head of a company's credit profile; with `page` and `name` asked for, its qualifications. */
export interface EnterpriseProfile extends RecordList<QualificationRow> {
  info: EnterpriseInfo
  /** Sums in yuan. */
  nature: { max_amount: number; area: string; recent: { min: number; max: number } } | null
  filings: string[]
  yd_fee: Sum
}

export interface QualificationRow {
  qualificationName: string
  issuingCertificateTime: WrittenTime
  effectiveTime: WrittenTime
  useFee: Sum
}

export interface WonBidQuery {
  id: number
  page: number
  project_manager: string
  bid_begin_time: WrittenTime
  bid_end_time: WrittenTime
  pro_start: Id
  pro_end: Id
  pro_name: string
}

export interface WonBidRow {
  id: number
  proName: string
  project_manager: string
  winningBidAmount: Sum
  winningDate: WrittenTime
}

export interface WonBid {
  proNum: string
  proName: string
  proType: string
  signPlace: string
  totalInvestment: string
  winningBidAmount: Sum
  winningDate: WrittenTime
  tax: string
  constructor: string
  constructorLevel: string
  signingDate: WrittenTime
  duration: string
  startDate: WrittenTime
  completionDate: WrittenTime
  base: string
  add_time: UnixTime
  /** Reviews of the drawings. */
  sgts: (Record<'name' | 'designUnitName' | 'surveyUnitName' | 'drawingCertificateNumber', string> & {
    reviewCompletionDate: WrittenTime
  })[]
  /** Filings of the completion. */
  jgba: (Record<'name' | 'completionRecordNo' | 'provincialCompletionRecordNo', string> &
    Record<'actualStartDate' | 'actualCompletionAcceptanceDate', WrittenTime>)[]
}

export interface Registration {
  /** Shareholders. */
  gudong: Record<'name' | 'percent' | 'amomon', string>[]
  /** Branches. */
  fenzhi: (Record<'name' | 'regStatus', string> & { estiblishTime: WrittenTime })[]
  /** Investments. */
  duiwai: (Record<'name' | 'legalPersonName' | 'regCapital' | 'percent' | 'regStatus', string> & { estiblishTime: WrittenTime })[]
  /** Changes. */
  biangeng: (Record<'changeItem' | 'contentBefore' | 'contentAfter', string> & { changeTime: WrittenTime })[]
}

export interface HonourRow {
  id: number
  ryname: string
  rycontent: string
  ffjg: string
}

export type Honour = Record<'ryname' | 'ffjg' | 'gongcheng' | 'jingli' | 'laiyuan' | 'kuaizhao' | 'otherfile', string> & {
  rydate: WrittenTime
}

export interface IntegrityRow {
  id: number
  reasons: string
  decisionContent: string
  decisionDate: WrittenTime
}

export type IntegrityRecord = Record<
  'reasons' | 'decisionContent' | 'documentDumber' | 'implementationDepartment' | 'integrityRecordNo' | 'creditIcon',
  string
> &
  Record<'decisionDate' | 'publishValidityPeriod', WrittenTime>

export type TaxRating = Record<'year' | 'grade' | 'evalDepartment', string>

export interface RankedEnterprise {
  id: number
  eid: number
  winningUnitName: string
}

export interface EnterpriseQualification {
  id: number
  name: string
  type_id: number
  selected: Flag
}

export interface EnterpriseStaff {
  name: string
  type_id: number
  /** Only staff with 0 can be offered for an order. */
  detention: number
  selected: Flag
}
