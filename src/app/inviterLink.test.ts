import { expect, test } from 'vitest'
import { inviterOf } from './inviterLink'

const nobody = { inviter_qr_id: '', inviter_qr_use: '', inviter_jc_uid: '', inviter_type: '', member_type: '' }
test.each([
  [
    { sharePhone: '13800000001', inviter_type: '9' },
    { ...nobody, inviter: '13800000001', inviter_type: '9' },
  ],
  [{ shareUserPhone: '13800000001' }, { ...nobody, inviter: '13800000001' }],
  [
    { inviter: '7', i_type: '3', member_type: '2' },
    { ...nobody, inviter: '7', inviter_type: '3', member_type: '2' },
  ],
  [{ scene: 'phone=13800000001&i_type=0&qr_id=5' }, { ...nobody, inviter: '13800000001', inviter_type: '0', inviter_qr_id: '5' }],
  [{ scene: '%E0%A4%A' }, null],
  [{ isShare: '0' }, null],
])('%o names %o', (query, inviter) => {
  expect(inviterOf(query)).toEqual(inviter)
})
