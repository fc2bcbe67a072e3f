import { ref, watch } from 'vue'
import { api } from '@/api'
import { needResult } from '@/api/answers'
import { ApiFailure, comesTooLate, FAILED, inPassing, LOGIN_ENDED, quietly } from '@/api/failure'
import { noteTopPage } from '@/navigation/navigate'
import { chatClient } from '@/platform/chat'
import { EVENT, TYPES, type Answer, type ChatClient } from '@/platform/chatClient'
import { isInSight, untilTurnedTo } from '@/platform/otherTabs'
import { registerPush } from '@/platform/push'
import { confirm } from '@/screen/feedback'
import { readStored, writeStored } from '@/storage/storage'
import { pause } from '@/utils/time'
import { listen } from './chatEvents'
import { closeChat, inTurn, whileThere } from './leaveChat'
import { logins, logout } from './session'

const READY_MS = 15_000
const LOOK_MS = 100

/** Names this tab of the browser; a phone has one alone. */
const tab = `${Date.now()} ${Math.random()}`

/** The login whose member was the last to sign in to chat, and who that is there. */
let signedInBy = ''
const ownId = ref('')
let signedIn = false
let isSynced = false
/** The login whose place another device has taken: if it signed in again by itself, the two would end each other in turn. */
let replaced = ''
/** Another tab of the browser holds the chat, until the user turns to this one. */
let asleep = isInSight() ? undefined : untilTurnedTo()
let signingIn: { login: string; work: Promise<void> } | undefined
let heard: ChatClient | undefined

/** Servers may give a member the same token again. */
const loginNow = () => `${logins.value} ${readStored('token')}`

/** The member's own user id at the chat service; empty until they are signed in there. */
export const chatUserId = () => (signedInBy === loginNow() ? ownId.value : '')

/** The client's own: network error, no answer in time, no network. */
const withoutAnswer: unknown[] = [undefined, 2800, 2801, 2805]

/** The service's refusals as failures like those of any call. */
function refusal(error: unknown) {
  if (error instanceof ApiFailure) return error
  const { code } = error as { code?: number }
  return inPassing(new ApiFailure(withoutAnswer.includes(code) ? 0 : Number(code), FAILED))
}

const refuse = (error: unknown) => Promise.reject(refusal(error))

/** Signs the member in to chat and its notices; again after a change of name or picture. */
export async function signInToChat() {
  const login = loginNow()
  if (!readStored('token') || replaced === login) return
  if (signingIn?.login !== login) {
    const mine = (signingIn = { login, work: signIn(login) })
    const ended = () => void (signingIn === mine && (signingIn = undefined))
    mine.work.then(ended, ended)
  }
  return signingIn.work
}

async function signIn(login: string) {
  await asleep
  const client = await chatClient().catch(refuse)
  const answer = await api.index.get_sig.post({})
  const { UserID: userID, sig: userSig } = needResult({
    ...answer,
    result: answer.result?.UserID && answer.result.sig ? answer.result : null,
  })
  if (loginNow() !== login) return
  hear(client)
  writeStored('chatTab', tab)
  await whileThere(client.login({ userID, userSig })).catch(refuse)
  signedInBy = login
  signedIn = true
  ownId.value = userID
  bringNotices()
}

function hear(client: ChatClient) {
  if (heard === client) return
  heard = client
  signedIn = isSynced = false
  listen(client)
  client.on(EVENT.SDK_NOT_READY, () => (signedIn = isSynced = false))
  client.on(EVENT.KICKED_OUT, ({ data }) => leave(data.type))
}

/** The member's notices come to this device. Those whose phone forbade them may have allowed them in its settings since. */
export const bringNotices = () => void inTurn(async () => chatUserId() && registerPush(chatUserId()))

/** The client once it can be used. Signs the member in when that is still to come, or has failed before. */
export async function readyChat(): Promise<ChatClient> {
  const login = loginNow()
  if (!readStored('token') || replaced === login) throw new ApiFailure(LOGIN_ENDED, '请先登录', null, false)
  if (!signedIn || signedInBy !== login) await signInToChat()
  if (loginNow() !== login) throw comesTooLate()
  const client = await chatClient()
  if (!isSynced) await whileThere(untilSynced(client)).catch(refuse)
  isSynced = true
  return client
}

/** The client is ready before it knows the member's chats and groups. */
async function untilSynced(client: ChatClient) {
  for (const end = Date.now() + READY_MS; !(await knowsChats(client)); await pause(LOOK_MS)) {
    if (Date.now() > end) throw new Error('The chat client is not ready')
  }
}

async function knowsChats(client: ChatClient) {
  if (!client.isReady()) return false
  const lists = await Promise.all([client.getConversationList(), client.getGroupList()])
  return lists.every(({ data }) => data.isSyncCompleted)
}

/** Asks the chat service as soon as it can be asked. */
export async function askChat<Data>(ask: (client: ChatClient) => Answer<Data>): Promise<Data> {
  const client = await readyChat()
  try {
    return (await whileThere(ask(client))).data
  } catch (error) {
    throw refusal(error)
  }
}

async function leave(kind: string) {
  // A newer login on this very device has taken over.
  if (signedInBy !== loginNow()) return
  if ((readStored('chatTab') ?? tab) !== tab) return sleep()
  replaced = signedInBy

  const elsewhere = kind === TYPES.KICKED_OUT_MULT_ACCOUNT || kind === TYPES.KICKED_OUT_MULT_DEVICE
  const content = elsewhere ? '当前账号在其他设备登录，如果不是本人操作，请及时修改密码' : '当前身份已过期，请重新登录'
  const login = logins.value
  const until = new Promise<void>((resolve) => watch(logins, () => resolve(), { once: true }))

  async function tell() {
    const isOnTop = noteTopPage()
    const isRead = (await confirm({ title: '', content, notice: true, confirmText: '我知道了', until })) || isOnTop()
    if (logins.value !== login) return
    if (isRead) return logout()
    // Who has left the page below it is told on the next one.
    setTimeout(tell, LOOK_MS)
  }
  await tell()
}

/** Until the user turns to this tab. */
function sleep() {
  closeChat()
  asleep = untilTurnedTo()
  asleep.then(() => quietly(readyChat()))
}
