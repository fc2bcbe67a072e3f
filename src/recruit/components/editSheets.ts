import { openSheet } from '@/screen/feedback'
import type { Expectation } from '../resume/expectations'
import type { Salary } from './salary'
import SalarySheet from './SalarySheet.vue'
import StrengthsSheet from './StrengthsSheet.vue'

/** Lets the user set the pay of a record; gives a copy with it, or nothing when they change their mind. */
export const editSalary = <Row extends object>(record: Row & Partial<Salary>, title = '期望薪资') =>
  openSheet<Row & Salary>(SalarySheet, { record, title })

export const editStrengths = (record: Expectation) => openSheet<Expectation>(StrengthsSheet, { record })
