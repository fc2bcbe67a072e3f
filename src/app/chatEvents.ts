import { EVENT, type ChatClient, type ChatMessage } from '@/platform/chatClient'
import { useStatusStore } from '@/store/status'
import { announceMessage } from './chatBanner'

const CONNECTED = 'connected'

function channel<Data>() {
  const hearers = new Set<(data: Data) => void>()
  return {
    /** Until the function that this gives is called. */
    hear(hearer: (data: Data) => void) {
      hearers.add(hearer)
      return () => void hearers.delete(hearer)
    },
    tell: (data: Data) => hearers.forEach((hearer) => hearer(data)),
  }
}

const messages = channel<ChatMessage[]>()
const recalls = channel<{ ID?: string }[]>()
const changes = channel<unknown>()
const returns = channel<unknown>()

/** Hears all messages that arrive. */
export const hearMessages = messages.hear
/** Hears which messages have been taken back. */
export const hearRecalls = recalls.hear
/** Hears that something about the member's chats, groups or friends has changed, on this device or another. */
export const hearChanges = changes.hear
/** Hears that the client is back after a cut, or after another login: it may lack messages that came meanwhile. */
export const hearReturns = returns.hear

export function listen(client: ChatClient) {
  const { setImMesNum, recountChats } = useStatusStore()
  client.on(EVENT.SDK_READY, (event) => {
    // Before it has told its first total.
    recountChats()
    returns.tell(event)
  })
  client.on(EVENT.NET_STATE_CHANGE, ({ data }) => data.state === CONNECTED && returns.tell(data))
  client.on(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, recountChats)
  for (const event of [EVENT.CONVERSATION_LIST_UPDATED, EVENT.GROUP_LIST_UPDATED, EVENT.FRIEND_LIST_UPDATED]) {
    client.on(event, changes.tell)
  }
  client.on(EVENT.MESSAGE_REVOKED, ({ data }) => recalls.tell(data))
  client.on(EVENT.MESSAGE_RECEIVED, ({ data }) => {
    messages.tell(data)
    // A notice of the platform may have come with it.
    setImMesNum()
    // The member may have written themselves, on another device.
    const received = data.filter(({ flow }) => flow === 'in')
    if (received.length) announceMessage(received.at(-1)!, client)
  })
}
