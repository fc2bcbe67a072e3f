import dayjs from 'dayjs'

/** From a day to a day, as "2027-01-31"; either may be open. */
export interface DateRange {
  start: string
  end: string
}

/** "2027-01-01至2027-01-31"; empty while both are open. */
export const rangeText = ({ start, end }: DateRange) => (start && end ? `${start}至${end}` : start ? `${start}起` : end && `截至${end}`)

interface Span {
  days?: number
  months?: number
  years?: number
}

/** Ranges that end today. A day that the month before lacks runs over into the next one. */
export function untilToday({ days = 0, months = 0, years = 0 }: Span, today = new Date()): DateRange {
  const start = new Date(today.getFullYear() - years, today.getMonth() - months, today.getDate() - days)
  return { start: dayjs(start).format('YYYY-MM-DD'), end: dayjs(today).format('YYYY-MM-DD') }
}

export interface Preset {
  text: string
  span: Span
}

export const longPresets: Preset[] = [
  { text: '近一月', span: { months: 1 } },
  { text: '近一年', span: { years: 1 } },
  { text: '近三年', span: { years: 3 } },
  { text: '近五年', span: { years: 5 } },
]

export const shortPresets: Preset[] = [
  { text: '近7天', span: { days: 7 } },
  { text: '近半月', span: { days: 15 } },
  { text: '近1月', span: { months: 1 } },
]
