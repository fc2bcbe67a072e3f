import type { WorkerFilter } from '@/api/types/workers'
import { DAY } from '@/utils/time'
import { toggled } from '@/utils/toggled'

export const anyWorker: WorkerFilter = {
  member_age: '16,99',
  member_sex: '',
  duty_time: '',
  min_active_time: '',
  min_salary: '',
  max_salary: '',
  no_call_day: '0',
}

const midnight = () => new Date().setHours(0, 0, 0, 0) / 1000
const ago = (seconds: number) => () => Math.floor(Date.now() / 1000) - seconds

/** Each with the time, in Unix seconds, since which a worker has been active. */
export const activities = [
  { value: '', text: '全部', since: () => '' },
  { value: 'just_now', text: '刚刚在线', since: ago(180) },
  { value: 'today', text: '今日活跃', since: midnight },
  { value: '3_days', text: '3天内活跃', since: ago(3 * DAY) },
  { value: '7_days', text: '7天内活跃', since: ago(7 * DAY) },
  { value: '30_days', text: '30天内活跃', since: ago(30 * DAY) },
]

/** Days without a call to the worker. */
export const contacts = [
  { value: '0', text: '全部' },
  { value: '14', text: '近14天没有' },
  { value: '30', text: '近30天没有' },
]

export const sexes = [
  { value: '', text: '不限' },
  { value: '1', text: '男' },
  { value: '2', text: '女' },
]

/** Monthly pay; the values are the bounds in yuan. */
export const salaries = [
  { value: ',', text: '不限' },
  { value: '0,3000', text: '3K以下' },
  { value: '3000,5000', text: '3-5K' },
  { value: '5000,10000', text: '5-10K' },
  { value: '10000,20000', text: '10-20K' },
  { value: '20000,50000', text: '20-50K' },
  { value: '50000,9999999', text: '50K以上' },
]

const ANY_DUTY = ''
export const duties = [
  { value: ANY_DUTY, text: '全部' },
  { value: '1', text: '随时到岗' },
  { value: '2', text: '月内到岗' },
  { value: '3', text: '考虑机会' },
  { value: '4', text: '暂不考虑' },
]

export const AGES = { min: 16, max: 65 }
const NO_LIMIT = 99

/** The page's choices. */
interface WorkerChoices {
  activity: string
  min_active_time: WorkerFilter['min_active_time']
  no_call_day: string
  ages: [youngest: number, oldest: number]
  member_sex: string
  /** Bounds in yuan. */
  salary: string
  duties: string[]
}

/** The activity choice that a time was made by; an hour has room for the time since. */
export function activityAt(time: number) {
  const passed = Date.now() / 1000 - time
  if (passed <= 3600 && time !== midnight()) return 'just_now'
  if (time >= midnight()) return 'today'
  if (passed <= 3 * DAY + 3600) return '3_days'
  if (passed <= 7 * DAY + 3600) return '7_days'
  return '30_days'
}

export function choicesOf(filter: Partial<WorkerFilter>): WorkerChoices {
  const { member_age, member_sex, duty_time, min_active_time, min_salary, max_salary, no_call_day } = {
    ...anyWorker,
    ...filter,
  }
  const [youngest, oldest] = String(member_age).split(',').map(Number)
  return {
    activity: min_active_time ? activityAt(Number(min_active_time)) : '',
    min_active_time,
    no_call_day: String(no_call_day),
    ages: [youngest || AGES.min, oldest && oldest !== NO_LIMIT ? oldest : AGES.max],
    member_sex: String(member_sex),
    salary: `${min_salary},${max_salary}`,
    duties: String(duty_time).split(','),
  }
}

export function filterOf({ ages, salary, duties, ...choices }: WorkerChoices): WorkerFilter {
  const [youngest, oldest] = ages
  const [min_salary = '', max_salary = ''] = salary.split(',')
  const { member_sex, min_active_time, no_call_day } = choices
  return {
    member_age: `${youngest},${oldest === AGES.max ? NO_LIMIT : oldest}`,
    member_sex,
    duty_time: duties.join(','),
    min_active_time,
    min_salary,
    max_salary,
    no_call_day,
  }
}

/** "Any" and the others put each other out; with none left, any is on again. */
export function toggleDuty(chosen: string[], duty: string) {
  if (duty === ANY_DUTY) return [ANY_DUTY]
  const codes = toggled(chosen, duty).filter((each) => each !== ANY_DUTY)
  return codes.length ? codes : [ANY_DUTY]
}
