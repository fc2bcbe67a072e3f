import { EVENT, type ChatEvents, type ChatHandler, type ChatMessage } from './chatClient'

type Handler = (event: { data: unknown }) => void

/** Windows of one browser count as one device. */
function deviceId() {
  const id = localStorage.getItem('chatDevice') ?? String(Math.random())
  localStorage.setItem('chatDevice', id)
  return id
}

/** A sign-in to the local chat service, with the events that it sends. */
export class LocalChatSession {
  ready = false
  unread = 0
  private key = ''
  private stream?: EventSource
  private handlers = new Map<string, Set<Handler>>()

  constructor(private url: string) {}

  on<Name extends keyof ChatEvents>(event: Name, handler: ChatHandler<Name>) {
    if (!this.handlers.has(event)) this.handlers.set(event, new Set())
    this.handlers.get(event)!.add(handler as Handler)
  }

  off<Name extends keyof ChatEvents>(event: Name, handler: ChatHandler<Name>) {
    this.handlers.get(event)?.delete(handler as Handler)
  }

  private emit<Name extends keyof ChatEvents>(event: Name, data: ChatEvents[Name]) {
    for (const handler of [...(this.handlers.get(event) ?? [])]) handler({ data })
  }

  async request<Data>(path: string, body?: object): Promise<Data> {
    const form = body instanceof FormData
    const response = await fetch(this.url + path, {
      method: body ? 'POST' : 'GET',
      headers: {
        Authorization: `Bearer ${this.key}`,
        ...(body && !form && { 'Content-Type': 'application/json' }),
      },
      body: form ? body : JSON.stringify(body),
    })
    const data = await response.json()
    if (!response.ok) throw Object.assign(new Error(data.message), { code: response.status })
    return data
  }

  async open(account: { userID: string; userSig: string }) {
    this.close()
    const { session } = await this.request<{ session: string }>('login', { ...account, device: deviceId() })
    this.key = session
    this.listen()
    this.unread = (await this.request<{ total: number }>('unread')).total
    this.ready = true
    setTimeout(() => this.emit(EVENT.SDK_READY, undefined))
  }

  close() {
    this.stream?.close()
    this.key = ''
    this.ready = false
    this.unread = 0
  }

  private listen() {
    this.stream = new EventSource(`${this.url}events?session=${encodeURIComponent(this.key)}`)
    this.hear<ChatMessage[]>('message', (messages) => this.emit(EVENT.MESSAGE_RECEIVED, messages))
    this.hear<{ total: number }>('unread', ({ total }) => {
      this.unread = total
      this.emit(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, total)
    })
    this.hear<{ type: string }>('kicked', (how) => {
      this.close()
      this.emit(EVENT.KICKED_OUT, how)
    })
  }

  private hear<Data>(name: string, then: (data: Data) => void) {
    this.stream!.addEventListener(name, (event) => then(JSON.parse((event as MessageEvent<string>).data)))
  }
}
