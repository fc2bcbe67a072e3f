import { type NoteAuthor, notes } from '../../../src/mall/endpoints/notes'
import { unixNow } from '../../core/clock'
import type { Db } from '../../core/db'
import { done, fail } from '../../core/handle'
import { levelOf } from '../buyers/buyer'
import { buyerOf } from '../buyers/buyerData'
import { handleMall } from '../handle'
import { rowsOf } from '../paging'
import { shopById } from '../shops/shopData'
import { agoText, authorKey, authorOf, follows, isPublic, uidOf } from './noteData'

const RECENT = 3 * 24 * 3600

const followed = (db: Db, uid: number) => db.noteFollows.filter((each) => each.uid === uid).map(({ author }) => author)
const fans = (db: Db, uid: number) => db.noteFollows.filter(({ author }) => author === uid).map((each) => each.uid)
function mustBeAuthor(db: Db, uid: number) {
  const isThere = uid < 0 ? shopById(db, -uid) : db.members.some(({ member_id }) => member_id === uid)
  return isThere ? uid : fail(400, '用户不存在')
}

const friends = (db: Db, uid: number) => followed(db, uid).filter((other) => follows(db, other, uid))

const asAuthor = (db: Db, uid: number, viewer: number): NoteAuthor => {
  const works = db.notes.filter((note) => note.uid === uid && isPublic(note))
  return {
    ...authorKey(uid),
    ...authorOf(db, uid),
    community_num: works.length,
    fans_num: fans(db, uid).length,
    is_follow: follows(db, viewer, uid),
    is_fans: follows(db, uid, viewer),
    is_new: works.some(({ time }) => time > unixNow() - RECENT),
  }
}

/** What others did with a member's notes, by kind: likes, comments, follows. */
function messagesOf(db: Db, uid: number, kind: number) {
  const own = [...db.notes, ...db.goneNotes].filter((note) => note.uid === uid)
  if (kind === 3)
    return db.noteFollows
      .filter(({ author }) => author === uid)
      .map((each) => ({ from: each.uid, note: undefined, content: '关注了你', time: each.time }))
  if (kind === 2) {
    return db.noteComments
      .filter((comment) => comment.uid !== uid && own.some(({ id }) => id === comment.subject))
      .map((comment) => ({
        from: comment.uid,
        note: own.find(({ id }) => id === comment.subject),
        content: comment.content,
        time: comment.time,
      }))
  }
  return own.flatMap((note) =>
    note.liked.filter((from) => from !== uid).map((from) => ({ from, note, content: '赞了你的作品', time: note.time })),
  )
}

const kinds = { like: 1, comment: 2, follow: 3 } as const

const isViewed = (db: Db, uid: number, kind: number) =>
  Number(messagesOf(db, uid, kind).every(({ time }) => time <= (db.messageViews.get(`${uid} ${kind}`) ?? 0))) as 0 | 1

handleMall(notes.communityMessageApi, ({ query, member, db }) => {
  const { member_id: uid } = member
  const kind = Number(query.type) || 1
  db.messageViews.set(`${uid} ${kind}`, unixNow())
  const all = messagesOf(db, uid, kind).sort((one, other) => other.time - one.time)
  const list = rowsOf(
    all.map((message, id) => ({ id, ...message })),
    query,
  ).map(({ id, from, note, content, time }) => ({
    id,
    content_type: note?.content_type ?? 1,
    link_id: note?.id ?? 0,
    community_is_del: Number(Boolean(note && !db.notes.includes(note))) as 0 | 1,
    ...authorKey(from),
    ...authorOf(db, from),
    content,
    image: note?.image ?? '',
    time_text: agoText(time),
  }))
  return {
    list,
    isViewed: { like: isViewed(db, uid, kinds.like), comment: isViewed(db, uid, kinds.comment), follow: isViewed(db, uid, kinds.follow) },
  }
})

handleMall(notes.communityUserApi, ({ query, member, db }) => {
  const uid = uidOf(query) || member?.member_id || 0
  const viewer = member?.member_id ?? 0
  mustBeAuthor(db, uid)
  const { is_money_level, exp } = uid > 0 ? buyerOf(db, uid) : { is_money_level: 0 as const, exp: 0 }
  return {
    userInfo: {
      ...authorOf(db, uid),
      vip_status: is_money_level,
      level_name: uid > 0 ? String(levelOf(exp).grade) : '',
      relation_id: authorKey(uid).relation_id,
      is_self: uid === viewer,
      is_follow: follows(db, viewer, uid),
      desc: db.introductions.get(uid) ?? '',
    },
    is_view: uid === viewer ? ([1, 2, 3].every((kind) => isViewed(db, uid, kind)) ? 1 : 0) : 1,
    infoList: [
      { count: friends(db, uid).length, name: '好友' },
      { count: followed(db, uid).length, name: '关注' },
      { count: fans(db, uid).length, name: '粉丝' },
    ],
  }
})

handleMall(notes.communityUserListApi, ({ query, member, db }) => {
  const uid = uidOf(query) || member.member_id
  const people = [friends, followed, fans][Number(query.type)] ?? followed
  return rowsOf(people(db, uid), query).map((id) => asAuthor(db, id, member.member_id))
})

handleMall(notes.communityRecommendApi, ({ member, db }) => {
  const viewer = member?.member_id ?? 0
  const authors = [...new Set(db.notes.filter(isPublic).map(({ uid }) => uid))].filter((uid) => uid !== viewer && !follows(db, viewer, uid))
  return authors.slice(0, 6).map((uid) => ({
    ...asAuthor(db, uid, viewer),
    community: db.notes
      .filter((note) => note.uid === uid && isPublic(note))
      .slice(0, 6)
      .map(({ id, content_type, image }) => ({ id, content_type, image })),
  }))
})

handleMall(notes.communityFollowApi, ({ query, member, db }) => {
  const { member_id: uid } = member
  const author = mustBeAuthor(db, uidOf(query))
  if (author === uid) fail(400, '不能关注自己')
  db.noteFollows = db.noteFollows.filter((each) => each.uid !== uid || each.author !== author)
  if (Number(query.status)) db.noteFollows.unshift({ uid, author, time: unixNow() })
  return null
})

const MOST = 50

handleMall(notes.communityDescApi, ({ query, member, db }) => {
  const desc = String(query.desc ?? '').trim()
  if (desc.length > MOST) fail(400, '简介不能超过50字')
  db.introductions.set(member.member_id, desc)
  return done(null, '保存成功')
})
