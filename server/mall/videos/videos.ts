import { type VideoItem, videos } from '../../../src/mall/endpoints/videos'
import { clockText } from '../../core/clock'
import type { Db } from '../../core/db'
import { fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { asGoods } from '../goods/answers'
import { goodsById } from '../goods/goodsData'
import { collect, collectionOf } from '../goods/markData'
import { handleComments } from '../comments'
import { handleMall } from '../handle'
import { setLike } from '../likes'
import { rowsOf } from '../paging'
import { sellerName } from '../shops/shopData'
import { type StoredVideo, videoById, videoCover } from './videoData'

const NEWEST = 2

const needVideo = (db: Db, id: unknown) => videoById(db, id) ?? fail(400, '视频不存在')
const likesOf = ({ likes, liked }: StoredVideo) => likes + liked.length
const commentsOf = (db: Db, id: number) => db.videoComments.filter(({ subject }) => subject === id)

function asItem(db: Db, video: StoredVideo, member: Member | null): VideoItem {
  const { id, clip, type_name, desc, store_id, liked, collects, time } = video
  const uid = member?.member_id ?? 0
  const author = sellerName(db, store_id)
  return {
    id,
    type_name,
    desc,
    image: videoCover(video),
    url: `/clips/${clip}.mp4`,
    like_num: likesOf(video),
    is_like: liked.includes(uid),
    collect_num: collects + db.mallCollections.filter(({ category, link_id }) => category === 'video' && link_id === id).length,
    is_collect: Boolean(collectionOf(db, uid, id, 'video')),
    comment_num: commentsOf(db, id).length,
    type: store_id ? 1 : 0,
    relation_id: store_id,
    author,
    author_image: `/images/company/logo.svg?name=${encodeURIComponent(author)}`,
    time: clockText(time).slice(5, 10),
  }
}

/** The video that somebody has come for is the first one, whatever the order; the others follow it. */
function feed(db: Db, { id, order_type }: { id?: unknown; order_type: unknown }) {
  const sorted = [...db.mallVideos].sort((one, other) => (Number(order_type) === NEWEST ? other.time - one.time : one.id - other.id))
  const wanted = videoById(db, id)
  return wanted ? [wanted, ...sorted.filter((video) => video !== wanted)] : sorted
}

handleMall(videos.videoList, ({ query, member, db }) => rowsOf(feed(db, query), query).map((video) => asItem(db, video, member)))

handleMall(videos.videoInfo, ({ query, db }) => {
  const video = needVideo(db, query.id)
  const place = [...db.mallVideos].sort((one, other) => likesOf(other) - likesOf(one)).indexOf(video) + 1
  return { recommend: { id: video.id, desc: place <= 3 ? `本周最受喜欢 第${place}名` : '' } }
})

handleMall(videos.videoProduct, ({ query, db }) => {
  const list = needVideo(db, query.id).goods.map((id) => asGoods(db, goodsById(db, id)!))
  return { count: list.length, list }
})

/** The second time takes it back. */
handleMall(videos.markeVideo, ({ query, member, db }) => {
  const video = needVideo(db, query.id)
  const { member_id } = member
  if (query.type === 'like') setLike(video, member, !video.liked.includes(member_id))
  if (query.type === 'collect') {
    const known = collectionOf(db, member_id, video.id, 'video')
    if (known) db.mallCollections = db.mallCollections.filter((entry) => entry !== known)
    else collect(db, member_id, video.id, 'video')
  }
  return null
})

handleComments(
  'videoComments',
  { read: videos.getVideoComments, add: videos.postVideoComment, like: videos.postVideoCommentLike },
  needVideo,
)
