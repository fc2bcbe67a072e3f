import dayjs, { type Dayjs } from 'dayjs'

/** Unix seconds, both within; 0 and 0 for all time. */
export interface TimeRange {
  start: number
  stop: number
}

export type Span = 'all' | 'today' | 'yesterday' | 'seven' | 'month'

const whole = (first: Dayjs, last = first): TimeRange => ({ start: first.startOf('day').unix(), stop: last.endOf('day').unix() })

export function rangeOf(span: Span, today = dayjs()): TimeRange {
  const ranges: Record<Span, () => TimeRange> = {
    all: () => ({ start: 0, stop: 0 }),
    today: () => whole(today),
    yesterday: () => whole(today.subtract(1, 'day')),
    seven: () => whole(today.subtract(6, 'day'), today),
    month: () => whole(today.startOf('month'), today.endOf('month')),
  }
  return ranges[span]()
}

/** Of days as "2027-01-31", in whichever order; one of them may be missing. */
export function rangeBetween(...days: string[]) {
  const known = days.filter(Boolean).sort()
  return whole(dayjs(known[0]), dayjs(known.at(-1)))
}

/** "01/28-01/31", or "01/28" for a single day. */
export const daysText = (...days: string[]) =>
  [...new Set(days.filter(Boolean).sort())].map((day) => day.slice(5).replace('-', '/')).join('-')
