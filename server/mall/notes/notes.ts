import { type Note, notes } from '../../../src/mall/endpoints/notes'
import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import type { Member } from '../../members/memberData'
import { asGoods } from '../goods/answers'
import { goodsById } from '../goods/goodsData'
import { commentById, handleComments } from '../comments'
import { handleMall } from '../handle'
import { setLike } from '../likes'
import { rowsOf } from '../paging'
import { ordersNow } from '../orders/life'
import { agoText, authorKey, authorOf, follows, isPublic, noteById, type StoredNote, topics, uidOf, VIDEO } from './noteData'

handleMall(notes.communityConfigApi, () => ({
  community_status: 1,
  community_comment_status: 1,
  community_comment_add: 1,
  community_integral_num: 20,
  community_exp_num: 5,
}))

handleMall(notes.communityTopicApi, () => topics)

const commentsOn = (db: Db, { id }: StoredNote) => db.noteComments.filter(({ subject }) => subject === id)

function asNote(db: Db, note: StoredNote, member: Member | null): Note {
  const uid = member?.member_id ?? 0
  const { id, content_type, image, slider_image, video_url, title, content, is_verify, liked, likes, shares, time } = note
  return {
    id,
    content_type,
    image,
    slider_image,
    video_url,
    title,
    content,
    topic: topics.filter((topic) => note.topic_id.includes(topic.id)).map(({ id: topicId, name }) => ({ id: topicId, name })),
    is_verify,
    ...authorOf(db, note.uid),
    ...authorKey(note.uid),
    is_follow: follows(db, uid, note.uid),
    is_like: liked.includes(uid),
    like_num: likes + liked.length,
    comment_num: commentsOn(db, note).length,
    share_num: shares,
    time_text: agoText(time),
  }
}

/** The notes behind each list; `id` names an author, or the video to begin with. */
const lists: Record<string, (db: Db, uid: number, id: number) => StoredNote[]> = {
  follow: (db, uid) => db.notes.filter((note) => isPublic(note) && follows(db, uid, note.uid)),
  discover: (db) => db.notes.filter(isPublic),
  video(db, _, id) {
    const all = db.notes.filter((note) => isPublic(note) && note.content_type === VIDEO)
    const first = all.find((note) => note.id === id)
    return first ? [first, ...all.filter((note) => note !== first)] : all
  },
  works: (db, uid, id) => db.notes.filter((note) => note.uid === id && (id === uid || isPublic(note))),
  likes: (db, _, id) => db.notes.filter((note) => isPublic(note) && note.liked.includes(id)),
}

handleMall(notes.communityListApi, ({ query, member, db }) => {
  const { type, topic_id, keyword = '' } = query
  const found = (lists[type] ?? lists.discover!)(db, member?.member_id ?? 0, uidOf(query))
    .filter((note) => !Number(topic_id) || note.topic_id.includes(Number(topic_id)))
    .filter((note) => `${note.title}${note.content}${authorOf(db, note.uid).author}`.includes(String(keyword).trim()))
  return rowsOf(found, query).map((note) => asNote(db, note, member))
})

handleMall(notes.communityInfoApi, ({ query, member, db }) => {
  const note = noteById(db, query.id)
  if (!isPublic(note) && note.uid !== member?.member_id) fail(400, '内容不存在')
  const product = note.product_id.flatMap((id) => {
    const goods = goodsById(db, id)
    return goods ? [{ id, image: goods.image, store_name: goods.store_name, price: asGoods(db, goods).price }] : []
  })
  return { ...asNote(db, note, member), product, refusal: note.refusal }
})

const own = (db: Db, { member_id }: Member, id: unknown) => {
  const note = noteById(db, id)
  return note.uid === member_id ? note : fail(400, '内容不存在')
}

const REVIEW_SECONDS = 20

handleMall(notes.communitySaveApi, ({ query, member, db }) => {
  const { content_type, slider_image = [], video_url = '', image, title = '', content = '', topic_id = [], product_id = [] } = query
  if (Number(content_type) === VIDEO ? !video_url : !slider_image.length) fail(400, '请添加照片或视频')
  if (!title.trim()) fail(400, '请填写标题')
  const fields = {
    content_type: Number(content_type),
    slider_image,
    video_url,
    image: image || slider_image[0] || '',
    title: title.trim(),
    content: content.trim(),
    topic_id: topic_id.map(Number),
    product_id: product_id.map(Number),
    is_verify: 0,
    refusal: '',
  }
  const earlier = Number(query.id) ? own(db, member, query.id) : undefined
  if (earlier) Object.assign(earlier, fields)
  else db.notes.unshift({ id: nextId(db.notes), uid: member.member_id, shares: 0, time: unixNow(), liked: [], likes: 0, ...fields })
  const note = earlier ?? db.notes[0]!
  setTimeout(() => (note.is_verify ||= 1), REVIEW_SECONDS * 1000).unref?.()
  return done({ id: note.id }, '发布成功，审核通过后展示')
})

handleMall(notes.communityDelApi, ({ query, member, db }) => {
  db.goneNotes.push(...db.notes.splice(db.notes.indexOf(own(db, member, query.id)), 1))
  return done(null, '删除成功')
})

handleMall(notes.communityShareApi, ({ query, db }) => {
  noteById(db, query.id).shares++
  return null
})

handleMall(notes.communityLikeApi, ({ query, member, db }) => setLike(noteById(db, query.id), member, query.status))

handleComments(
  'noteComments',
  { read: notes.communityCommentApi, add: notes.communityCommentSaveApi, like: notes.communityCommentLikeApi },
  noteById,
)

handleMall(notes.communityCommentDelApi, ({ query, member, db }) => {
  const comment = commentById(db, 'noteComments', query.id)
  if (comment.uid !== member.member_id) fail(400, '评论不存在')
  db.noteComments = db.noteComments.filter(({ id, pid }) => id !== comment.id && pid !== comment.id)
  return null
})

handleMall(notes.getCommunityProducts, ({ query, member, db }) => {
  const { member_id } = member
  const sources: Record<string, () => number[]> = {
    pay: () =>
      ordersNow(db)
        .filter(({ uid, paid }) => uid === member_id && paid)
        .flatMap(({ goods }) => goods.map(({ product_id }) => product_id)),
    collect: () =>
      db.mallCollections.filter(({ uid, category }) => uid === member_id && category === 'product').map(({ link_id }) => link_id),
    visit: () => db.goodsVisits.filter(({ uid }) => uid === member_id).map(({ product_id }) => product_id),
  }
  const ids = [...new Set((sources[query.type] ?? sources.visit!)())]
  const found = ids
    .flatMap((id) => goodsById(db, id) ?? [])
    .filter(({ store_name }) => store_name.includes(String(query.keyword ?? '').trim()))
  return rowsOf(found, query).map((goods) => ({
    id: goods.id,
    image: goods.image,
    store_name: goods.store_name,
    price: asGoods(db, goods).price,
  }))
})
