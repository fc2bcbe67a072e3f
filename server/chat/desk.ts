import { Hono } from 'hono'
import { textBody } from './bodies'
import { post, recall } from './delivery'
import { findGroup, roomOf } from './service/rooms'

interface Room {
  from: string
  /** A member or a group. */
  to: string
}

const isGroup = ({ to }: Room) => Boolean(findGroup(to))

/** For walks: members who write without an app. */
export const chatDesk = new Hono()
  .post('/write', async (c) => {
    const { texts, ...room } = await c.req.json<Room & { texts: string[] }>()
    for (const text of texts) post({ ...room, conversationType: isGroup(room) ? 'GROUP' : 'C2C', body: textBody(text) })
    return c.json({})
  })
  /** Takes back the last message there. */
  .post('/recall', async (c) => {
    const room = await c.req.json<Room>()
    const { messages } = roomOf(room.from, isGroup(room) ? { GroupId: room.to } : { To_Account: room.to })
    recall(messages.at(-1)!)
    return c.json({})
  })
