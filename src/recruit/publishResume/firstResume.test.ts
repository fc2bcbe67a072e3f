import { expect, test } from 'vitest'
import { removeStored, writeStored } from '@/utils/storage'
import { forgetFirstResume, useFirstResume } from './firstResume'

test('what was typed waits for its owner alone, until it is stored', () => {
  useFirstResume().form.member_name = '赵小军'
  writeStored('member_id', 7)
  expect(useFirstResume().form.member_name).toBe('赵小军')
  removeStored('member_id')
  expect(useFirstResume().form.member_name).toBe('赵小军')
  writeStored('member_id', 7)
  expect(useFirstResume().form.member_name).toBe('赵小军')
  writeStored('member_id', 8)
  expect(useFirstResume().form.member_name).toBe('')

  useFirstResume().form.member_name = '周建国'
  forgetFirstResume()
  expect(useFirstResume().form.member_name).toBe('')
})
