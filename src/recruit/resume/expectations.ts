import type { MemberResume, ResumeJobType, StoredJobType } from '@/api/types/resume'
import type { Check } from '@/composables/forms/useSubmit'
import { isPhone } from '@/utils/isPhone'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'
import type { WorkType } from '@/utils/workTypes'

/** A work type that the seeker looks for; one just picked has no choices yet. */
export type Expectation = WorkType & Partial<ResumeJobType & StoredJobType>

/** What the seeker doesn't edit. */
const storedPart = ({ member_resume_type_id, precise_end_time, expand_text }: Partial<StoredJobType>) => ({
  member_resume_type_id,
  precise_end_time,
  expand_text,
})

/** The work types of a resume, which tells their choices and what is stored with them in two lists. */
export const typesOf = ({ job_temp_list, job_type_list }: Partial<MemberResume> = {}): Expectation[] =>
  (job_temp_list ?? []).map((row, place) => ({ ...row, ...storedPart(job_type_list?.[place] ?? {}) }))

type Strength = 'job_cycle' | 'job_mode' | 'job_personnel' | 'job_level'

const ORDER: Strength[] = ['job_cycle', 'job_mode', 'job_personnel', 'job_level']

/** "长期、点工、个人、大工" */
export const strengthsText = (row: Partial<Record<Strength, number>>, order = ORDER) =>
  order
    .map((strength) => getTypeByValue(strength, row[strength]))
    .filter(Boolean)
    .join('、')

/** What the list shows of a row; empty until the seeker has chosen. */
export function describeExpectation(row: Expectation) {
  const { start_salary, end_salary, unit, method, advantage } = row
  return {
    salary: start_salary ? `${start_salary}-${end_salary}元/${getTypeByValue('unit', unit)}` : getTypeByValue('method', method),
    strengths: advantage || strengthsText(row),
  }
}

/** Where a seeker starts who has only named the work type. */
export const withFirstChoices = (row: Expectation): Expectation =>
  row.method
    ? row
    : {
        ...row,
        method: NEGOTIABLE,
        selected_values: [4, 4],
        unit: 1,
        unitTxt: '元/日',
        start_salary: '',
        end_salary: '',
        paymentTxet: '面议',
        job_cycle: 3,
        job_mode: 3,
        job_personnel: 1,
        job_level: 1,
        advantage: '长短皆可、点包皆可、小工、个人',
      }

/** Names the first work type without pay. */
export function salaryCheck(rows: Expectation[]): Check {
  const open = rows.find(({ method }) => !method)
  return [open, `请选择“${open?.job_name}”的期望薪资`]
}

/** The order in which the user is told is the order here. */
export const mobileChecks = (mobile: string | undefined, malformed: string): Check[] => [
  [!mobile, '请输入您的联系方式'],
  [!isPhone(mobile ?? ''), malformed],
]

/** The rows, and those of the others that are not among them. */
export const joinRows = (rows: Expectation[], others: Expectation[]) => [
  ...rows,
  ...others.filter(({ id }) => rows.every((row) => row.id !== id)),
]

const isSame = (one: Expectation, other: Expectation) => JSON.stringify(one) === JSON.stringify(other)

/**
 * The rows as they are to be stored: what the user has made of `before` counts, and so does what has come
 * or gone at the server meanwhile.
 */
export function mergeRows(stored: Expectation[], before: Expectation[], after: Expectation[]) {
  const rowIn = (rows: Expectation[], { id }: Expectation) => rows.find((row) => row.id === id)
  const mine = after.flatMap((row) => {
    const there = rowIn(stored, row)
    const then = rowIn(before, row)
    if (then && isSame(then, row)) return there ?? []
    return there ? { ...there, ...row, ...storedPart(there) } : row
  })
  return joinRows(
    mine,
    stored.filter((row) => !rowIn(before, row)),
  )
}
