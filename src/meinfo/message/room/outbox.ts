import { shallowReactive } from 'vue'
import type { ApiFailure } from '@/api/failure'
import { askChat, chatUserId } from '@/app/chat'
import { TYPES, type ChatClient, type ChatMessage, type ImageChoice, type Recording } from '@/platform/chatClient'
import { holdFile, releaseFile } from '@/platform/files'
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
  /** Why it can never be sent, if so. */
  refusal?: string
  /** Made at the first try; the next ones send the same. */
  message?: ChatMessage
  maker?: ChatClient
}

/** Texts outlive the app; files are gone with it. */
interface KeptText {
  conversationID: string
  line: Line
  content: Text
  refusal?: string
  messageID?: string
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    /** Written in chat rooms and not sent yet. */
    unsentTexts: KeptText[]
  }
}

/** What no second try can send, by the refusals of the service and of its client. */
const refusals: Record<number, string> = {
  80001: '含有敏感词，无法发送',
  80002: '内容过长，无法发送',
  80004: '图片违规，无法发送',
  2252: '图片格式不支持',
  2253: '图片过大，无法发送',
}

/** The lines that messages of this run have been from the start, by the messages' ids. */
const lineIds = new Map<string, string>()
let count = 0

const guests = new Map<string, Unsent>()

/** What is on its way or could not be sent, by the ids of the lines. It outlives the room. */
function unsentNow(): Map<string, Unsent> {
  const { id, begun } = presentUser()
  // What a guest begins would take the place of what waits for who logs in next.
  if (!id) return guests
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
  const texts = [...unsent.values()].flatMap(({ conversationID, line, content, refusal, message }) =>
    'text' in content ? [{ conversationID, line, content, refusal, messageID: message?.ID }] : [],
  )
  writeStored('unsentTexts', texts)
}

/** Nothing for a line that has arrived. */
export const stateOf = (id: string) => unsentNow().get(id)?.state

/** Why the line can never be sent, if so. */
export const refusalOf = (id: string) => unsentNow().get(id)?.refusal

export const lineIdOf = ({ ID = '' }: { ID?: string }) => lineIds.get(ID) ?? ID

export function unsentLines({ conversationID }: Room): Line[] {
  return [...unsentNow().values()].filter((each) => each.conversationID === conversationID).map(({ line }) => line)
}

export function forgetUnsent(id: string, unsent = unsentNow()) {
  const entry = unsent.get(id)
  if (!entry) return
  unsent.delete(id)
  keep(unsent)
  releaseFile(fileOf(entry.content))
}

function fileOf(content: Content) {
  if ('picture' in content) return content.picture.tempFilePaths[0] ?? ''
  return 'voice' in content ? content.voice.tempFilePath : ''
}

function shownAs(content: Content): Partial<Line> {
  if ('picture' in content) {
    const path = fileOf(content)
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
  const file = fileOf(content)
  if (file) holdFile(file)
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
    // The file of a message is known to the client alone that has made it.
    if (entry.message && ('text' in entry.content || entry.maker === chat)) return chat.resendMessage(entry.message, options)
    const message = messageOf(chat, room, entry.content)
    lineIds.set(message.ID, id)
    change({ message, maker: chat })
    keep(unsent)
    return chat.sendMessage(message, options)
  }

  change({ state: 'sending' })
  try {
    const { message } = await askChat(dispatch)
    forgetUnsent(id, unsent)
    return message
  } catch (error) {
    change({ state: 'failed', refusal: refusals[(error as ApiFailure).code] })
    keep(unsent)
    throw error
  }
}
