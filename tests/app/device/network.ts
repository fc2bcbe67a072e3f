import { WebSocket } from 'ws'
import type { Faults } from './faults'

interface Answer {
  status: number
  headers: Record<string, string>
  body: Buffer
}

/** The phone's way to the servers. */
export class Network {
  #pending = new Set<Promise<unknown>>()
  #sockets = new Set<WebSocket>()
  #held?: { address: RegExp; released: Promise<void> }

  constructor(
    readonly server: string,
    readonly faults: Faults,
    public isOff: boolean,
  ) {}

  /** Resolves to nothing when no answer comes. */
  async send(url: string, request: RequestInit) {
    if (this.isOff) return
    if (!url.startsWith(this.server)) {
      this.faults.judge(url, 0)
      return
    }
    if (this.#held?.address.test(url)) {
      const { released } = this.#held
      this.#held = undefined
      await released
    }
    const answer = this.#fetch(url, request).catch(() => undefined)
    this.#pending.add(answer)
    return answer.finally(() => this.#pending.delete(answer))
  }

  /** What is sent to such an address next stays on its way until the function that this gives is called. */
  holdNext(address: RegExp) {
    let release = () => {}
    this.#held = { address, released: new Promise<void>((resolve) => (release = resolve)) }
    return release
  }

  async #fetch(url: string, request: RequestInit): Promise<Answer> {
    const response = await fetch(url, request)
    this.faults.judge(url, response.status)
    const body = Buffer.from(await response.arrayBuffer())
    return { status: response.status, headers: Object.fromEntries(response.headers), body }
  }

  /** Gives nothing where a socket can't be opened. */
  connect(url: string) {
    if (this.isOff) return
    if (!url.replace(/^ws/, 'http').startsWith(this.server)) return this.faults.judge(url, 0)
    const socket = new WebSocket(url)
    this.#sockets.add(socket)
    return socket
  }

  /** Nothing is connected any more. */
  hangUp = () => this.#sockets.forEach((socket) => socket.terminate())

  /** Waits until each request has its answer, also those that an answer leads to. */
  async settle() {
    while (this.#pending.size) await Promise.all(this.#pending)
  }
}
