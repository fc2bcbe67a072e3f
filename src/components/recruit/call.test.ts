import { expect, test } from 'vitest'
import { answer, seen } from '@/testing/uni'
import { bindNumber } from './call'

const record = { mobile: '13900000009', member_id: 5, callName: '王师傅', caller_identity: 1, member_resume_id: 7 }
const called = { called_member_id: 5, called_name: '王师傅', called_tel: record.mobile, member_resume_id: 7 }
const lent = '17000000001'

test.each([
  ['a worker', true, 0, false, 'AxJmr', { jmr_id: 7 }, lent],
  ['a worker, directly', true, 2, false, 'self_Jmr', { jmr_id: 7 }, record.mobile],
  ['an employer', false, 0, false, 'AxJmt', { jmt_id: 7 }, lent],
  ['an employer, directly', false, 2, false, 'self_Jmt', { jmt_id: 7 }, record.mobile],
  ['somebody again', true, 0, true, 'outbound/redial', called, lent],
  ['somebody again, directly', false, 2, true, 'self_redial', called, record.mobile],
])('calls %s', async (_, isWorker, isSelf, isRedial, path, fields, number) => {
  answer(path, { code: 200, message: '', result: { middleNumber: lent } })
  expect(await bindNumber('13800000001', { target: record, id: 7, isWorker, isSelf, isRedial })).toBe(number)
  expect(seen.requests.at(-1)!.data).toMatchObject({ a_phone: '13800000001', ...fields })
})
