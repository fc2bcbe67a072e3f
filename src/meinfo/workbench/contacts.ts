import type { ContactResult, ContactTask } from '@/api/types/serviceWork'
import { nowSeconds, timeOf } from '@/utils/time'

export const callResults = [
  { value: 1, text: '未联系' },
  { value: 2, text: '已联系未接通' },
  { value: 3, text: '联系成功' },
  { value: 4, text: '无需电联，微信沟通' },
] as const

export const demands = [
  { value: 1, text: '有' },
  { value: 0, text: '无' },
] as const

export const accounts = [
  { value: 1, text: '个微' },
  { value: 2, text: '企微' },
] as const

export const reachClock = (seconds: number) => timeOf(seconds)?.format('YYYY/MM/DD HH:mm') ?? ''

/** What the form starts with: the last result, or what most calls end with. */
export const draftOf = (task: ContactTask): ContactResult => ({
  id: task.id,
  phone_status: task.phone_status || 1,
  is_demand: task.is_demand ?? 1,
  wechat_type: task.wechat_type || 1,
  wechat_code: task.wechat_code || '',
  reach_time: task.reach_time || nowSeconds(),
})
