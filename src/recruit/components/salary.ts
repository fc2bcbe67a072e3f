import { getTypeByValue } from '@/utils/recruitDict'

/** Pay of a work type: how it is settled, and between which amounts. */
export interface Salary {
  method: number
  unit: number
  start_salary: number | ''
  end_salary: number | ''
  /** Places of the two amounts on their wheels. */
  selected_values: [min: number, max: number]
  unitTxt: string
  paymentTxet: string
}

export const BY_QUANTITY = 3

const START = [4, 4]

/** By method. The wheel of highest amounts stands one step above that of the lowest. */
const wheels: Record<number, { from: number; step: number; count: number; unit: number }> = {
  1: { from: 100, step: 100, count: 10, unit: 1 },
  2: { from: 2000, step: 1000, count: 19, unit: 2 },
  [BY_QUANTITY]: { from: 10, step: 10, count: 59, unit: 3 },
}

/** The amounts on the two wheels; none when the pay is negotiable. */
export function amountsOf(method: number) {
  const wheel = wheels[method]
  if (!wheel) return []
  const lowest = Array.from({ length: wheel.count }, (_, index) => wheel.from + index * wheel.step)
  return [lowest, lowest.map((amount) => amount + wheel.step)]
}

/** The unit that a method starts with; negotiable pay keeps the last. */
export const firstUnit = (method: number, unit: number) => wheels[method]?.unit ?? unit

/** Places taken over from another method, whose wheels may be longer. */
export function placesFor(method: number, places: number[]) {
  if (!places.some(Boolean)) return START
  const last = (wheels[method]?.count ?? Infinity) - 1
  return places.map((place) => Math.min(place, last))
}

/** Where stored amounts stand on the wheels. */
export function placesOf({ method = 0, start_salary, end_salary }: Partial<Salary>) {
  const [lowest = [], highest = []] = amountsOf(method)
  const places = [lowest.indexOf(Number(start_salary)), highest.indexOf(Number(end_salary))]
  return places.includes(-1) ? START : places
}

export function salaryOf(method: number, [min = 0, max = 0]: number[], unit: number): Salary {
  const [lowest, highest] = amountsOf(method)
  return {
    method,
    unit,
    selected_values: [min, max],
    start_salary: lowest?.[min] ?? '',
    end_salary: highest?.[max] ?? '',
    unitTxt: `元/${getTypeByValue('unit', unit)}`,
    paymentTxet: getTypeByValue('method', method),
  }
}
