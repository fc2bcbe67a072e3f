import { endpoints } from '../../src/api/endpoints/all'
import { clockText, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { fail, handle } from '../core/handle'

const { me } = endpoints
const POINTS = 5
const DAYS_BEFORE = 5

declare module '../core/db' {
  interface Db {
    /** Members who have signed in today. */
    signedToday: Set<number>
  }
}

seed('signedToday', new Set())

handle(me.signInfo, ({ member, db }) => {
  const is_sign = db.signedToday.has(member.member_id) ? 1 : 0
  const days = DAYS_BEFORE + is_sign
  return {
    days,
    xday: 7 - days,
    ewjf: 20,
    nums: 3286,
    is_sign,
    con: '每日签到可得积分，连续签到 7 天另得 20 积分，积分可用于查看联系方式。',
  }
})

handle(me.signList, ({ member, db }) => {
  const now = clockText(unixNow())
  const [year, month, today] = now.slice(0, 10).split('-').map(Number)
  const last = new Date(Date.UTC(year, month, 0)).getUTCDate()
  const startWeek = new Date(Date.UTC(year, month - 1, 1)).getUTCDay()
  const isSigned = (date: number) =>
    date < today ? date >= today - DAYS_BEFORE : date === today && db.signedToday.has(member.member_id)
  return {
    month: `${year}年${month}月`,
    list: Array.from({ length: last }, (_, index) => ({
      day: index + 1,
      now: index + 1 === today,
      is_sign: isSigned(index + 1) ? 1 as const : 0 as const,
    })),
    startWeek,
    endWeek: (7 - ((startWeek + last) % 7)) % 7,
  }
})

handle(me.sign, ({ member, db }) => {
  if (db.signedToday.has(member.member_id)) fail(100, '今天已签到')
  db.signedToday.add(member.member_id)
  member.member_points += POINTS
})
