import { expect, test } from 'vitest'
import { earn, isShareOpen, nextAfter, nothingEarned, rewardOf, streak, type Earning } from './earning'

const week = (...shared: (0 | 1)[]) => shared.map((done, place) => ({ day: place + 1, shared: done }))

test.each<[Partial<Earning>, boolean, ReturnType<typeof nextAfter>]>([
  [{ screen: 'cash', activity: 32, day: 0 }, false, 'share'],
  [{ screen: 'wheel', activity: 32, day: 3 }, false, 'share'],
  [{ screen: 'cash', activity: 11, day: 1 }, false, 'more'],
  [{ screen: 'cash', activity: 11, day: 3 }, false, undefined],
  [{ screen: 'won', activity: 0, day: 0 }, false, 'more'],
  [{ screen: 'share', activity: 0, day: 1 }, false, undefined],
  [{ screen: 'cash', activity: 32, day: 0 }, true, undefined],
  [{ screen: 'won', activity: 0, day: 1 }, true, undefined],
])('after closing %o, in the task centre: %s, comes %s', (state, inTasks, next) => {
  expect(nextAfter({ ...nothingEarned, ...state }, inTasks)).toBe(next)
})

test('a day shared leads to its reward', () => {
  const rewards = [1, 2, 3, 4, 5, 6, 7, 8].map((day) => rewardOf(day, 11))
  expect(rewards.map((reward) => reward && [reward.open, reward.activity])).toEqual([
    ['wheel', 11],
    ['won', 0],
    ['wheel', 11],
    ['won', 0],
    ['won', 0],
    ['wheel', 11],
    ['won', 40],
    undefined,
  ])
})

test.each([
  ['today is open', 2, true],
  ['today is done', 1, false],
  ['the week is over', 8, false],
  ['the week has not begun', 0, true],
  ['no day is named', undefined, true],
])('the share card: %s', (_, day, isOpen) => {
  expect(isShareOpen({ day, progress: week(1, 0, 0, 0, 0, 0, 0) })).toBe(isOpen)
})

test('a streak ends at the first gap, and today never counts', () => {
  expect(streak(week(1, 1, 0, 1, 1, 0, 0), 5)).toBe(1)
  expect(streak(week(1, 1, 1, 0), 4)).toBe(3)
  expect(streak(week(1), 1)).toBe(0)
  expect(streak([], 5)).toBe(0)
})

test('cash comes in fen, and the bonus of a whole week belongs to one opening', () => {
  const bonus = { ...earn(nothingEarned, { open: 'won', activity: 40 }), hasBonus: true }
  expect(earn(bonus, { prize: { type: 'money', data: { create_id: 1, amount: 866 } } })).toMatchObject({ screen: 'cash', cash: 8.66 })
  expect(earn(bonus, { open: 'won' }).hasBonus).toBe(false)
})
