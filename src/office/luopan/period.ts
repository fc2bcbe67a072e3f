import dayjs from 'dayjs'

export const YEAR = 1
export const QUARTER = 2
export const CUSTOM = 3

/** From a day to a day, as "2027-01-31", and how it was chosen. */
export interface Period {
  mode: typeof YEAR | typeof QUARTER | typeof CUSTOM
  /** 1 to 4. */
  quarter: number
  start: string
  end: string
}

const DAY = 'YYYY-MM-DD'
const untouched = { mode: YEAR, quarter: 1 } as const

/** Today and the six days before. */
export const lastWeek = (today = dayjs()): Period => ({
  ...untouched,
  start: today.subtract(6, 'day').format(DAY),
  end: today.format(DAY),
})

/** This month and the five before, whole. */
export const lastMonths = (today = dayjs()): Period => ({
  ...untouched,
  start: today.startOf('month').subtract(5, 'month').format(DAY),
  end: today.endOf('month').format(DAY),
})

export const quarterNames = ['一季度', '二季度', '三季度', '四季度']

/** How many quarters of a year have ended. */
export function endedQuarters(year: number, today = dayjs()) {
  if (year !== today.year()) return year < today.year() ? 4 : 0
  return Math.floor(today.month() / 3)
}

export const yearPeriod = (year: number): Period => ({ mode: YEAR, quarter: 1, start: `${year}-01-01`, end: `${year}-12-31` })

export function quarterPeriod(year: number, quarter: number): Period {
  const last = dayjs(new Date(year, quarter * 3 - 1))
  return { mode: QUARTER, quarter, start: last.subtract(2, 'month').format(DAY), end: last.endOf('month').format(DAY) }
}

/** Whole months, as "2027-01". */
export const customPeriod = (from: string, to: string): Period => ({
  mode: CUSTOM,
  quarter: 1,
  start: `${from}-01`,
  end: dayjs(`${to}-01`).endOf('month').format(DAY),
})

/** "2024年", "2024年二季度" */
export const periodName = ({ mode, quarter, start }: Period) => `${start.slice(0, 4)}年${mode === QUARTER ? quarterNames[quarter - 1] : ''}`
