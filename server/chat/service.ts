/**
 * The chat service: members write to each other and in groups, from any number of browsers.
 *
 * JSON both ways, under /chat/. A refusal is a 4xx answer {message, code?}; code 10010 means that there is no such
 * group, 10007 that the member isn't in it. Every call but `login` carries the session, as the header
 * `Authorization: Bearer SESSION` or, for the event stream, as `?session=SESSION`.
 *
 *   POST login          {userID, userSig, device?} → {session}; from another device it ends the older sign-in
 *   POST logout         {}
 *   GET  events         server-sent events: `message` Message[], `unread` {total}, `kicked` {type: 'multipleDevice'};
 *                       a stream that was cut off goes on with what it has missed
 *   GET  unread         → {total}; muted conversations don't count
 *   GET  conversations  ?ids=C2Cim_1,GROUPx (all without) → Conversation[], pinned first, then newest first
 *   POST read           {conversationID?}: one, or all
 *   POST pin            {conversationID, isPinned}
 *   POST mute           {conversationID, isMuted}
 *   POST delete         {conversationIDs, clearHistory?}
 *   GET  messages       ?conversationID=&count=15&before=MESSAGE_ID
 *                       → {messageList (oldest first), nextReqMessageID, isCompleted}
 *   POST messages       {ID?, to, conversationType: 'C2C'|'GROUP', type, payload} → Message; an ID is stored once
 *   POST files          multipart field `file` → {url}, for the payload of a picture or voice message
 *   GET  users          ?ids=im_1,im_2 → [{userID, nick, avatar, remark}]
 *   POST friends        {userID, remark?} → {code: 0}; also sets the remark
 *   GET  groups         → Group[] the member is in
 *   GET  groups/ID      → Group
 *   GET  groups/ID/members        ?offset=0&count=100 → [{userID, nick, avatar, nameCard}]
 *   POST groups/ID/join           → {status: 'JoinedSuccess' | 'AlreadyInGroup'}
 *   POST groups/ID/quit           {}
 *   POST groups/ID/nameCard       {nameCard}
 *
 * Message       {ID, type: 'TIMTextElem'|'TIMImageElem'|'TIMSoundElem'|'TIMGroupTipElem'|'TIMGroupSystemNoticeElem',
 *                from, to, flow: 'in'|'out', nick, avatar, nameCard, clientTime, time, conversationID,
 *                conversationType, payload}
 * Conversation  {conversationID, type: 'C2C'|'GROUP', unreadCount, isPinned, remark, messageRemindType,
 *                userProfile? {userID, nick, avatar}, groupProfile? {groupID, name, avatar}, lastMessage?}
 *                with lastMessage {lastTime, type, messageForShow, nick, nameCard, payload}
 * Group         {groupID, name, avatar, type: 'Public', notification, ownerID, memberCount, lastInfoTime, lastMessage?}
 */
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { streamSSE } from 'hono/streaming'
import { NO_SUCH_GROUP, NOT_IN_GROUP } from '../../src/platform/chatClient'
import {
  conversationsOf,
  findGroup,
  messagesOf,
  messagesSince,
  profileOf,
  remarkOf,
  roomOf,
  setRemark,
  showConversation,
  showGroup,
  showMessage,
  unreadOf,
} from './records'
import { fullAddresses } from '../core/addresses'
import { db } from '../core/db'
import { noteInGroup, post, sendEvent, type Session, sessions } from './delivery'
import { type ChatGroup, chatSignature, markOf, roomKey, type StoredMessage } from './messageData'
import { answerLater } from './replies'
import { saveUpload } from '../web/uploads'

const withSession = createMiddleware<{ Variables: { session: Session } }>(async (c, next) => {
  const key = c.req.header('Authorization')?.replace('Bearer ', '') ?? c.req.query('session') ?? ''
  const session = sessions.get(key)
  if (!session) return c.json({ message: '请先登录' }, 401)
  if (session.isEnded && !c.req.path.endsWith('/events')) return c.json({ message: '已在其他设备登录' }, 403)
  c.set('session', session)
  await next()
})

const groupRoutes = new Hono<{ Variables: { session: Session; group: ChatGroup } }>()
  .use(async (c, next) => {
    const group = findGroup(c.req.param('id') ?? '')
    if (!group) return c.json({ code: NO_SUCH_GROUP, message: '该群不存在' }, 404)
    c.set('group', group)
    await next()
  })
  .get('/', (c) => c.json(showGroup(c.var.session.userID, c.var.group)))
  .get('/members', (c) => {
    const offset = Number(c.req.query('offset') ?? 0)
    const rows = [...c.var.group.members].slice(offset, offset + Number(c.req.query('count') ?? 100))
    return c.json(rows.map(([userID, nameCard]) => ({ ...profileOf(userID), nameCard })))
  })
  .post('/join', (c) => {
    const {
      group,
      session: { userID },
    } = c.var
    if (group.members.has(userID)) return c.json({ status: 'AlreadyInGroup' })
    group.members.set(userID, '')
    noteInGroup(group, 'TIMGroupTipElem', userID, 1)
    return c.json({ status: 'JoinedSuccess' })
  })
  .post('/quit', (c) => {
    const {
      group,
      session: { userID },
    } = c.var
    group.members.delete(userID)
    noteInGroup(group, 'TIMGroupTipElem', userID, 2)
    sendEvent(userID, 'unread', unreadOf(userID))
    return c.json({})
  })
  .post('/nameCard', async (c) => {
    const { nameCard } = await c.req.json<{ nameCard: string }>()
    c.var.group.members.set(c.var.session.userID, nameCard)
    return c.json({})
  })

export const chat = new Hono<{ Variables: { session: Session } }>()
  .post('/login', async (c) => {
    const { userID, userSig, device = '' } = await c.req.json<Record<string, string>>()
    if (userSig !== chatSignature(userID)) return c.json({ message: '签名错误' }, 403)
    for (const session of sessions.values()) {
      if (session.userID !== userID || session.device === device) continue
      session.streams.forEach((write) => write('kicked', { type: 'multipleDevice' }))
      session.isEnded = true
    }
    const key = crypto.randomUUID()
    sessions.set(key, { userID, device, since: db.lastMessageNumber, streams: new Set(), isEnded: false })
    return c.json({ session: key })
  })
  .use(withSession)
  .post('/logout', (c) => {
    for (const [key, session] of sessions) if (session === c.var.session) sessions.delete(key)
    return c.json({})
  })
  .get('/events', (c) =>
    streamSSE(c, async (stream) => {
      const { session } = c.var
      const { userID, streams, isEnded } = session
      const write = (event: string, data: unknown) =>
        void stream.writeSSE({
          event,
          data: fullAddresses(JSON.stringify(data), c.req.url),
          id: String(db.lastMessageNumber),
          retry: 1000,
        })
      if (isEnded) return write('kicked', { type: 'multipleDevice' })
      streams.add(write)
      const missed = messagesSince(userID, Number(c.req.header('Last-Event-ID') ?? session.since))
      if (missed.length) write('message', missed)
      write('unread', unreadOf(userID))
      await new Promise<void>((resolve) => stream.onAbort(resolve))
      streams.delete(write)
      session.since = db.lastMessageNumber
    }),
  )
  .get('/unread', (c) => c.json(unreadOf(c.var.session.userID)))
  .get('/conversations', (c) => {
    const { userID } = c.var.session
    const ids = c.req.query('ids')
    return c.json(ids ? ids.split(',').map((id) => showConversation(userID, id)) : conversationsOf(userID))
  })
  .post('/read', async (c) => {
    const { userID } = c.var.session
    const { conversationID } = await c.req.json<{ conversationID?: string }>()
    const ids = conversationID ? [conversationID] : conversationsOf(userID).map((each) => each.conversationID)
    for (const { key } of ids.map((id) => roomOf(userID, id))) markOf(db, userID, key).read = messagesOf(key).length
    sendEvent(userID, 'unread', unreadOf(userID))
    return c.json({})
  })
  .post('/pin', async (c) => {
    const { conversationID, isPinned } = await c.req.json<{ conversationID: string; isPinned: boolean }>()
    markOf(db, c.var.session.userID, roomOf(c.var.session.userID, conversationID).key).isPinned = isPinned
    return c.json({})
  })
  .post('/mute', async (c) => {
    const { userID } = c.var.session
    const { conversationID, isMuted } = await c.req.json<{ conversationID: string; isMuted: boolean }>()
    markOf(db, userID, roomOf(userID, conversationID).key).isMuted = isMuted
    sendEvent(userID, 'unread', unreadOf(userID))
    return c.json({})
  })
  .post('/delete', async (c) => {
    const { userID } = c.var.session
    const { conversationIDs, clearHistory } = await c.req.json<{ conversationIDs: string[]; clearHistory?: boolean }>()
    for (const { key } of conversationIDs.map((id) => roomOf(userID, id))) {
      const mark = markOf(db, userID, key)
      mark.hidden = mark.read = messagesOf(key).length
      if (clearHistory) mark.cleared = mark.hidden
    }
    sendEvent(userID, 'unread', unreadOf(userID))
    return c.json({})
  })
  .get('/messages', (c) => {
    const { userID } = c.var.session
    const { conversationID = '', count = '15', before } = c.req.query()
    const { key, kind, other } = roomOf(userID, conversationID)
    const group = findGroup(other)
    if (kind === 'GROUP' && !group) return c.json({ code: NO_SUCH_GROUP, message: '该群不存在' }, 404)
    if (group && !group.members.has(userID)) return c.json({ code: NOT_IN_GROUP, message: '您不在该群中' }, 403)
    const messages = messagesOf(key).slice(markOf(db, userID, key).cleared)
    const end = before ? messages.findIndex((message) => message.ID === before) : messages.length
    const start = Math.max(0, end - Number(count))
    return c.json({
      messageList: messages.slice(start, end).map((message) => showMessage(userID, message)),
      nextReqMessageID: start > 0 ? messages[start].ID : '',
      isCompleted: start === 0,
    })
  })
  .post('/messages', async (c) => {
    const { userID } = c.var.session
    const { ID, to, conversationType, type, payload } = await c.req.json<StoredMessage>()
    const group = findGroup(to)
    if (conversationType === 'GROUP' && !group) return c.json({ code: NO_SUCH_GROUP, message: '该群不存在' }, 404)
    if (conversationType === 'GROUP' && !group!.members.has(userID)) {
      return c.json({ code: NOT_IN_GROUP, message: '您不在该群中' }, 403)
    }
    const sent = ID && messagesOf(roomKey(conversationType, userID, to)).find((message) => message.ID === ID)
    const message = sent || post({ ID, type, from: userID, to, conversationType, payload })
    if (!sent) answerLater(message)
    return c.json(showMessage(userID, message))
  })
  .post('/files', async (c) => {
    const { file } = await c.req.parseBody()
    return file instanceof File ? c.json({ url: await saveUpload(file) }) : c.json({ message: '缺少文件' }, 400)
  })
  .get('/users', (c) => {
    const ids = (c.req.query('ids') ?? '').split(',')
    const { userID } = c.var.session
    return c.json(ids.map((id) => ({ ...profileOf(id), remark: remarkOf(userID, id) })))
  })
  .post('/friends', async (c) => {
    const { userID: other, remark } = await c.req.json<{ userID: string; remark?: string }>()
    if (remark !== undefined) setRemark(c.var.session.userID, other, remark)
    return c.json({ code: 0 })
  })
  .get('/groups', (c) => {
    const { userID } = c.var.session
    return c.json(db.groups.filter((group) => group.members.has(userID)).map((group) => showGroup(userID, group)))
  })
  .route('/groups/:id', groupRoutes)
