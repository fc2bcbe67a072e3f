import { onHide, onShow } from '@dcloudio/uni-app'
import { onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import { ApiFailure, LOGIN_CHANGED, quietly, takeFailure } from '@/api/failure'
import { track } from '@/api/track'
import { askChat, chatUserId, readyChat } from '@/app/chat'
import { hearChanges, hearMessages, hearRecalls, hearReturns } from '@/app/chatEvents'
import { useRecovery } from '@/composables/records/useRecovery'
import { NO_SUCH_GROUP, NOT_IN_GROUP, type ChatMessage, type HistoryPlace } from '@/platform/chatClient'
import { toast } from '@/screen/feedback'
import { noteOwner } from '@/storage/user'
import { belongsTo, isDissolution, type Room } from './conversation'
import {
  type Block,
  isBefore,
  type Line,
  lineOf,
  placeOf,
  withNewest,
  withNewestPage,
  withOlder,
  without,
  withPlace,
  withRecalled,
} from './lines'
import { type Content, forgetUnsent, lineIdOf, newLine, refusalOf, send, stateOf, unsentLines } from './outbox'

const PAGE = 15

/** Why a group can't be read or written to, by the service's refusals. */
const closings: Record<number, string> = { [NO_SUCH_GROUP]: '该群已解散', [NOT_IN_GROUP]: '您已不在该群中' }

/** What was said or shown is not for the collector. */
function sentEvent(content: Content) {
  if ('picture' in content) return 'click_upload_image'
  if ('voice' in content) return 'hold_to_speak'
  return content.at ? 'click_mention_group_admin' : 'send_message'
}

/** The messages of an open room: its history, what arrives, and what the member writes. */
export function useMessages(room: Room) {
  const blocks = shallowRef<Block[]>([])
  const status = ref<'loading' | 'more' | 'all' | 'failed'>('more')
  const failure = shallowRef<ApiFailure>()
  /** Why nothing can be written any more, if so. */
  const closed = ref('')
  const known = new Set<string>()
  /** Where the next older page begins, and whether there is none. */
  let next: HistoryPlace = {}
  let isWhole = false
  /** Until the newest page is asked for, and until it has come: what stands here by then, before a cut or at first. */
  let behind: Set<string> | undefined = new Set()
  let held: Set<string> | undefined
  let visible = true
  let left = false

  const isNew = ({ id }: { id: string }) => !known.has(id) && Boolean(known.add(id))

  const shown = () => blocks.value.flatMap(({ lines }) => lines)

  function linesOf(messages: ChatMessage[]) {
    const lines = messages.map((message) => ({ ...lineOf(message), id: lineIdOf(message) }))
    // What the service has, has been sent, even if its answer was lost.
    for (const { id } of lines) if (stateOf(id) === 'failed') forgetUnsent(id)
    return lines
  }

  /** What the client fetches by itself after a cut comes late, and may belong to pages that are still to be read. */
  function isOfOlderPage(message: ChatMessage) {
    const oldest = blocks.value[0]?.lines.find(({ place }) => place)
    return !isWhole && isBefore(placeOf(message), oldest?.place)
  }

  const markRead = () => visible && !left && quietly(askChat((chat) => chat.setMessageRead({ conversationID: room.conversationID })))

  function receive(messages: ChatMessage[]) {
    const mine = messages.filter((message) => belongsTo(room, message) && !isOfOlderPage(message))
    if (!mine.length) return
    blocks.value = linesOf(mine).filter(isNew).reduce(withNewest, blocks.value)
    if (mine.some(isDissolution)) closed.value = closings[NO_SUCH_GROUP]!
    markRead()
  }

  /** A failure may mean that the whole group is closed to the member. */
  function heed(error: unknown) {
    const taken = takeFailure(error)
    if (room.isGroup) closed.value ||= closings[taken.code] ?? ''
    return taken
  }

  /** Gives whether the history goes on from this page: the newest one may only bring what is missing after a cut. */
  function add(page: Line[]) {
    if (!held) {
      blocks.value = withOlder(blocks.value, page.filter(isNew))
      return true
    }
    const reaches = page.some(({ id }) => held!.has(id))
    if (reaches) blocks.value = page.filter(isNew).reduce(withNewest, blocks.value)
    else {
      blocks.value = withNewestPage(blocks.value, page)
      known.clear()
      shown().forEach(isNew)
    }
    if (page.length) held = undefined
    return !reaches
  }

  async function load() {
    status.value = 'loading'
    failure.value = undefined
    try {
      await readyChat()
      if (left) return
      blocks.value = unsentLines(room).filter(isNew).reduce(withNewest, blocks.value)
      const from = behind ? {} : next
      held = behind ?? held
      behind = undefined
      const page = await askChat((chat) => chat.getMessageListHopping({ conversationID: room.conversationID, count: PAGE, ...from }))
      if (left) return
      if (add(linesOf(page.messageList))) {
        next = room.isGroup ? { sequence: Number(page.nextMessageSeq) } : { time: Number(page.nextMessageTime) }
        isWhole = page.isCompleted
      }
      status.value = isWhole ? 'all' : 'more'
      markRead()
    } catch (error) {
      behind ??= held
      failure.value = heed(error)
      status.value = 'failed'
    }
    if (behind && status.value !== 'failed') await load()
  }

  const loadOlder = async () => {
    if (status.value === 'more' || status.value === 'failed') await load()
  }

  const isForeign = noteOwner()

  /** The client is back. */
  function catchUp() {
    if (closed.value || isForeign()) return
    behind ??= new Set(shown().flatMap(({ id, place }) => (place ? [id] : [])))
    if (status.value !== 'loading') load()
  }

  async function dispatch(id: string, content?: Content) {
    try {
      const message = await send(id)
      blocks.value = withPlace(blocks.value, id, placeOf(message))
      if (content) track({ event_name: sentEvent(content), conversationID: room.id, userID: chatUserId() })
    } catch (error) {
      const { code } = heed(error)
      if (!left && code !== LOGIN_CHANGED) toast(closed.value || refusalOf(id) || '发送失败，请重试')
    }
  }

  /** Shows what is written at once and sends it. False while the chat service doesn't know the member yet. */
  async function write(content: Content) {
    try {
      if (!chatUserId()) await readyChat()
    } catch (error) {
      toast(takeFailure(error).message)
      return false
    }
    if (left) return false
    const line = newLine(room, content)
    known.add(line.id)
    blocks.value = withNewest(blocks.value, line)
    dispatch(line.id, content)
    return true
  }

  function drop(id: string) {
    forgetUnsent(id)
    blocks.value = without(blocks.value, id)
  }

  // Before the history is read, so that nothing falls between.
  const stops = [
    hearMessages(receive),
    hearRecalls((messages) => (blocks.value = withRecalled(blocks.value, messages.map(lineIdOf)))),
    hearReturns(catchUp),
    // The service may count more as unread than has been heard.
    hearChanges(markRead),
  ]
  onScopeDispose(() => {
    left = true
    stops.forEach((stop) => stop())
  })
  onHide(() => (visible = false))
  onShow(() => {
    visible = true
    markRead()
  })

  useRecovery(() => failure.value, loadOlder)
  loadOlder()

  const resend = async (id: string) => {
    if (stateOf(id) === 'failed') await dispatch(id)
  }

  return reactive({ blocks, status, failure, closed, loadOlder, write, drop, resend })
}

export type Messages = ReturnType<typeof useMessages>

/** What stands around the messages; after a failure it comes with them, or when the member is back. */
export function useRoomPart(chat: Messages, load: () => Promise<unknown>) {
  const failure = shallowRef<ApiFailure>()

  async function run() {
    failure.value = undefined
    await load().catch((error) => (failure.value = takeFailure(error)))
  }

  const retry = () => void (failure.value && run())
  useRecovery(() => failure.value, retry)
  watch(
    () => chat.failure,
    (failure) => failure || retry(),
  )
  onShow(retry)
  run()
  return run
}
