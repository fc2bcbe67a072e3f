import { DAY, secondsOf } from './time'

/** The method of a pay that is still to be agreed on, 面议. */
export const NEGOTIABLE = 4

const texts = {
  /** How the pay is settled. */
  method: ['日结', '月结', '计量', '面议'],
  unit: ['日', '月', '件', '平方', '立方'],
  job_cycle: ['长期', '短期', '长短皆可'],
  job_mode: ['点工', '包工', '点包皆可'],
  job_personnel: ['个人', '班组', '突击队'],
  job_level: ['小工', '中工', '大工'],
  people_num: ['1-2人', '3-5人', '6-10人', '11-20人', '20人以上'],
  duration: ['1-4天', '5-14天', '15-30天', '1-2个月', '长期', '面议'],
} as const

export type DictGroup = keyof typeof texts

/** The text of a recruitment code (from 1), '' for a code that the group lacks. */
export function getTypeByValue(group: DictGroup, code: number | string | undefined | null): string {
  return texts[group]?.[Number(code) - 1] ?? ''
}

/** The group's codes with their texts, for pickers. */
export const dictOptions = (group: DictGroup) => texts[group].map((text, index) => ({ value: index + 1, text }))

/** How lately someone was active. */
export function checkTimestampDifference(time: number | undefined | null) {
  const seconds = secondsOf(time)
  const midnight = new Date().setHours(0, 0, 0, 0) / 1000
  if (Math.floor(Date.now() / 1000) - seconds <= 1800) return '在线'
  if (seconds >= midnight) return '今日活跃'
  if (seconds >= midnight - 3 * DAY) return '3天内活跃'
  return '3天前活跃'
}
