import dayjs from 'dayjs'

/** 05月09日08:30, from Unix seconds. */
export const postTime = (seconds: number, withClock = true) =>
  dayjs.unix(Number(seconds)).format(withClock ? 'MM月DD日HH:mm' : 'MM月DD日')

/** Of dates longer ago the year is told. */
const SAME_YEAR_DAYS = 300

/** 今天 09:32, 昨天 18:05, 05月06日 20:17, 2024年11月30日 08:15, from Unix seconds. */
export function chatTime(seconds: number, now = dayjs()) {
  const time = dayjs.unix(Number(seconds))
  const daysAgo = now.startOf('day').diff(time.startOf('day'), 'day')
  const date = ['今天', '昨天'][daysAgo] ?? time.format(daysAgo < SAME_YEAR_DAYS ? 'MM月DD日' : 'YYYY年MM月DD日')
  return `${date} ${time.format('HH:mm')}`
}

export const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** In seconds. */
export const DAY = 86_400

/** How far the servers' clock is ahead of the phone's, in milliseconds. */
let ahead = 0

/** Learns the servers' time from the date of an answer: it was written, in whole seconds, after `sent`. */
export function noteServerTime(date: string | undefined, sent: number) {
  const written = Date.parse(date ?? '')
  if (written) ahead = Math.min(Math.max(ahead, written - Date.now()), written + 1000 - sent)
}

/** Unix seconds of now by the servers' clock, which closes orders and activities. */
export const nowSeconds = () => Math.floor((Date.now() + ahead) / 1000)

/** 2027-01-31 08:30:00, from Unix seconds. */
export const dateTime = (seconds: number | string) => dayjs.unix(Number(seconds)).format('YYYY-MM-DD HH:mm:ss')

/** Servers write "no date" so. */
export const NO_DATE = '0000-00-00'

/** A record whose missing dates are empty. */
export const withoutZeroDates = <Row extends object>(row: Row) =>
  Object.fromEntries(Object.entries(row).map(([name, value]) => [name, value === NO_DATE ? '' : value])) as Row

/** A time as the servers spell it: seconds, milliseconds or a date in words; nothing for none. */
export function timeOf(value: number | string | undefined | null) {
  const number = Number(value)
  if (!value || number === 0) return
  const time = Number.isNaN(number) ? dayjs(value) : dayjs(number < 1e11 ? number * 1000 : number)
  return time.isValid() ? time : undefined
}
