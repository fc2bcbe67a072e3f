import { api } from '@/api'
import { chatClient } from '@/platform/chat'
import { EVENT, TYPES, type ChatClient, type ChatMessage } from '@/platform/chatClient'
import { registerPush } from '@/platform/push'
import { useIndexStore } from '@/store/indexStore'
import { confirm } from '@/utils/feedback'
import { readStored } from '@/utils/storage'
import { showBanner } from './banner'
import { openChatRoom } from './notices'
import { isLoggedIn, logout } from './session'

const PLATFORM_ACCOUNT = 'C2Cadministrator'

let listening = false
/** The login whose member is signed in to chat. */
let signedInBy = ''

/** Signs the member in to chat and its notices; again after a change of name or picture. */
export async function signInToChat() {
  const token = readStored('token')
  if (!token) return
  const client = await chatClient()
  // A login that expired leaves its member signed in.
  if (signedInBy && signedInBy !== token) await client.logout().catch(() => {})
  const { UserID: userID, sig: userSig } = (await api.index.get_sig.post({})).result
  if (readStored('token') !== token) return
  if (!listening) listen(client)
  listening = true
  try {
    await client.login({ userID, userSig })
    signedInBy = token
    await registerPush(userID)
  } catch {
    // The member goes on without chat until the next sign-in.
  }
}

function listen(client: ChatClient) {
  const recount = () => useIndexStore().setImMesNum()
  client.on(EVENT.SDK_READY, () => {
    client.setMessageRead({ conversationID: PLATFORM_ACCOUNT }).then(recount, recount)
  })
  client.on(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, recount)
  client.on(EVENT.MESSAGE_RECEIVED, ({ data: [message] }) => message && announce(message))
  client.on(EVENT.KICKED_OUT, ({ data }) => leave(data.type))
}

/** A banner for what a member writes, unless its chat room is open. */
function announce({ from, conversationID, groupID, nick, avatar, payload, isPinned }: ChatMessage) {
  const conversation = conversationID || `GROUP${groupID}`
  if (!isLoggedIn() || !from.includes('im_') || readStored('imRoomId') === conversation) return
  showBanner({
    title: nick || '通知',
    content: payload.text,
    icon: avatar,
    tapped: () => openChatRoom(conversation, Boolean(isPinned)),
  })
}

async function leave(kind: string) {
  // A newer login on this very device has taken over.
  if (readStored('token') !== signedInBy) return

  const elsewhere = kind === TYPES.KICKED_OUT_MULT_ACCOUNT || kind === TYPES.KICKED_OUT_MULT_DEVICE
  const content = elsewhere
    ? '当前账号在其他设备登录，如果不是本人操作，请及时修改密码'
    : '当前身份已过期，请重新登录'
  if (await confirm({ title: '', content, notice: true, confirmText: '我知道了' })) logout()
}
