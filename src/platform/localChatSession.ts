import { readStored, writeStored } from '@/storage/storage'
import { EVENT, type ChatEvents, type ChatHandler, type ChatMessage } from './chatClient'

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    chatDevice: string
  }
}

type Handler = (event: { data: unknown }) => void
type Account = { userID: string; userSig: string }

const UNKNOWN_SESSION = 401
const PAUSE_MS = 1000

/** Windows of one browser count as one device, whoever logs in there. */
function deviceId() {
  const id = readStored('chatDevice') ?? String(Math.random())
  writeStored('chatDevice', id)
  return id
}

/** A sign-in to the local chat service, with the events that it sends. */
export class LocalChatSession {
  ready = false
  unread = 0
  private key = ''
  private account?: Account
  private stream?: EventSource
  private handlers = new Map<string, Set<Handler>>()

  constructor(private url: string) {}

  get userID() {
    return this.account?.userID ?? ''
  }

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
    const { key, account } = this
    const form = body instanceof FormData
    const response = await fetch(this.url + path, {
      method: body ? 'POST' : 'GET',
      headers: { Authorization: `Bearer ${key}`, ...(body && !form && { 'Content-Type': 'application/json' }) },
      body: form ? body : JSON.stringify(body),
    })
    if (response.status === UNKNOWN_SESSION && account && account === this.account && path !== 'login') {
      if (key === this.key) await this.enter(account)
      return this.request(path, body)
    }
    const data = await response.json()
    if (!response.ok) throw Object.assign(new Error(data.message), { code: data.code ?? response.status })
    return data
  }

  async open(account: Account) {
    this.close()
    this.account = account
    await this.enter(account)
    const { total } = await this.request<{ total: number }>('unread')
    this.refuseLate(account)
    this.unread = total
    this.ready = true
    setTimeout(() => this.emit(EVENT.SDK_READY, undefined))
  }

  close() {
    if (this.ready) this.emit(EVENT.SDK_NOT_READY, undefined)
    this.stream?.close()
    this.key = ''
    this.account = undefined
    this.ready = false
    this.unread = 0
  }

  /** The answer to a sign-in counts for nothing once somebody else signs in, or the member has left. */
  private refuseLate(account: Account) {
    if (account !== this.account) throw new Error('The sign-in has been overtaken')
  }

  /** Also when the service has forgotten the session, as it does at its own restart. */
  private async enter(account: Account) {
    const { session } = await this.request<{ session: string }>('login', { ...account, device: deviceId() })
    this.refuseLate(account)
    this.key = session
    this.listen()
  }

  private listen() {
    this.stream?.close()
    const stream = (this.stream = new EventSource(`${this.url}events?session=${encodeURIComponent(this.key)}`))
    this.hear<ChatMessage[]>('message', (messages) => this.emit(EVENT.MESSAGE_RECEIVED, messages))
    this.hear<{ total: number }>('unread', ({ total }) => {
      this.unread = total
      this.emit(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, total)
    })
    this.hear<{ type: string }>('kicked', (how) => {
      this.close()
      this.emit(EVENT.KICKED_OUT, how)
    })
    // A cut connection comes back by itself, a refused one doesn't.
    stream.onerror = () => stream.readyState === EventSource.CLOSED && this.renew(stream)
  }

  private async renew(stream: EventSource) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS))
    if (stream !== this.stream || !this.ready) return
    try {
      // Signs in again where that is needed, which brings a new stream too.
      await this.request('unread')
      if (stream === this.stream) this.listen()
    } catch {
      this.renew(stream)
    }
  }

  private hear<Data>(name: string, then: (data: Data) => void) {
    this.stream!.addEventListener(name, (event) => then(JSON.parse((event as MessageEvent<string>).data)))
  }
}
