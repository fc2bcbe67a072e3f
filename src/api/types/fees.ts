import type { FeeTier } from './cooperation'
import type { Flag, Id, PageQuery, Sum, TreePath, WrittenTime } from './values'

export interface ProjectQuery {
  /** The order; some calls name it `bid`. */
  id: Id
  /** 2 for the partner who recommended the company, else 1. */
  type: 1 | 2
}

export type PaymentsQuery = Omit<ProjectQuery, 'id'> & { bid: Id }

export interface BidResult {
  id: number
  bid: number
  /** 0: the result may be sent again. */
  bid_status: number
  /** 1 won. */
  state: Flag
  /** Pictures of the contract, joined by ",". */
  images: string
  content: string
  /** 4 stands for four payments or more. */
  price_num: number
  sign_time: WrittenTime
  construction_time: WrittenTime
  completion_time: WrittenTime
  service_fee: Sum
}

export type BidResultForm = ProjectQuery & { state: Flag; images: string } & Partial<
    Pick<BidResult, 'sign_time' | 'construction_time' | 'completion_time' | 'content' | 'bid'> & { price_num: number | '' }
  >

export interface DuePayment {
  need_price: Sum
  income_price: Sum
}

export interface MadePayment extends DuePayment {
  confirm_price: Sum
  confirm_price_time: WrittenTime
  /** 2 while the platform is still confirming it. */
  confirm_state: number
}

export type PaymentReport = PaymentsQuery & Partial<MadePayment> & { price_amount: string; price_time: WrittenTime; price_num: number }

export interface QualificationFee {
  id: number
  eid: number
  /** Joined by ",". */
  type_id: string
  qualificationName: string
  issuingCertificateTime: WrittenTime
  effectiveTime: WrittenTime
  certificateNum: string
  useFee: Sum
}

export interface QualificationFeeForm extends Omit<QualificationFee, 'id' | 'eid'> {
  eid: Id
  /** The way through the tree to `type_id`. */
  qualificationsList: TreePath[]
  /** The fee as it is shown: "2,000". */
  useFee_: Sum
}

export type QualificationFeeQuery = PageQuery & { eid: Id; qualificationName: string }

type FeeState = Pick<QualificationFee, 'qualificationName' | 'useFee'>

export interface QualificationFeeChange {
  type: 'insert' | 'update' | 'delete'
  updated_type_str: string
  updated_at_str: WrittenTime
  /** None of what was added, none of what was deleted. */
  before_arr?: FeeState | null
  now_arr?: FeeState | null
}

export interface LadderChange {
  /** 1 added, 2 changed, 3 deleted. */
  update_type: 1 | 2 | 3
  name: string
  desc: string
  /** 1 percentages, else yuan. */
  value_type: number
  before: string
  now: string
  updated_at_str: WrittenTime
}

/** A tier as the company edits it: texts, so that nothing is rounded. The last one's end is empty. */
export type EditedTier = Record<keyof FeeTier, string>

export interface Ladder {
  eid: Id
  tableData: EditedTier[]
}
