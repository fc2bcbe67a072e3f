import { api } from '@/api'
import { needResult } from '@/api/answers'
import type { ApiResponse } from '@/api/endpoint'

/** Who is called; a redial gives the whole record of the earlier call. */
export interface CallTarget {
  mobile?: string
  member_id?: number | string
  callName?: string
  caller_identity?: number | string
  called_identity?: number | string
  job_id?: number | string
  member_resume_id?: number | string
}

export interface Callee {
  target: CallTarget
  /** A post's work-type row, or a resume. */
  id: number | string
  /** A worker, called by an employer; anybody else posts jobs. */
  isWorker?: boolean
  /** 2: called on their own number. */
  isSelf?: number
  isRedial?: boolean
  /** Name of the event that tells of the call. */
  event?: string
}

/** Answer code while the callee is on the phone. */
export const BUSY = 1000

/** The platform's own number, which stands between both phones. */
const lentNumber = (answer: ApiResponse<{ middleNumber?: string }>) => needResult({ ...answer, result: answer.result?.middleNumber })

/** Tells the platform of the call and resolves to the number to dial. */
export async function bindNumber(a_phone: string, { target, id, isWorker, isSelf, isRedial }: Callee) {
  const direct = isSelf === 2
  if (isRedial) {
    const { mobile, callName, member_id, ...rest } = target
    const record = { a_phone, called_member_id: member_id, called_name: callName, called_tel: mobile, ...rest }
    const answer = await (direct ? api.work.self_redial(record) : api.work.redial(record))
    return direct ? mobile : lentNumber(answer)
  }
  if (isWorker) {
    const answer = await (direct ? api.work.self_Jmr : api.work.AxJmr)({ a_phone, jmr_id: id })
    return direct ? target.mobile : lentNumber(answer)
  }
  const answer = await (direct ? api.work.self_Jmt : api.work.AxJmt)({ a_phone, jmt_id: id })
  return direct ? target.mobile : lentNumber(answer)
}
