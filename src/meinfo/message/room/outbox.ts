import { shallowReactive } from 'vue'
import { askChat, chatUserId } from '@/app/chat'
import { TYPES, type ChatClient, type ChatMessage, type ImageChoice, type Recording } from '@/platform/chatClient'
import { readStored, writeStored } from '@/storage/storage'
import { presentUser } from '@/storage/user'
import { nowSeconds } from '@/utils/time'
import { pushInfo, roomOf, type Room } from './conversation'
import type { Line } from './lines'

const KEY = 'unsent messages'

/** What the member writes; `at` holds the user ids that a text mentions. */
export type Content = Text | { picture: ImageChoice } | { voice: Recording }
interface Text {
  text: string
  at?: string[]
}

interface Unsent {
  conversationID: string
  line: Line
  content: Content
  state: 'sending' | 'failed'
  /** Made at the first try; the next ones send the same. */
  message?: ChatMessage
}

/** Texts outlive the app; files are gone with it. */
interface KeptText {
  conversationID: string
  line: Line
  content: Text
  messageID?: string
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** Written in chat rooms and not sent yet. */
    unsentTexts: KeptText[]
  }
}

/** The lines that messages of this run have been from the start, by the messages' ids. */
const lineIds = new Map<string, string>()
let count = 0

/** What is on its way or could not be sent, by the ids of the lines. It outlives the room. */
function unsentNow(): Map<string, Unsent> {
  const { begun } = presentUser()
  if (!begun.has(KEY)) begun.set(KEY, readUnsent())
  return begun.get(KEY) as Map<string, Unsent>
}

function readUnsent() {
  const unsent = shallowReactive(new Map<string, Unsent>())
  for (const { messageID, ...text } of readStored('unsentTexts') ?? []) {
    unsent.set(text.line.id, { ...text, state: 'failed' })
    if (messageID) lineIds.set(messageID, text.line.id)
  }
  return unsent
}

/** Only memory knows those of a member in whose place another one is here by now. */
function keep(unsent: Map<string, Unsent>) {
  if (unsent !== unsentNow()) return
  const texts = [...unsent.values()].flatMap(({ conversationID, line, content, message }) =>
    'text' in content ? [{ conversationID, line, content, messageID: message?.ID }] : [],
  )
  writeStored('unsentTexts', texts)
}

/** Nothing for a line that has arrived. */
export const stateOf = (id: string) => unsentNow().get(id)?.state

export const lineIdOf = ({ ID = '' }: { ID?: string }) => lineIds.get(ID) ?? ID

export function unsentLines({ conversationID }: Room): Line[] {
  return [...unsentNow().values()].filter((each) => each.conversationID === conversationID).map(({ line }) => line)
}

export function forgetUnsent(id: string, unsent = unsentNow()) {
  if (unsent.delete(id)) keep(unsent)
}

function shownAs(content: Content): Partial<Line> {
  if ('picture' in content) {
    const [path = ''] = content.picture.tempFilePaths
    return { picture: { thumb: path, full: path } }
  }
  if ('voice' in content) {
    const { tempFilePath: url, duration } = content.voice
    return { voice: { url, seconds: Math.round(duration / 1000) } }
  }
  return { text: content.text }
}

/** The line of a new message, which `send` then puts on its way. */
export function newLine({ conversationID }: Room, content: Content): Line {
  const unsent = unsentNow()
  const time = nowSeconds()
  const line = { id: `own-${time}-${++count}`, time, own: true, avatar: '', name: '', ...shownAs(content) }
  unsent.set(line.id, { conversationID, line, content, state: 'sending' })
  keep(unsent)
  return line
}

function messageOf(chat: ChatClient, { id: to, isGroup }: Room, content: Content) {
  const draft = { to, conversationType: isGroup ? TYPES.CONV_GROUP : TYPES.CONV_C2C }
  if ('picture' in content) return chat.createImageMessage({ ...draft, payload: { file: content.picture } })
  if ('voice' in content) return chat.createAudioMessage({ ...draft, payload: { file: content.voice } })
  const { text, at } = content
  return at
    ? chat.createTextAtMessage({ ...draft, payload: { text, atUserList: at } })
    : chat.createTextMessage({ ...draft, payload: { text }, needReadReceipt: true, isSupportExtension: true })
}

/** Sends the message of a line, or sends it again. */
export async function send(id: string): Promise<ChatMessage> {
  const unsent = unsentNow()
  let entry = unsent.get(id)!
  const room = roomOf(entry.conversationID)!
  function change(changed: Partial<Unsent>) {
    entry = { ...entry, ...changed }
    if (unsent.has(id)) unsent.set(id, entry)
  }

  function dispatch(chat: ChatClient) {
    if (unsent !== unsentNow()) throw new Error('Its writer has left')
    const options = 'voice' in entry.content ? undefined : pushInfo(room, chatUserId())
    if (entry.message) return chat.resendMessage(entry.message, options)
    const message = messageOf(chat, room, entry.content)
    lineIds.set(message.ID, id)
    change({ message })
    keep(unsent)
    return chat.sendMessage(message, options)
  }

  change({ state: 'sending' })
  try {
    const { message } = await askChat(dispatch)
    forgetUnsent(id, unsent)
    return message
  } catch (error) {
    change({ state: 'failed' })
    throw error
  }
}
