import { expect, test } from 'vitest'
import { dayGroups, fillOf, rewardDays } from './tiers'

test.each([
  [0, 0, 0],
  [2, 8, 0],
  [3, 12, 1],
  [6, 51, 2],
  [9, 80, 3],
  [10, 100, 7],
  [25, 100, 7],
  [-1, 0, 0],
])('%i invitations fill %i % and earn %i days', (invites, fill, days) => {
  expect([fillOf(invites), rewardDays(invites)]).toEqual([fill, days])
})

test('a day is named by its first invitee, else by its key', () => {
  const user = { member_avatar: '', member_mobile: '' }
  const days = dayGroups({ a: [{ ...user, ymd: '2026/5/9' }], '05-08': [user] })
  expect(days.map(({ title }) => title)).toEqual(['2026-05-09', '05-08'])
})
