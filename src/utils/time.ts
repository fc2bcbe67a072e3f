import dayjs from 'dayjs'

/** Servers write "no date" so. */
export const NO_DATE = '0000-00-00'

/** As servers spell it: seconds, milliseconds or a date in words. */
export type Time = number | string | undefined | null

/** Nothing for no time. */
export function timeOf(value: Time) {
  const number = Number(value)
  if (!value || number === 0 || String(value).startsWith(NO_DATE)) return
  const time = Number.isNaN(number) ? dayjs(value) : dayjs(number < 1e11 ? number * 1000 : number)
  return time.isValid() ? time : undefined
}

/** Unix seconds; 0 for no time. */
export const secondsOf = (value: Time) => timeOf(value)?.unix() ?? 0

const written = (format: string) => (value: Time) => timeOf(value)?.format(format) ?? ''

/** 05月09日08:30 */
export const postTime = written('MM月DD日HH:mm')
/** 05月09日 */
export const postDay = written('MM月DD日')
/** 2027-01-31 08:30:00 */
export const dateTime = written('YYYY-MM-DD HH:mm:ss')

/** Of dates longer ago the year is told. */
const SAME_YEAR_DAYS = 300

/** 今天 09:32, 昨天 18:05, 05月06日 20:17, 2024年11月30日 08:15 */
export function chatTime(value: Time, now = dayjs()) {
  const time = timeOf(value)
  if (!time) return ''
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
