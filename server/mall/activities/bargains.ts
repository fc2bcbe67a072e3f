import { activities } from '../../../src/mall/endpoints/activities'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { detailOf } from '../goods/details'
import { cheapest, goodsById } from '../goods/goodsData'
import { handleMall } from '../handle'
import { moneyText, sumOf } from '../money'
import { activityById, isRunning, type StoredActivity } from './activityData'
import { bargainsOf, cutPrice, isDone, orderOf, startBargain, sumToCut } from './bargainData'

/** It can't be paid any more. */
const ORDERED = 3

function bargainGoods(db: Db, id: unknown) {
  const activity = activityById(db, id)
  return activity?.type === 2 ? activity : fail(400, '砍价活动不存在')
}

const memberById = (db: Db, uid: unknown) => db.members.find(({ member_id }) => member_id === Number(uid))
const latest = (db: Db, activity: StoredActivity, uid: unknown) => bargainsOf(db, activity, uid).at(-1)

const rules =
  '<p>1. 选择商品发起砍价，自己先砍第一刀。</p><p>2. 把砍价分享给好友，每位好友只能帮砍一次，金额随机。</p><p>3. 活动结束前砍到最低价，即可以最低价购买；逾期未砍成或未付款，砍价失效。</p><p>4. 商品数量有限，售完即止。</p>'

handleMall(activities.getBargainDetail, ({ query, member, db }) => {
  const activity = bargainGoods(db, query.id)
  const goods = goodsById(db, activity.product_id)!
  const own = member ? bargainsOf(db, activity, member.member_id) : []
  return {
    payCount: activity.quota - activity.stock,
    bargain: {
      title: goods.store_name,
      small_image: goods.image,
      image: goods.image,
      price: moneyText(cheapest(goods).price),
      description: detailOf(db, goods, member).description,
      rule: rules,
      attr: { product_stock: Math.min(goods.specs[0].stock, activity.stock), quota: activity.stock },
      stop_time: activity.stop_time,
      product_id: goods.id,
      num: activity.num,
      unit_name: goods.unit_name,
      is_bargain: false,
    },
    ...(member && { userInfo: { uid: member.member_id } }),
    bargainSumCount: own.filter((bargain) => orderOf(db, bargain)).length,
    userBargainStatus: own.length,
  }
})

handleMall(activities.postBargainStart, ({ query, member, db }) => {
  const activity = bargainGoods(db, query.id)
  if (!isRunning(activity)) fail(400, '活动已结束')
  const own = bargainsOf(db, activity, member.member_id)
  if (own.some((bargain) => !orderOf(db, bargain))) fail(400, '您已经发起过砍价')
  if (own.length >= activity.num) fail(400, `每人限购${activity.num}件`)
  startBargain(db, activity, member.member_id)
  return done({}, '参与成功')
})

const hasCut = ({ member_id }: Member, bargain: ReturnType<typeof latest>) => Boolean(bargain?.cuts.some(({ uid }) => uid === member_id))

handleMall(activities.postBargainHelp, ({ query, member, db }) => {
  const activity = bargainGoods(db, query.bargainId)
  const bargain = latest(db, activity, query.bargainUserUid) ?? fail(400, '好友还没有发起砍价')
  if (!isRunning(activity)) fail(400, '活动已结束')
  if (hasCut(member, bargain)) fail(400, '您已经帮好友砍过了')
  if (isDone(bargain)) fail(400, '好友已砍价成功')
  cutPrice(db, activity, bargain, member.member_id)
  return done({}, '砍价成功')
})

handleMall(activities.postBargainHelpPrice, ({ query, member, db }) => {
  const bargain = latest(db, bargainGoods(db, query.bargainId), query.bargainUserUid)
  const cut = bargain?.cuts.find(({ uid }) => uid === member.member_id) ?? fail(400, '您还没有砍价')
  return { price: moneyText(cut.price) }
})

handleMall(activities.postBargainHelpCount, ({ query, member, db }) => {
  const activity = bargainGoods(db, query.bargainId)
  const bargain = latest(db, activity, query.bargainUserUid)
  const whole = sumToCut(db, activity)
  const cut = sumOf(bargain?.cuts ?? [], ({ price }) => price)
  return {
    alreadyPrice: moneyText(cut),
    price: moneyText(whole - cut),
    pricePercent: Math.round((cut / whole) * 100),
    count: Math.max((bargain?.cuts.length ?? 0) - 1, 0),
    userBargainStatus: !hasCut(member, bargain),
    status: bargain && orderOf(db, bargain) ? ORDERED : 1,
  }
})

handleMall(activities.postBargainHelpList, ({ query, db }) => {
  const { offset = 0, limit = 20 } = query
  const bargain = latest(db, bargainGoods(db, query.bargainId), query.bargainUserUid)
  const byFriends = bargain?.cuts.filter(({ uid }) => uid !== bargain.uid) ?? []
  return [...byFriends]
    .reverse()
    .slice(Number(offset), Number(offset) + Number(limit))
    .map(({ uid, price, time }) => {
      const { nickname, member_avatar } = memberById(db, uid)!
      return { avatar: member_avatar, nickname, add_time: clockText(time), price: moneyText(price) }
    })
})

handleMall(activities.postBargainStartUser, ({ query, db }) => {
  const { nickname, member_avatar } = memberById(db, query.bargainUserUid) ?? fail(400, '好友不存在')
  return { avatar: member_avatar, nickname }
})

handleMall(activities.postBargainShare, () => null)

handleMall(activities.getBargainPosterData, ({ query, member, db }) => {
  const activity = bargainGoods(db, query.id)
  const { image, store_name } = goodsById(db, activity.product_id)!
  const address = `/#/pages_d/activity/goods_bargain_details/index?id=${activity.id}&spid=${member.member_id}`
  return {
    url: `/images/code/1.svg?name=${encodeURIComponent(address)}`,
    image,
    title: store_name,
    label: `最低可砍至${moneyText(activity.price)}元`,
    msg: '帮我砍一刀，一起省钱',
    price: moneyText(activity.price),
  }
})
