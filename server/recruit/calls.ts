import { endpoints } from '../../src/api/endpoints/all'
import type { Redial } from '../../src/api/types/calls'
import { clockText, day, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { pageOf } from '../core/paging'
import type { Member } from '../members/memberData'
import { memberById } from '../members/profiles'
import { busyLines, type CallRecord, directNumber, middleNumber } from './callData'
import { findResume, findRow } from './rows'

const { work } = endpoints

type Subject = Pick<CallRecord, 'type_id' | 'member_resume_id' | 'called_member_id'>

function aboutResume(db: Db, id: unknown): Subject {
  const resume = findResume(db, Number(id)) ?? fail(100, '简历不存在或已删除')
  if (resume.member_resume_id === busyLines.resume) fail(1000, '号码正在通话中')
  return { type_id: 0, member_resume_id: resume.member_resume_id, called_member_id: resume.member_id }
}

function aboutPost(db: Db, rowId: unknown): Subject {
  const { post, row } = findRow(db, Number(rowId)) ?? fail(100, '职位不存在或已删除')
  if (post.status !== 1) fail(100, '该职位已关闭')
  if (row.id === busyLines.postRow) fail(1000, '号码正在通话中')
  return { type_id: row.id, member_resume_id: 0, called_member_id: post.member_id }
}

/** Calls back whoever stands in the record, about the same post or resume. */
function again(db: Db, { called_member_id, job_id, member_resume_id }: Redial): Subject {
  const called = memberById(db, Number(called_member_id)) ?? fail(100, '用户不存在')
  return {
    type_id: Number(job_id),
    member_resume_id: Number(member_resume_id),
    called_member_id: called.member_id,
  }
}

function place(db: Db, caller: Member, phone: string, subject: Subject, displayNumber: string) {
  if (!/^1\d{10}$/.test(phone)) fail(100, '请输入正确的手机号')
  db.calls.push({
    id: db.calls.at(-1)!.id + 1,
    caller_member_id: caller.member_id,
    ...subject,
    displayNumber,
    time: unixNow(),
    duration: 0,
  })
  return { middleNumber: displayNumber }
}

handle(work.AxJmr, ({ query, member, db }) => place(db, member, query.a_phone, aboutResume(db, query.jmr_id), middleNumber))

handle(work.AxJmt, ({ query, member, db }) => place(db, member, query.a_phone, aboutPost(db, query.jmt_id), middleNumber))

handle(work.self_Jmr, ({ query, member, db }) => place(db, member, query.a_phone, aboutResume(db, query.jmr_id), directNumber))

handle(work.self_Jmt, ({ query, member, db }) => place(db, member, query.a_phone, aboutPost(db, query.jmt_id), directNumber))

handle(work.redial, ({ query, member, db }) => place(db, member, query.a_phone, again(db, query), middleNumber))

handle(work.self_redial, ({ query, member, db }) => place(db, member, query.a_phone, again(db, query), directNumber))

const worker = 1
const employer = 2

/** Calls of the last seven days, to the member (type 2) or by the member (type 1). */
handle(work.getCallList, ({ query, member, db }) => {
  const side = Number(query.type) === 2 ? 'called_member_id' : 'caller_member_id'
  const since = unixNow() - 7 * day
  const calls = db.calls.filter((call) => call[side] === member.member_id && call.time > since).sort((one, other) => other.time - one.time)
  const page = pageOf(calls, query)
  return {
    ...page,
    data: page.data.map((call) => {
      const caller = memberById(db, call.caller_member_id)
      const called = memberById(db, call.called_member_id)
      const other = caller === member ? called : caller
      const callerIdentity = call.type_id ? worker : employer
      const calledIdentity = call.type_id ? employer : worker
      const otherIdentity = caller === member ? calledIdentity : callerIdentity
      const types = call.type_id
        ? findRow(db, call.type_id)?.post.rows.map(({ type_name }) => ({ type_name }))
        : findResume(db, call.member_resume_id)?.types.map(({ job_name }) => ({ type_name: job_name }))
      return {
        id: call.id,
        member_avatar: other.member_avatar,
        member_sex: other.member_sex,
        caller_name: caller.nickname,
        called_name: called.nickname,
        caller_tel: caller.member_mobile,
        called_tel: called.member_mobile,
        caller_member_id: caller.member_id,
        called_member_id: called.member_id,
        caller_identity: callerIdentity,
        called_identity: calledIdentity,
        shefen: otherIdentity === worker ? (1 as const) : (0 as const),
        shenfen: otherIdentity,
        job_id: call.type_id,
        member_resume_id: call.member_resume_id,
        type_name_list: types ?? [],
        riqi: clockText(call.time).slice(0, 16),
        duration: call.duration,
        displayNumber: call.displayNumber,
      }
    }),
  }
})
