import { endpoints } from '../../src/api/endpoints/all'
import { clockText, dayNumber, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail, handle } from '../core/handle'
import { stateOf } from '../core/rows'
import type { Member } from '../members/memberData'

const { me } = endpoints
const POINTS = 5
const WEEK = 7

declare module '../core/db' {
  interface Db {
    /** Numbers of the days on which members have signed in, the last one last. */
    signedDays: Map<number, number[]>
  }
}

seed('signedDays', new Map())

const today = () => dayNumber(unixNow())

/** Everybody has come here for some days. */
const daysOf = (db: Db, member: Member) =>
  stateOf(
    db.signedDays,
    member,
    [5, 4, 3, 2, 1].map((ago) => today() - ago),
  )

/** Without a gap, until today or yesterday. */
function streakOf(days: number[]) {
  let last = days.includes(today()) ? today() : today() - 1
  let length = 0
  while (days.includes(last--)) length++
  return length
}

handle(me.signInfo, ({ member, db }) => {
  const signed = daysOf(db, member)
  const days = streakOf(signed)
  return {
    days,
    xday: WEEK - (days % WEEK),
    ewjf: 20,
    nums: 3286,
    is_sign: signed.includes(today()) ? 1 : 0,
    con: '每日签到可得积分，连续签到 7 天另得 20 积分，积分可用于查看联系方式。',
  }
})

handle(me.signList, ({ member, db }) => {
  const now = clockText(unixNow())
  const [year = 0, month = 0, date = 0] = now.slice(0, 10).split('-').map(Number)
  const last = new Date(Date.UTC(year, month, 0)).getUTCDate()
  const startWeek = new Date(Date.UTC(year, month - 1, 1)).getUTCDay()
  const signed = daysOf(db, member)
  return {
    month: `${year}年${month}月`,
    list: Array.from({ length: last }, (_, index) => ({
      day: index + 1,
      now: index + 1 === date,
      is_sign: signed.includes(today() + index + 1 - date) ? (1 as const) : (0 as const),
    })),
    startWeek,
    endWeek: (7 - ((startWeek + last) % 7)) % 7,
  }
})

handle(me.sign, ({ member, db }) => {
  const signed = daysOf(db, member)
  if (signed.includes(today())) fail(100, '今天已签到')
  signed.push(today())
  member.member_points += POINTS
})
