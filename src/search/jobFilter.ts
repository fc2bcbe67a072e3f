import type { JobFilter } from '@/api/types/jobs'
import { dictOptions } from '@/utils/recruitDict'

export type SalaryBounds = Pick<JobFilter, 'start_salary' | 'end_salary'>

export const anyJob: JobFilter = { start_salary: '', end_salary: '', method: '' }

export const CUSTOM = 'custom'
/** Where the wheels of the custom band start. */
export const firstBounds: SalaryBounds = { start_salary: 10000, end_salary: 11000 }

/** Monthly pay; the values are the bounds in yuan. */
export const salaryBands = [
  { value: ',', text: '不限' },
  { value: '0,3000', text: '3千以下' },
  { value: '3000,5000', text: '3千-5千' },
  { value: '5000,10000', text: '5千-1万' },
  { value: '10000,20000', text: '1万-2万' },
  { value: '20000,30000', text: '2万-3万' },
  { value: '30000,40000', text: '3万-4万' },
  { value: '40000,50000', text: '4万-5万' },
  { value: '50000,9999999', text: '5万以上' },
  { value: CUSTOM, text: '自定义' },
]

export const methods = [{ value: '', text: '不限' }, ...dictOptions('method').map(({ value, text }) => ({ value: String(value), text }))]

/** The filter as it was handed over; whatever is missing counts as any. */
export const readJobFilter = ({ start_salary, end_salary, method }: Partial<JobFilter>): JobFilter => ({
  start_salary: start_salary ?? '',
  end_salary: end_salary ?? '',
  method: method ?? '',
})

/** The band with just these bounds, else the custom one. */
export function bandOf({ start_salary, end_salary }: JobFilter) {
  const bounds = `${start_salary},${end_salary}`
  return salaryBands.some((band) => band.value === bounds) ? bounds : CUSTOM
}

export function boundsOf(band: string) {
  const [start_salary = '', end_salary = ''] = band.split(',')
  return { start_salary, end_salary }
}
