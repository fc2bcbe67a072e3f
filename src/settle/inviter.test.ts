import { expect, test } from 'vitest'
import { forgetInviter, invitationIn, inviterOf, keepInviter, takeInvitedKind } from './inviter'

const invite = (type: number, tel: string) =>
  keepInviter(invitationIn(`https://app.example/settle/settlelist/settlelist?inviter_tel=${tel}&type=${type}&sign_service_id=7`))

test('an invitation leads on once each time that it comes, and the last inviter counts', () => {
  invite(1, '130')
  expect([takeInvitedKind('1'), inviterOf(1).partner_tel]).toEqual([undefined, ''])

  invite(2, '131')
  expect([takeInvitedKind('2'), takeInvitedKind('2')]).toEqual([1, undefined])
  expect(inviterOf(1)).toEqual({ partner_tel: '131', partner_sign_service_id: '7' })

  invite(4, '132')
  expect([takeInvitedKind('4'), inviterOf(1).partner_tel, inviterOf(2).partner_tel]).toEqual([2, '', '132'])

  forgetInviter(2)
  expect(inviterOf(2).partner_tel).toBe('')
})
