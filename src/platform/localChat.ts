import type { ChatClient, ChatGroup, ChatMessage, Conversation, Draft, GroupMember } from './chatClient'
import { LocalChatSession } from './localChatSession'

interface User {
  userID: string
  nick: string
  avatar: string
  remark: string
}

type Payload = ChatMessage['payload']
type MaybePromise<Value> = Value | Promise<Value>

/** The chat client for a developer's desk: it talks to the service that `server/chat/service.ts` describes. */
export function createLocalChat(url: string): ChatClient {
  const session = new LocalChatSession(url)
  const read = <Data>(path: string) => session.request<Data>(path)
  const write = <Data = unknown>(path: string, body: object = {}) => session.request<Data>(path, body)
  const act = async (path: string, body?: object) => answer(await write(path, body))
  const list = (ids: string[]) => ids.map(encodeURIComponent).join()
  const group = (id: string, rest = '') => `groups/${encodeURIComponent(id)}${rest}`

  /** Files of drafts, uploaded when the message leaves. */
  const files = new WeakMap<ChatMessage, { path: string; payload: (url: string, file: Blob) => MaybePromise<Payload> }>()

  async function upload(path: string) {
    const file = await (await fetch(path)).blob()
    const form = new FormData()
    form.append('file', file, `file.${file.type.split(/[/;]/)[1] ?? 'bin'}`)
    return { file, url: (await write<{ url: string }>('files', form)).url }
  }

  async function payloadOf(message: ChatMessage) {
    const draft = files.get(message)
    if (!draft) return message.payload
    const { url, file } = await upload(draft.path)
    return draft.payload(url, file)
  }

  async function send(message: ChatMessage) {
    const { ID, to, conversationType, type } = message
    const payload = await payloadOf(message)
    return answer({ message: await write<ChatMessage>('messages', { ID, to, conversationType, type, payload }) })
  }

  return {
    login: (account) => session.open(account),
    async logout() {
      const left = session.ready && write('logout')
      session.close()
      await left
    },
    isReady: () => session.ready,
    on: (event, handler) => session.on(event, handler),
    off: (event, handler) => session.off(event, handler),

    getTotalUnreadMessageCount: () => session.unread,
    setMessageRead: ({ conversationID }) => act('read', { conversationID }),
    setAllMessageRead: () => act('read'),

    getConversationList: async (ids = []) => answer({ conversationList: await read<Conversation[]>(`conversations?ids=${list(ids)}`) }),
    async getConversationProfile(conversationID) {
      const [userProfile] = await read<User[]>(`users?ids=${list([conversationID.replace(/^C2C/, '')])}`)
      return answer({ conversation: { conversationID, userProfile } })
    },
    pinConversation: (options) => act('pin', options),
    deleteConversation: (options) =>
      act(
        'delete',
        typeof options === 'string'
          ? { conversationIDs: [options], clearHistory: true }
          : { conversationIDs: options.conversationIDList, clearHistory: options.clearHistoryMessage ?? true },
      ),
    async setMessageRemindType({ messageRemindType, ...whom }) {
      const rooms = 'groupID' in whom ? [`GROUP${whom.groupID}`] : whom.userIDList.map((id) => `C2C${id}`)
      const isMuted = messageRemindType === 'AcceptNotNotify'
      return answer(await Promise.all(rooms.map((conversationID) => write('mute', { conversationID, isMuted }))))
    },

    getMessageList: async ({ conversationID, count = 15, nextReqMessageID = '' }) =>
      answer(await read(`messages?conversationID=${list([conversationID])}&count=${count}&before=${nextReqMessageID}`)),
    createTextMessage: (draft) => messageOf(draft, 'TIMTextElem', draft.payload),
    createTextAtMessage: (draft) => messageOf(draft, 'TIMTextElem', draft.payload),
    createImageMessage(draft) {
      const path = draft.payload.file.tempFilePaths[0]!
      const message = messageOf(draft, 'TIMImageElem', {})
      files.set(message, {
        path,
        payload: async (imageUrl, file) => {
          const { width, height } = await createImageBitmap(file)
          const picture = { imageUrl, width, height }
          return { imageInfoArray: [picture, picture, picture] }
        },
      })
      return message
    },
    createAudioMessage(draft) {
      const { tempFilePath: path, duration } = draft.payload.file
      const payload = (remoteAudioUrl: string) => ({ remoteAudioUrl, second: Math.round(duration / 1000) })
      const message = messageOf(draft, 'TIMSoundElem', payload(path))
      files.set(message, { path, payload })
      return message
    },
    sendMessage: send,
    resendMessage: send,

    getGroupList: async () => answer({ groupList: await read<ChatGroup[]>('groups') }),
    getGroupProfile: async ({ groupID }) => answer({ group: await read<ChatGroup>(group(groupID)) }),
    getGroupMemberList: async ({ groupID, offset = 0, count = 15 }) =>
      answer({ memberList: await read(group(groupID, `/members?offset=${offset}&count=${count}`)) }),
    async getGroupMemberProfile({ groupID, userIDList }) {
      const members = await read<GroupMember[]>(group(groupID, '/members?count=1000'))
      return answer({ memberList: members.filter(({ userID }) => userIDList.includes(userID)) })
    },
    setGroupMemberNameCard: ({ groupID, nameCard }) => act(group(groupID, '/nameCard'), { nameCard }),
    joinGroup: async ({ groupID }) => answer(await write(group(groupID, '/join'))),
    quitGroup: (groupID) => act(group(groupID, '/quit')),

    getMyProfile: async () => answer((await read<User[]>(`users?ids=${session.userID}`))[0]!),
    addFriend: async ({ to, remark }) => answer(await write('friends', { userID: to, remark })),
    async getFriendProfile({ userIDList }) {
      const users = await read<User[]>(`users?ids=${list(userIDList)}`)
      return answer({
        friendList: users.map(({ userID, remark, ...profile }) => ({ userID, remark, profile })),
      })
    },
    updateFriend: (friend) => act('friends', friend),
  }
}

const answer = <Data>(data: Data) => ({ code: 0, data })

function messageOf({ to, conversationType }: Draft<unknown>, type: string, payload: Payload): ChatMessage {
  const now = Math.floor(Date.now() / 1000)
  return {
    ID: `${now}-${Math.random().toString(36).slice(2)}`,
    type,
    from: '',
    to,
    flow: 'out',
    nick: '',
    avatar: '',
    nameCard: '',
    clientTime: now,
    time: now,
    conversationID: conversationType + to,
    conversationType,
    payload,
  }
}
