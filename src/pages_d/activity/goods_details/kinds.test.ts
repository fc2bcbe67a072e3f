import { expect, test } from 'vitest'
import { phaseOf } from './kinds'

test.each([
  ['to begin', { start_time: 200, stop_time: 300 }, '活动未开始', 200],
  ['running', { start_time: 50, stop_time: 300 }, undefined, 300],
  ['over', { start_time: 50, stop_time: 100 }, '活动已结束', undefined],
  ['without an end', {}, undefined, undefined],
])('goods of an activity can be bought while it runs: %s', (_, times, closed, until) => {
  const phase = phaseOf(times, 100)
  expect([phase.closed, phase.until]).toEqual([closed, until])
})
