import { expect, test } from 'vitest'
import type { Task } from '@/api/types/tasks'
import { taskRows } from './tasks'

const card = { id: 12, benefit_name: '免费电话卡', benefit_unit: '张', count: 1 }
const task = (fields: Partial<Task>): Task => ({
  id: 36,
  activity_name: '转发到工友群',
  img: '',
  type: 1,
  is_new: 0,
  share_time: '',
  share_count: 0,
  log_id: 0,
  benefit: [card],
  ...fields,
})
const now = '2026-05-09 08:00:00'

test.each<[string, Partial<Task>, object]>([
  [
    'over its limit',
    { id: 33, activity_name: '邀请工友', share_count: 4, share_time: now },
    { title: '邀请工友 (3/3)', label: '领取权益', reward: '每邀请一位奖励3张免费电话卡' },
  ],
  ['below its limit', { id: 15, activity_name: '浏览职位', share_count: 2, share_time: now }, { title: '浏览职位 (2/5)', label: '去浏览' }],
  ['done today', { share_time: now }, { label: '领取权益', isReady: true }],
  ['done yesterday', { share_time: '2026-05-08 23:59:00' }, { label: '立即转发', isReady: false }],
  ['a newcomer task stays done', { is_new: 1, share_time: '2026-01-01 08:00:00' }, { label: '领取权益' }],
  ['claimed', { share_time: now, log_id: 7 }, { label: '已完成', isReady: false }],
  ['two words', { activity_name: '邀请好友发布简历' }, { label: '立即发布' }],
  ['a verified member', { id: 30, activity_name: '通过实名认证' }, { label: '领取奖励' }],
  ['hours', { benefit: [{ ...card, benefit_unit: '小时', count: 36 }] }, { reward: '免费电话卡*1' }],
  ['no reward', { benefit: [] }, { reward: '' }],
])('%s', (_, fields, row) => {
  expect(taskRows([task(fields)], true, '2026-05-09')[0]).toMatchObject(row)
})

test('two tasks are never listed', () => {
  expect(taskRows([task({ id: 42 }), task({ id: 44 })], false)).toEqual([])
})
