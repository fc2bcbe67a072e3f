import type { ChatClient } from './chatClient'
import { loadChat } from './loadChat'

let client: Promise<ChatClient> | undefined
/** Until then the package gives the last one again. */
let isGone: Promise<unknown> = Promise.resolve()

/** The chat client of the present login. Each has its own: what one member leaves on its way can't go off in the name of the next. */
export function chatClient(): Promise<ChatClient> {
  if (!client) {
    const mine = (client = isGone.then(loadChat))
    mine.catch(() => client === mine && (client = undefined))
  }
  return client
}

/** The member leaves. What their client was asked last it may never answer. */
export function endChat() {
  const last = client
  client = undefined
  if (last) isGone = last.then((chat) => chat.destroy()).catch(() => {})
}
