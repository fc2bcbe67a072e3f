import { endpoints } from '../../src/api/endpoints/all'
import type { CashPrize, Invited, Recharge } from '../../src/api/types/wallet'
import { clockText, day, dayOf, hour, unixNow } from '../core/clock'
import { seed } from '../core/db'
import { handle } from '../core/handle'
import { pageOf } from '../core/paging'
import { friendsOf } from '../members/friendData'
import { memberByPart } from '../members/memberData'
import { memberById } from '../members/profiles'

const { index, me } = endpoints

declare module '../core/db' {
  interface Db {
    recharges: (Recharge & { member_id: number })[]
    cashPrizes: (CashPrize & { member_id: number })[]
  }
}

const pointsOffers = [
  [100, '10.00'],
  [300, '28.00'],
  [500, '45.00'],
  [1000, '88.00'],
  [3000, '258.00'],
  [5000, '398.00'],
] as const

const offers = pointsOffers.map(([integral, price], place) => ({ id: place + 1, integral, price }))

seed('recharges', [], (db, random) => {
  const { member_id } = memberByPart(db, 'worker')
  for (let count = 0; count < 14; count++) {
    const payment_time = unixNow() - count * 11 * day - random.int(0, 20) * hour
    db.recharges.push({ ...random.pick(offers), id: 901 + count, member_id, payment_time })
  }
})

seed('cashPrizes', [], (db) => {
  const { member_id } = memberByPart(db, 'worker')
  const won: [amount: number, state: string, benefit_name?: string][] = [
    [188, 'WAIT_USER_CONFIRM'],
    [1, 'unclaimed', '七日任务第3天奖励'],
    [660, 'SUCCESS', '邀请工友注册'],
    [88, 'SUCCESS'],
    [200, 'FAIL', '注册奖励'],
  ]
  for (const [place, [amount, state, benefit_name]] of won.entries()) {
    const created_at = clockText(unixNow() - place * 3 * day - 5 * hour)
    db.cashPrizes.push({ id: 501 + place, member_id, amount, state, created_at, job_benefit: benefit_name ? { benefit_name } : null })
  }
})

handle(me.rechargeList, () => offers)

handle(me.rechargeRecord, ({ query, member, db }) =>
  pageOf(
    db.recharges.filter(({ member_id }) => member_id === member.member_id),
    query,
  ),
)

const CASHABLE = ['WAIT_USER_CONFIRM', 'FAIL', 'unclaimed']
const sum = (prizes: CashPrize[]) => prizes.reduce((total, { amount }) => total + amount, 0)

handle(index.my_draw_lottery_list, ({ member, db }) => {
  const data = db.cashPrizes.filter(({ member_id }) => member_id === member.member_id)
  const waiting = data.filter(({ state }) => CASHABLE.includes(state))
  return { data, wait_num: waiting.length, wait_money: sum(waiting), total_money: sum(data) }
})

/** Friends of the promoter, and those whom these have brought in turn. */
handle(index.identity_inv_list, ({ query, member, db }) => {
  const own = friendsOf(db, member)
  const invited = [...own, ...own.flatMap((friend) => friendsOf(db, friend))]
    .filter(({ time }) => dayOf(time) >= query.s_time && dayOf(time) <= query.e_time)
    .sort((one, other) => other.time - one.time)
    .map(({ member_id, inviter_id, time }): Invited => {
      const { member_avatar, nickname } = memberById(db, member_id)
      return {
        member_id,
        member_avatar,
        member_nickname: nickname,
        member_addtime: time,
        inviter_id,
        identity_inv_member_id: member.member_id,
      }
    })
  return { list: pageOf(invited, query), member_identity_total_earned: (invited.length * 1.5).toFixed(2) }
})
