import type { Flag, Id } from '../../src/api/types/values'
import type { MallEndpoint } from '../../src/mall/endpoint'
import type { Comment, CommentPage, CommentQuery, NewComment } from '../../src/mall/endpoints/comments'
import { unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { done, fail } from '../core/handle'
import { nextId } from '../core/rows'
import type { Member } from '../members/memberData'
import { buyerOf } from './buyers/buyerData'
import { handleMall } from './handle'
import { setLike } from './likes'
import { agoText, authorOf, BUYER } from './notes/noteData'
import { rowsOf } from './paging'

export interface StoredComment {
  id: number
  /** The note or the video. */
  subject: number
  /** The comment that it answers; 0 for none. */
  pid: number
  /** Whose reply it answers. */
  to: number
  uid: number
  content: string
  is_show: 0 | 1
  is_verify: 0 | 1
  time: number
  /** Who likes it; `likes` counts those from before. */
  liked: number[]
  likes: number
}

type Kind = 'noteComments' | 'videoComments'

export const commentById = (db: Db, kind: Kind, id: unknown) =>
  db[kind].find((comment) => comment.id === Number(id)) ?? fail(400, '评论不存在')

function asComment(db: Db, kind: Kind, comment: StoredComment, member: Member | null): Comment {
  const { id, uid, content, is_show, is_verify, time, liked, likes, to } = comment
  return {
    id,
    uid,
    type: BUYER,
    ...authorOf(db, uid),
    ...(kind === 'videoComments' && { is_money_level: buyerOf(db, uid).is_money_level }),
    content,
    is_show,
    is_verify,
    time_text: agoText(time),
    isLike: liked.includes(member?.member_id ?? 0),
    like_num: likes + liked.length,
    comment_num: db[kind].filter(({ pid }) => pid === id).length,
    ...(to && { comment_author: authorOf(db, to).author, comment_reply_uid: to }),
  }
}

interface Endpoints {
  read: MallEndpoint<CommentQuery, CommentPage, true>
  add: MallEndpoint<NewComment, Comment, false>
  like: MallEndpoint<{ id: Id; status: Flag }, null, false>
}

/** Answers what is said of notes, or of videos; `subjectOf` finds what it is about. */
export function handleComments(kind: Kind, { read, add, like }: Endpoints, subjectOf: (db: Db, id: unknown) => { id: number }) {
  handleMall(read, ({ query, member, db }) => {
    const { id: subject } = subjectOf(db, query.id)
    const all = db[kind].filter((each) => each.subject === subject && (each.is_show || each.uid === member?.member_id))
    const wanted = all.filter(({ pid }) => pid === Number(query.pid ?? 0)).sort((one, other) => other.time - one.time)
    return { comment_num: all.length, list: rowsOf(wanted, query).map((comment) => asComment(db, kind, comment, member)) }
  })

  /** Who answers a reply answers its comment, and names whose reply it was. */
  handleMall(add, ({ query, member, db }) => {
    const content = String(query.content ?? '').trim() || fail(400, '请输入评论内容')
    const { id: subject } = subjectOf(db, query.id)
    const answered = Number(query.pid) ? commentById(db, kind, query.pid) : undefined
    const comment: StoredComment = {
      id: nextId(db[kind]),
      subject,
      pid: answered ? answered.pid || answered.id : 0,
      to: answered?.pid ? answered.uid : 0,
      uid: member.member_id,
      content,
      is_show: 1,
      is_verify: 1,
      time: unixNow(),
      liked: [],
      likes: 0,
    }
    db[kind].push(comment)
    return done(asComment(db, kind, comment, member), '评论成功')
  })

  handleMall(like, ({ query, member, db }) => setLike(commentById(db, kind, query.id), member, query.status))
}
