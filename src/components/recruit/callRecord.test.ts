import { expect, test } from 'vitest'
import type { CallRecord } from '@/api/types/calls'
import { durationText, otherParty, redialOf } from './callRecord'

test.each([
  [59, '59秒'],
  [60, '1分钟 0秒'],
  [75, '1分钟 15秒'],
  [3600, '1小时 0分钟 0秒'],
  [3725, '1小时 2分钟 5秒'],
])('%i seconds', (seconds, text) => expect(durationText(seconds)).toBe(text))

const record = {
  id: 7,
  member_sex: 2,
  caller_name: '',
  caller_tel: '13800000001',
  caller_member_id: 1,
  caller_identity: 10,
  called_name: '陈志强',
  called_tel: '13800000003',
  called_member_id: 3,
  called_identity: 20,
  shenfen: 2,
  job_id: 81,
  member_resume_id: 0,
  displayNumber: '14000000000',
} as CallRecord

test('a caller without a name is addressed by sex', () => {
  expect(otherParty(record, 2).name).toBe('女士')
})

test('calling again goes to the other side, whoever called first', () => {
  expect(redialOf(record, 1)).toMatchObject({
    id: 81,
    isSelf: 0,
    target: { mobile: '13800000003', member_id: 3, caller_identity: 10, called_identity: 20, member_resume_id: '' },
  })
  expect(redialOf(record, 2)).toMatchObject({
    id: 7,
    target: { mobile: '13800000001', member_id: 1, caller_identity: 20, called_identity: 10 },
  })
})

test.each<[string, Partial<CallRecord>, object]>([
  ['a worker', { shenfen: 1, member_resume_id: 6001 }, { id: 6001 }],
  ['a call about nothing', { job_id: 0 }, { id: 7 }],
  ['a call without a privacy number', { displayNumber: '18888888888' }, { isSelf: 2 }],
])('calls %s again', (_, change, call) => {
  expect(redialOf({ ...record, ...change }, 1)).toMatchObject(call)
})
