import { buyer } from '../../../src/mall/endpoints/buyer'
import type { ExtraField } from '../../../src/mall/endpoints/orders'
import { unixNow } from '../../core/clock'
import { done, fail } from '../../core/handle'
import { friendsOf } from '../../members/friendData'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { buyerOf } from './buyerData'
import { commissionLeft, earnedBy, friendOrders } from './commission'
import { unreadOf } from './news'

const levels = [
  { grade: 1, name: '普通会员', color: '#8592a4', exp_num: 0 },
  { grade: 2, name: '白银会员', color: '#6b7f99', exp_num: 300 },
  { grade: 3, name: '黄金会员', color: '#b8862d', exp_num: 1000 },
  { grade: 4, name: '铂金会员', color: '#3b6fb5', exp_num: 5000 },
  { grade: 5, name: '钻石会员', color: '#6a4fd0', exp_num: 20_000 },
]

export const levelOf = (exp: number) => levels.filter(({ exp_num }) => exp_num <= exp).at(-1)!

const nextOf = (grade: number) => levels.find((level) => level.grade === grade + 1)

const registerFields: ExtraField[] = [
  { info: '工种', format: 'text', required: 0, tip: '例如木工、钢筋工', value: '' },
  { info: '从业年限', format: 'num', required: 0, tip: '请填写年数', value: '' },
  { info: '常驻工地', format: 'address', required: 0, tip: '请填写工地地址', value: '' },
]

handleMall(buyer.userEdit, ({ query, member, db }) => {
  const nickname = String(query.nickname ?? '').trim() || fail(400, '用户姓名不能为空')
  Object.assign(member, { nickname, member_avatar: query.avatar })
  buyerOf(db, member.member_id).extend_info = query.extend_info ?? []
  return done(null, '修改成功')
})

handleMall(buyer.getUserInfo, ({ member, db }) => {
  const uid = member.member_id
  const { bar_code, now_money, integral, exp, is_money_level, extend_info } = buyerOf(db, uid)
  const level = levelOf(exp)
  const coupons = db.heldCoupons.filter((held) => held.uid === uid && !held.order_id && held.end_time > unixNow()).length
  const collected = (kind: string) => db.mallCollections.filter((each) => each.uid === uid && each.category === kind).length
  const cards = db.mallOrders.filter((order) => order.uid === uid && order.paid && order.status >= 0 && [4, 5].includes(order.product_type))
  return {
    uid,
    nickname: member.nickname,
    avatar: member.member_avatar,
    phone: member.member_mobile,
    bar_code,
    now_money: moneyText(now_money),
    integral,
    couponCount: coupons,
    is_money_level,
    vip: is_money_level,
    vip_name: level.name,
    vip_discount: is_money_level ? '9' : '',
    level: level.grade,
    level_status: 1,
    exp: moneyText(exp),
    next_exp: nextOf(level.grade)?.exp_num ?? level.exp_num,
    member_func_status: 1,
    service_num: unreadOf(db, uid),
    commissionCount: moneyText(commissionLeft(db, member)),
    card_sum: cards.length,
    collectProductCount: collected('product'),
    collectVideoCount: collected('video'),
    visit_num: db.goodsVisits.filter((visit) => visit.uid === uid).length,
    brokerage_price: moneyText(earnedBy(db, member)),
    spread_user_count: friendsOf(db, member).length,
    spread_order_count: friendOrders(db, member).length,
    coupon_num: coupons,
    collectCount: collected('product') + collected('video'),
    register_extend_info: registerFields,
    extend_info,
  }
})

handleMall(buyer.getlevelInfo, ({ member, db }) => {
  const { exp } = buyerOf(db, member.member_id)
  return {
    level_info: { grade: levelOf(exp).grade },
    level_list: levels.map((level) => ({ ...level, lack_exp_num: Math.max((nextOf(level.grade)?.exp_num ?? 0) - exp, 0) })),
  }
})
