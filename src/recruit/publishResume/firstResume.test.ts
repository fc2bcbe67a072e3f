import { expect, test } from 'vitest'
import { becomeGuest, dismissMember, welcomeMember } from '@/storage/user'
import { forgetFirstResume, useFirstResume } from './firstResume'

test('what was typed waits for its owner alone, until it is stored', () => {
  const name = () => useFirstResume().form.member_name
  useFirstResume().form.member_name = '赵小军'
  welcomeMember(7)
  expect(name()).toBe('赵小军')
  dismissMember()
  expect(name()).toBe('赵小军')
  welcomeMember(8)
  expect(name()).toBe('')
  becomeGuest()
  expect(name()).toBe('')
  forgetFirstResume()
  welcomeMember(7)
  expect(name()).toBe('赵小军')

  forgetFirstResume()
  expect(name()).toBe('')
})
