import { collections } from '../../../src/mall/endpoints/collections'
import { dayOf } from '../../core/clock'
import { done } from '../../core/handle'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import { asGoods } from './answers'
import { videoById, videoCover } from '../videos/videoData'
import { goodsById, stockOf } from './goodsData'
import { collect } from './markData'

const numbers = (ids: unknown) => [ids].flat().map(Number)

handleMall(collections.collectAdd, ({ query, member, db }) =>
  done({ ids: numbers(query.ids).map((id) => collect(db, member.member_id, id, query.category)) }, '收藏成功'),
)

handleMall(collections.collectDel, ({ query, member, db }) => {
  const ids = numbers(query.ids)
  db.mallCollections = db.mallCollections.filter(({ id, uid }) => uid !== member.member_id || !ids.includes(id))
  return done(null, '取消收藏成功')
})

handleMall(collections.getCollectUserList, ({ query, member, db }) => {
  const own = db.mallCollections.filter(({ uid, category }) => uid === member.member_id && category === query.category)
  if (query.category === 'video') {
    const list = rowsOf(own, query).map(({ id, link_id }) => {
      const video = videoById(db, link_id)!
      return { id, video_id: video.id, image: videoCover(video), like_num: video.likes + video.liked.length }
    })
    return { count: own.length, list }
  }
  const list = rowsOf(own, query).map(({ id, link_id }) => {
    const goods = goodsById(db, link_id)!
    const { image, activity_frame, store_name, store_label, price, vip_price } = asGoods(db, goods)
    return { id, product_id: goods.id, image, activity_frame, store_name, store_label, is_show: goods.is_show, price, vip_price }
  })
  return { count: own.length, list }
})

handleMall(collections.getVisitList, ({ query, member, db }) => {
  const own = db.goodsVisits.filter(({ uid }) => uid === member.member_id)
  const page = rowsOf(own, query)
  const days = [...new Set(page.map(({ time }) => dayOf(time)))]
  const list = days.map((time) => ({
    time,
    picList: page
      .filter((visit) => dayOf(visit.time) === time)
      .map(({ id, product_id }) => {
        const goods = goodsById(db, product_id)!
        return {
          id,
          product_id,
          image: goods.image,
          stock: stockOf(goods),
          is_show: goods.is_show,
          product_price: asGoods(db, goods).price,
        }
      }),
  }))
  return { count: own.length, list }
})

handleMall(collections.visitDel, ({ query, member, db }) => {
  const ids = numbers(query.ids)
  db.goodsVisits = db.goodsVisits.filter(({ id, uid }) => uid !== member.member_id || !ids.includes(id))
  return done(null, '删除成功')
})
