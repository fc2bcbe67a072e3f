/** The chat service's client as the app uses it: names and values are those of the cloud service's own client. */
export interface ChatClient {
  login(account: { userID: string; userSig: string }): Promise<unknown>
  /** Signs the member out and ends the client, which drops what is still on its way. */
  destroy(): Promise<unknown>
  isReady(): boolean
  on<Name extends keyof ChatEvents>(event: Name, handler: ChatHandler<Name>): void

  getTotalUnreadMessageCount(): number
  setMessageRead(options: { conversationID: string }): Answer
  setAllMessageRead(): Answer

  /** What the client knows so far; all of it once it is in step with the service. */
  getConversationList(conversationIDs?: string[]): Answer<{ conversationList: Conversation[]; isSyncCompleted: boolean }>
  /** Also of somebody with whom there is none yet. */
  getConversationProfile(conversationID: string): Answer<{ conversation: Conversation }>
  pinConversation(options: { conversationID: string; isPinned: boolean }): Answer
  deleteConversation(options: string | { conversationIDList: string[]; clearHistoryMessage?: boolean }): Answer
  setMessageRemindType(options: { messageRemindType: RemindType } & ({ userIDList: string[] } | { groupID: string })): Answer

  /**
   * A page of the service's own history, the newest one without a place. `getMessageList` answers from the client's
   * memory, which a cut leaves with gaps.
   */
  getMessageListHopping(options: { conversationID: string; count?: number } & HistoryPlace): Answer<{
    /** Oldest first. */
    messageList: ChatMessage[]
    /** Where the next page begins: between members, and in a group. */
    nextMessageTime?: number | ''
    nextMessageSeq?: number | ''
    isCompleted: boolean
  }>
  createTextMessage(draft: Draft<{ text: string }>): ChatMessage
  createTextAtMessage(draft: Draft<{ text: string; atUserList: string[] }>): ChatMessage
  createImageMessage(draft: Draft<{ file: ImageChoice }>): ChatMessage
  createAudioMessage(draft: Draft<{ file: Recording }>): ChatMessage
  sendMessage(message: ChatMessage, options?: SendOptions): Answer<{ message: ChatMessage }>
  /** For a message that could not be sent. The service takes it once, also when only its answer was lost. */
  resendMessage(message: ChatMessage, options?: SendOptions): Answer<{ message: ChatMessage }>

  getGroupList(): Answer<{ groupList: ChatGroup[]; isSyncCompleted: boolean }>
  getGroupProfile(options: { groupID: string }): Answer<{ group: ChatGroup }>
  getGroupMemberList(options: { groupID: string; offset?: number; count?: number }): Answer<{ memberList: GroupMember[] }>
  getGroupMemberProfile(options: { groupID: string; userIDList: string[] }): Answer<{ memberList: GroupMember[] }>
  setGroupMemberNameCard(options: { groupID: string; nameCard: string }): Answer
  joinGroup(options: { groupID: string; type?: string }): Answer<{ status: JoinStatus }>
  quitGroup(groupID: string): Answer

  getMyProfile(): Answer<Profile>
  addFriend(options: {
    to: string
    source: string
    remark?: string
    groupName?: string
    wording?: string
    type?: string
  }): Answer<{ code: number }>
  getFriendProfile(options: { userIDList: string[] }): Answer<{ friendList: Friend[] }>
  updateFriend(options: { userID: string; remark: string }): Answer
}

export const EVENT = {
  SDK_READY: 'sdkStateReady',
  SDK_NOT_READY: 'sdkStateNotReady',
  KICKED_OUT: 'kickedOut',
  NET_STATE_CHANGE: 'netStateChange',
  MESSAGE_RECEIVED: 'onMessageReceived',
  MESSAGE_REVOKED: 'onMessageRevoked',
  CONVERSATION_LIST_UPDATED: 'onConversationListUpdated',
  GROUP_LIST_UPDATED: 'onGroupListUpdated',
  FRIEND_LIST_UPDATED: 'onFriendListUpdated',
  TOTAL_UNREAD_MESSAGE_COUNT_UPDATED: 'onTotalUnreadMessageCountUpdated',
} as const

export const TYPES = {
  CONV_C2C: 'C2C',
  CONV_GROUP: 'GROUP',
  KICKED_OUT_MULT_ACCOUNT: 'multipleAccount',
  KICKED_OUT_MULT_DEVICE: 'multipleDevice',
  MSG_REMIND_ACPT_AND_NOTE: 'AcceptAndNotify',
  MSG_REMIND_ACPT_NOT_NOTE: 'AcceptNotNotify',
  JOIN_STATUS_WAIT_APPROVAL: 'WaitAdminApproval',
  SNS_ADD_TYPE_BOTH: 'Add_Type_Both',
} as const

export interface ChatEvents {
  sdkStateReady: unknown
  /** The member has to sign in again. */
  sdkStateNotReady: unknown
  kickedOut: { type: string }
  netStateChange: { state: string }
  onMessageReceived: ChatMessage[]
  /** Of messages that the client doesn't hold it tells little more than the id. */
  onMessageRevoked: { ID?: string }[]
  onConversationListUpdated: Conversation[]
  onGroupListUpdated: ChatGroup[]
  onFriendListUpdated: Friend[]
  onTotalUnreadMessageCountUpdated: number
}

export type ChatHandler<Name extends keyof ChatEvents> = (event: { data: ChatEvents[Name] }) => void

export type Answer<Data = unknown> = Promise<{ code: number; data: Data }>
export type ConversationType = 'C2C' | 'GROUP'
type RemindType = 'AcceptAndNotify' | 'AcceptNotNotify'
type JoinStatus = 'JoinedSuccess' | 'AlreadyInGroup' | 'WaitAdminApproval'

/** Where a page of messages begins, from there downwards: between members, or in a group. */
export interface HistoryPlace {
  time?: number
  sequence?: number
}

export interface Draft<Payload> {
  /** The peer's user id or the group id, without the conversation's prefix. */
  to: string
  conversationType: ConversationType
  payload: Payload
  needReadReceipt?: boolean
  isSupportExtension?: boolean
}

export interface SendOptions {
  /** What the notice on the receiver's phone carries; `extension` is a JSON text. */
  offlinePushInfo?: { extension: string; androidInfo?: object }
}

/** The conversation with the platform itself, which isn't a member. */
export const PLATFORM_CHAT = 'C2Cadministrator'

/** The service's refusals of a group that has been dissolved, and of one that the member isn't in. */
export const NO_SUCH_GROUP = 10010
export const NOT_IN_GROUP = 10007

/** What an image chooser gives. */
export interface ImageChoice {
  tempFilePaths: string[]
  tempFiles: object[]
}

/** What a recorder gives; `duration` in milliseconds. */
export interface Recording {
  tempFilePath: string
  duration: number
  fileSize?: number
}

export interface ChatMessage {
  /** Stays the same from its making on. */
  ID: string
  type: string
  from: string
  to: string
  flow: 'in' | 'out'
  nick: string
  avatar: string
  nameCard: string
  /** Seconds. */
  clientTime: number
  time: number
  /** Made by the service; it orders the messages of a second. */
  sequence?: number
  conversationID: string
  conversationType: ConversationType
  groupID?: string
  /** Taken back; its words are still there. */
  isRevoked?: boolean
  payload: {
    text?: string
    /** In full, at most 198 px on its shorter side, and at most 720 px. */
    imageInfoArray?: { url: string; width?: number; height?: number }[]
    remoteAudioUrl?: string
    second?: number
    operationType?: number
    /** Of a notice that is not in its group's own conversation. */
    groupProfile?: { groupID: string }
    [field: string]: unknown
  }
}

export interface Conversation {
  conversationID: string
  type: ConversationType
  unreadCount: number
  isPinned: boolean
  remark: string
  messageRemindType: RemindType
  userProfile?: Profile
  groupProfile?: { groupID: string; name: string; avatar: string }
  lastMessage?: {
    lastTime: number
    type: string
    messageForShow: string
    nick: string
    nameCard: string
    isRevoked?: boolean
    payload: ChatMessage['payload']
  }
}

export interface ChatGroup {
  groupID: string
  name: string
  avatar: string
  type: string
  notification: string
  ownerID: string
  memberCount: number
  lastInfoTime: number
  lastMessage?: Conversation['lastMessage']
}

export interface Profile {
  userID: string
  nick: string
  avatar: string
}

export interface GroupMember extends Profile {
  nameCard: string
}

export interface Friend {
  userID: string
  remark: string
  profile: { nick: string; avatar: string }
}
