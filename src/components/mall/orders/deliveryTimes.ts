import dayjs, { type Dayjs } from 'dayjs'

export interface DayOption {
  mainText: string
  subText: string
  /** Milliseconds. */
  timestamp: number
}

export interface SlotOption {
  mainText: string
  /** "immediate", or the day's place and the slot's number. */
  value: string
}

const SLOT_HOURS = 2
const SLOTS = 12
const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']
const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`

export function daysFrom(now: Dayjs, count: number): DayOption[] {
  return Array.from({ length: count }, (_, index) => {
    const day = now.add(index, 'day')
    const mainText = ['今天', '明天'][index] ?? `${day.month() + 1}月${day.date()}日`
    return { mainText, subText: `(${weekdays[day.day()]})`, timestamp: day.valueOf() }
  })
}

/** Today begins with a delivery at once, and leaves out what has begun already. */
export function slotsOf(day: number, now: Dayjs): SlotOption[] {
  const slots = Array.from({ length: SLOTS }, (_, slot) => ({
    hour: slot * SLOT_HOURS,
    mainText: `${clock(slot * SLOT_HOURS)}-${clock((slot + 1) * SLOT_HOURS)}`,
    value: `${day}-${slot}`,
  }))
  const left = slots.filter(({ hour }) => day > 0 || hour >= now.hour()).map(({ mainText, value }) => ({ mainText, value }))
  return day > 0 ? left : [{ mainText: '立即送出', value: 'immediate' }, ...left]
}

export const timesNow = () => dayjs()
