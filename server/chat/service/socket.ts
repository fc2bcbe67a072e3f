import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type RawData, type WebSocket, WebSocketServer } from 'ws'
import { fail, Failure } from '../../core/handle'
import { orderFor } from '../../core/switchboard'
import { answerTo } from './commands'
import { type Connection, connections, write } from './connections'
import { userOf } from './signIn'

const SIGNATURE_EXPIRED = 70001

/** The client asks by frames of JSON: the head names the command and who asks. */
async function heed(connection: Connection, data: RawData) {
  // Files are kept without the address: others may know the stand-in by another one.
  const { head, body } = JSON.parse(String(data).split(`"${connection.address}/`).join('"/'))
  const order = await orderFor({ method: 'CHAT', path: `chat/${head.servcmd}`, query: body, headers: head })
  const reply = (answer: object) => write(connection, head.servcmd, head.seq, answer)
  try {
    if (order?.code) fail(order.code, order.message ?? '')
    const answer = answerTo(head.servcmd)
    const userID = userOf(head) ?? (answer && fail(SIGNATURE_EXPIRED, 'signature expired'))
    const told = answer?.({ query: body, userID: userID!, connection })
    if (!order?.drop) reply({ ActionStatus: 'OK', ErrorCode: 0, ...told })
  } catch (error) {
    if (!(error instanceof Failure)) throw error
    reply({ ActionStatus: 'FAIL', ErrorCode: error.code, ErrorInfo: error.message })
  }
}

const sockets = new WebSocketServer({ noServer: true })

function open(socket: WebSocket, { url = '', headers }: IncomingMessage) {
  const { pathname, searchParams } = new URL(url, `http://${headers.host}`)
  // Phones with an older runtime want text.
  const isBinary = pathname.endsWith('/binfo')
  const connection: Connection = {
    address: `http://${headers.host}`,
    device: searchParams.get('instanceid') ?? '',
    platform: searchParams.get('platform') ?? '',
    send: (text) => socket.send(isBinary ? Buffer.from(text) : text),
  }
  connections.add(connection)
  socket.on('message', (data) => heed(connection, data).catch(console.error))
  socket.on('close', () => connections.delete(connection))
}
sockets.on('connection', open)

/** Takes a socket that is for the chat service. */
export function takeSocket(request: IncomingMessage, socket: Duplex, head: Buffer) {
  if (!request.url?.startsWith('/chat/')) return
  sockets.handleUpgrade(request, socket, head, (open) => sockets.emit('connection', open, request))
}

/** Clients that were cut come back by themselves. */
export const cutSockets = () => sockets.clients.forEach((socket) => socket.terminate())
