import { service, type ServiceMessage } from '../../src/mall/endpoints/service'
import { clockText, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { done, fail } from '../core/handle'
import { nextId } from '../core/rows'
import type { Member } from '../members/memberData'
import { handleMall } from './handle'

interface Said {
  id: number
  uid: number
  /** The order it is about. */
  order_id: string
  is_self: 0 | 1
  type: number
  content: string
  time: number
}

declare module '../core/db' {
  interface Db {
    serviceMessages: Said[]
    mallFeedback: { uid: number; rela_name: string; phone: string; content: string }[]
  }
}

seed('serviceMessages', [])
seed('mallFeedback', [])

const answersAfter = 3
const answers = ['收到，我帮您查一下，请稍等', '已联系仓库，今天会处理好', '还有其他可以帮您的吗？']

function say(db: Db, uid: number, order_id: string, fields: Pick<Said, 'is_self' | 'type' | 'content'>) {
  const said = { id: nextId(db.serviceMessages), uid, order_id, time: unixNow(), ...fields }
  db.serviceMessages.push(said)
  return said
}

const talkOf = (db: Db, uid: number, order_id: string) =>
  db.serviceMessages.filter((each) => each.uid === uid && each.order_id === order_id)

const asMessage = ({ nickname, member_avatar }: Member, { id, is_self, type, content, time }: Said): ServiceMessage => ({
  id,
  is_self,
  avatar: is_self ? member_avatar : '/images/avatar/woman-9.svg',
  nickname: is_self ? nickname : '商城客服',
  type,
  content,
  add_time: clockText(time).slice(11, 16),
})

/** The service greets, and answers a little later. */
handleMall(service.getServiceMessages, ({ query, member, db }) => {
  const { member_id: uid } = member
  const order_id = String(query.order_id ?? '')
  const last = talkOf(db, uid, order_id).at(-1)
  if (!last) say(db, uid, order_id, { is_self: 0, type: 1, content: '您好，我是商城客服小郑，请问有什么可以帮您？' })
  else if (last.is_self && last.time + answersAfter <= unixNow()) {
    say(db, uid, order_id, { is_self: 0, type: 1, content: answers[talkOf(db, uid, order_id).length % answers.length]! })
  }
  return talkOf(db, uid, order_id)
    .filter(({ id }) => id > Number(query.after ?? 0))
    .map((said) => asMessage(member, said))
})

handleMall(service.postServiceMessage, ({ query, member, db }) => {
  const content = String(query.content ?? '').trim() || fail(400, '请输入内容')
  return asMessage(member, say(db, member.member_id, String(query.order_id ?? ''), { is_self: 1, type: Number(query.type), content }))
})

handleMall(service.serviceFeedBack, () => ({ feedback: '客服在线时间为8:00至20:00。其他时间请留言，我们会在第二天联系您。' }))

handleMall(service.feedBackPost, ({ query, member, db }) => {
  if (!query.rela_name || !query.phone || !query.content) fail(400, '请填写完整')
  db.mallFeedback.push({ uid: member.member_id, ...query })
  return done(null, '提交成功，我们会尽快联系您')
})
