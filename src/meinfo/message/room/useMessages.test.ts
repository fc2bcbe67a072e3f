import { effectScope } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiFailure } from '@/api/failure'
import { NO_SUCH_GROUP, NOT_IN_GROUP, type ChatMessage } from '@/platform/chatClient'
import { seen, settled } from '@/testing/uni'
import { roomOf } from './conversation'
import { stateOf } from './outbox'
import { useMessages } from './useMessages'

const chat = vi.hoisted(() => ({
  /** What the service keeps of the conversation, oldest first. */
  kept: [] as ChatMessage[],
  history: vi.fn(),
  send: vi.fn(),
  hear: (_messages: ChatMessage[]) => {},
  recall: (_messages: { ID: string }[]) => {},
  comeBack: () => {},
}))

vi.mock('@/app/chat', () => {
  const client = {
    setMessageRead: async () => ({ data: {} }),
    getMessageListHopping: chat.history,
    createTextMessage: ({ payload }: { payload: object }) => message(`own${++made}`, { flow: 'out', payload }),
    sendMessage: chat.send,
    resendMessage: chat.send,
  }
  return {
    chatUserId: () => 'im_1',
    readyChat: async () => client,
    askChat: async (ask: (chat: typeof client) => Promise<{ data: unknown }>) => (await ask(client)).data,
  }
})

vi.mock('@/app/chatEvents', () => ({
  hearMessages: (hear: typeof chat.hear) => ((chat.hear = hear), () => {}),
  hearRecalls: (hear: typeof chat.recall) => ((chat.recall = hear), () => {}),
  hearReturns: (hear: () => void) => ((chat.comeBack = hear), () => {}),
  hearChanges: () => () => {},
}))

let made = 0
const message = (ID: string, more: object = {}) =>
  ({
    ID,
    type: 'TIMTextElem',
    flow: 'in',
    conversationID: 'C2Cim_2',
    clientTime: 100,
    payload: { text: ID },
    ...more,
  }) as ChatMessage

const listed = () => ({ data: { messageList: [...chat.kept], isCompleted: true } })
const open = (conversation = 'C2Cim_2') => effectScope().run(() => useMessages(roomOf(conversation)!))!
const texts = ({ blocks }: ReturnType<typeof open>) => blocks.flatMap(({ lines }) => lines.map(({ text }) => text))
const failure = new ApiFailure(0, '', null, false)

beforeEach(() => {
  chat.kept = []
  chat.history.mockReset().mockImplementation(async () => listed())
  chat.send.mockReset().mockImplementation(async (sent: ChatMessage) => {
    chat.kept.push(sent)
    return { data: { message: sent } }
  })
})

test('what arrives while the history is read shows once, what belongs elsewhere never', async () => {
  let answer = (_list: unknown) => {}
  chat.history.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const room = open()
  await settled()
  chat.kept = [message('a'), message('b')]
  chat.hear([message('b'), message('c'), message('x', { conversationID: 'C2Cim_3' })])
  answer(listed())
  await settled()
  expect(texts(room)).toEqual(['a', 'b', 'c'])
})

test('a message that failed is there in the next room too, and is the same when it is sent again', async () => {
  chat.send.mockRejectedValueOnce(failure)
  const room = open()
  await settled()
  await room.write({ text: '在吗' })
  await settled()
  expect(seen.toasts).toEqual(['发送失败，请重试'])

  const next = open()
  await settled()
  const [line] = next.blocks[0]!.lines
  expect([line!.text, stateOf(line!.id)]).toEqual(['在吗', 'failed'])
  await next.resend(line!.id)
  expect(stateOf(line!.id)).toBeUndefined()
  const [first, second] = chat.send.mock.calls
  expect(second![0]).toBe(first![0])
  expect(texts(next)).toEqual(['在吗'])
})

test('what the service has was sent, though its answer was lost', async () => {
  chat.send.mockImplementationOnce(async (sent: ChatMessage) => {
    chat.kept.push(sent)
    throw failure
  })
  const room = open()
  await settled()
  await room.write({ text: '到了' })
  await settled()
  const next = open()
  await settled()
  expect(texts(next)).toEqual(['到了'])
  expect(stateOf(next.blocks[0]!.lines[0]!.id)).toBeUndefined()
})

const at = (time: number) => message(String(time), { time })
const page = (...times: number[]) => ({ data: { messageList: times.map(at), nextMessageTime: times[0], isCompleted: false } })

test.each([
  ['reaches what stands there', [3, 4, 5], ['1', '2', '3', '4', '5'], 1],
  ['leaves a gap', [7, 8, 9], ['7', '8', '9'], 7],
])('after a cut the newest page %s', async (_, newest, shown, next) => {
  chat.history.mockResolvedValueOnce(page(1, 2, 3)).mockResolvedValueOnce(page(...newest))
  const room = open()
  await settled()
  chat.comeBack()
  // The client fetches some of what is missing by itself, from the oldest on.
  chat.hear([at(newest[0]! - 1)])
  await settled()
  chat.hear([at(newest[0]! - 1)])
  expect(texts(room)).toEqual(shown)
  await room.loadOlder()
  expect(chat.history).toHaveBeenLastCalledWith(expect.objectContaining({ time: next }))
})

test('nobody reads any more what was taken back', async () => {
  chat.kept = [message('a'), message('b', { isRevoked: true })]
  const room = open()
  await settled()
  expect(texts(room)).toEqual(['a', undefined])
  chat.recall([{ ID: 'a' }])
  expect(texts(room)).toEqual([undefined, undefined])
})

test('an older page that failed can be asked for again', async () => {
  chat.kept = [message('a')]
  chat.history.mockRejectedValueOnce(failure)
  const room = open()
  await settled()
  expect(room.status).toBe('failed')
  await room.loadOlder()
  expect(texts(room)).toEqual(['a'])
})

test.each([
  [NO_SUCH_GROUP, '该群已解散'],
  [NOT_IN_GROUP, '您已不在该群中'],
  [0, ''],
])('a group that answers %i is closed: "%s"', async (code, reason) => {
  chat.history.mockRejectedValue(new ApiFailure(code, '', null, false))
  const room = open('GROUPgroup_1')
  await settled()
  expect(room.closed).toBe(reason)
})
