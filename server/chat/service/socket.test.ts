import { once } from 'node:events'
import { expect, test } from 'vitest'
import { WebSocket } from 'ws'
import '../../topics'
import { serveApp } from '../../serve'
import { chatSignature } from '../messageData'

const keyOf = (userID: string) => `${userID} ${chatSignature(userID)}`

test.each([
  ['the signature of the platform', 0, { identifier: 'im_10002', usersig: chatSignature('im_10002') }],
  ['the key of an earlier sign-in', 0, { a2: keyOf('im_10002') }],
  ["another member's signature", 70001, { identifier: 'im_10002', usersig: chatSignature('im_10003') }],
  ['nothing', 70001, {}],
])('who shows %s is answered with code %i', async (_, ErrorCode, credentials) => {
  const { address, close } = await serveApp({ root: 'server/web' })
  const socket = new WebSocket(`${address.replace('http', 'ws')}/chat/info?instanceid=1&platform=7`)
  await once(socket, 'open')
  socket.send(JSON.stringify({ head: { ...credentials, servcmd: 'recentcontact.page_get', seq: 7 }, body: {} }))
  const [frame] = await once(socket, 'message')
  expect(JSON.parse(String(frame))).toMatchObject({ head: { seq: 7 }, body: { ErrorCode } })
  socket.close()
  close()
})
