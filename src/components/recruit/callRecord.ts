import type { CallRecord } from '@/api/types/calls'
import type { Callee, CallTarget } from './call'

/** 2 calls to the member, 1 calls by the member. */
export type CallSide = 1 | 2

/** Shown in place of a number that the platform lends: the call went to the other's own. */
const DIRECT = 18888888888
const EMPLOYER = 2

/** The other side of a call. */
export function otherParty(record: CallRecord, side: CallSide) {
  const unnamed = record.member_sex === 2 ? '女士' : '先生'
  return side === 2
    ? { name: record.caller_name || unnamed, phone: record.caller_tel, member_id: record.caller_member_id }
    : { name: record.called_name || unnamed, phone: record.called_tel, member_id: record.called_member_id }
}

/** "59秒", "1分钟 15秒", "1小时 2分钟 5秒" */
export function durationText(seconds: number) {
  const minutes = Math.floor(seconds / 60)
  const hours = Math.floor(minutes / 60)
  const rest = `${seconds % 60}秒`
  if (!minutes) return rest
  return hours ? `${hours}小时 ${minutes % 60}分钟 ${rest}` : `${minutes}分钟 ${rest}`
}

/** A new call to the other side, in which the member is the caller. */
export function redialOf(record: CallRecord, side: CallSide): Callee {
  const { name, phone, member_id } = otherParty(record, side)
  const toEmployer = record.shenfen === EMPLOYER
  const { caller_identity, called_identity } = record
  const identities =
    side === 1 ? { caller_identity, called_identity } : { caller_identity: called_identity, called_identity: caller_identity }
  const target: CallTarget = {
    mobile: phone,
    member_id,
    callName: name,
    ...identities,
    job_id: record.job_id || '',
    member_resume_id: record.member_resume_id || '',
  }
  const subject = toEmployer ? record.job_id : record.member_resume_id
  return {
    target,
    id: (side === 1 && subject) || record.id,
    isSelf: Number(record.displayNumber) === DIRECT ? 2 : 0,
    isRedial: true,
    event: 'click_call',
  }
}
