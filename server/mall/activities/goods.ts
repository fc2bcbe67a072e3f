import { activities, type ActivityDetail, type ActivityGoods } from '../../../src/mall/endpoints/activities'
import { day, unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { asGoods } from '../goods/answers'
import { detailOf } from '../goods/details'
import { cheapest, goodsById, type StoredGoods } from '../goods/goodsData'
import { onShelf } from '../goods/search'
import { handleMall } from '../handle'
import { moneyText } from '../money'
import { rowsOf } from '../paging'
import { activityById, isRunning, slotNow, type StoredActivity, timesOf } from './activityData'
import { openGroups } from './groups'

const PRESALE = 6

/** Presale goods are sold a fortnight ahead. */
const presaleEnd = ({ id }: StoredGoods) => unixNow() - (unixNow() % day) + (3 + (id % 11)) * day

function asActivityGoods(db: Db, activity: StoredActivity): ActivityGoods {
  const goods = goodsById(db, activity.product_id)!
  const { type, id, time_id, price, stock, people } = activity
  return {
    ...asGoods(db, goods),
    price: moneyText(price),
    vip_price: 0,
    store_label: [],
    ot_price: moneyText(cheapest(goods).price),
    stock,
    activity: { type, id, ...(time_id && { time: time_id }) },
    stop_time: timesOf(activity).stop_time,
    ...(people && { people }),
  }
}

handleMall(activities.getActivityList, ({ query, db }) => {
  const type = Number(query.type)
  if (type === PRESALE) {
    const ahead = onShelf(db).filter(({ is_presale_product }) => is_presale_product)
    return rowsOf(ahead, query).map((goods) => ({ ...asGoods(db, goods), stop_time: presaleEnd(goods) }))
  }
  const slot = Number(query.time_id) || slotNow()
  const found = db.mallActivities.filter(
    (activity) =>
      activity.type === type &&
      (type === 1 ? activity.time_id === slot : isRunning(activity)) &&
      goodsById(db, activity.product_id)!.is_show,
  )
  return rowsOf(found, query).map((activity) => asActivityGoods(db, activity))
})

/** All specs cost the same in an activity, and none has more than the activity itself. */
function activityDetail(db: Db, activity: StoredActivity, member: Member | null): ActivityDetail {
  const detail = detailOf(db, goodsById(db, activity.product_id)!, member)
  const { price, integral, stock, quota, num, people } = activity
  const productValue = Object.fromEntries(
    Object.entries(detail.productValue).map(([name, spec]) => [
      name,
      { ...spec, price: moneyText(price), vip_price: 0, stock: Math.min(spec.stock, stock) },
    ]),
  )
  return {
    ...detail,
    ...asActivityGoods(db, activity),
    id: detail.id,
    productValue,
    discount: [],
    ...(integral && { integral }),
    quota,
    ...(num && { num }),
    ...timesOf(activity),
    ...(people && { pinkList: openGroups(db, activity) }),
  }
}

handleMall(activities.getActivityDetail, ({ query, member, db }) => {
  if (Number(query.type) === PRESALE) {
    const goods = goodsById(db, query.id)
    return goods?.is_show ? { ...detailOf(db, goods, member), stop_time: presaleEnd(goods) } : fail(400, '商品已下架')
  }
  const activity = activityById(db, query.id)
  return activity?.type === Number(query.type) ? activityDetail(db, activity, member) : fail(400, '活动不存在')
})
