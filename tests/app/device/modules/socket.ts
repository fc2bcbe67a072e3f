import type { WebSocket } from 'ws'
import type { Device } from '../device'

type Data = string | { '@type': 'binary'; base64: string }
type Then = (event: { id: string; data?: Data }) => void

const toScript = (data: Buffer, isBinary: boolean): Data =>
  isBinary ? { '@type': 'binary', base64: data.toString('base64') } : data.toString()
const toServer = (data: Data) => (typeof data === 'string' ? data : Buffer.from(data.base64, 'base64'))

/** Web sockets: the script names each by an id of its own. */
export function socket(device: Device) {
  const sockets = new Map<string, WebSocket>()
  const listeners: Record<string, Then> = {}
  const listenTo = (event: string) => (then: Then) => void (listeners[event] = then)
  const tell = (event: string, id: string, data?: Data) => listeners[event] && device.answer(listeners[event], { id, data })

  return {
    onopen: listenTo('open'),
    onmessage: listenTo('message'),
    onerror: listenTo('error'),
    onclose: listenTo('close'),
    WebSocket({ id, url }: { id: string; url: string }) {
      const opened = device.network.connect(url)
      if (!opened) return tell('error', id)
      sockets.set(id, opened)
      opened.on('open', () => tell('open', id))
      opened.on('message', (data: Buffer, isBinary) => tell('message', id, toScript(data, isBinary)))
      opened.on('error', () => tell('error', id))
      opened.on('close', () => tell('close', id))
    },
    send: ({ id, data }: { id: string; data: Data }) => sockets.get(id)?.send(toServer(data)),
    close: ({ id }: { id: string }) => sockets.get(id)?.close(),
  }
}
