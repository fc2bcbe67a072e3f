import { Hono } from 'hono'
import { textBody } from './bodies'
import { post, recall } from './delivery'
import { roomOf } from './service/rooms'

/** For walks: members who write without an app. */
export const chatDesk = new Hono()
  .post('/write', async (c) => {
    const { from, to, texts } = await c.req.json<{ from: string; to: string; texts: string[] }>()
    for (const text of texts) post({ conversationType: 'C2C', from, to, body: textBody(text) })
    return c.json({})
  })
  /** Takes back the last message between two members. */
  .post('/recall', async (c) => {
    const { from, to } = await c.req.json<{ from: string; to: string }>()
    recall(roomOf(from, { To_Account: to }).messages.at(-1)!)
    return c.json({})
  })
