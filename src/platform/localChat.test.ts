import TencentCloudChat from '@tencentcloud/chat'
import { beforeEach, expect, test, vi } from 'vitest'
import { forgetLogin } from '@/storage/storage'
import { settled } from '@/testing/uni'
import { app } from '../../server/app'
import { dissolve, sessions } from '../../server/chat/delivery'
import { chatSignature } from '../../server/chat/messageData'
import { db, resetDb } from '../../server/core/db'
import { EVENT, TYPES, type ChatMessage } from './chatClient'
import { createLocalChat } from './localChat'

/** Reads the events of an answer, as browsers do. */
class EventStream extends EventTarget {
  constructor(address: string) {
    super()
    this.read(address)
  }

  close() {}

  private async read(address: string) {
    const { body } = await app.request(address)
    for await (const chunk of body!.pipeThrough(new TextDecoderStream()) as unknown as AsyncIterable<string>) {
      const [, type, data] = /event: (.*)\ndata: (.*)/.exec(chunk)!
      this.dispatchEvent(new MessageEvent(type!, { data }))
    }
  }
}

beforeEach(() => {
  resetDb()
  vi.stubGlobal('EventSource', EventStream)
  vi.stubGlobal('createImageBitmap', async () => ({ width: 40, height: 30 }))
  vi.stubGlobal('fetch', (address: string, options?: RequestInit) =>
    address.startsWith('data:') ? new Response(new Blob(['picture'], { type: 'image/png' })) : app.request(address, options),
  )
})

async function signIn(userID: string) {
  const client = createLocalChat('/chat/')
  await client.login({ userID, userSig: chatSignature(userID) })
  return client
}

const nextMessage = (client: Awaited<ReturnType<typeof signIn>>) =>
  new Promise<ChatMessage>((resolve) => {
    client.on(EVENT.MESSAGE_RECEIVED, ({ data }) => resolve(data[0]!))
  })

test('names and values are those of the cloud client', () => {
  expect(TencentCloudChat.EVENT).toMatchObject(EVENT)
  expect(TencentCloudChat.TYPES).toMatchObject(TYPES)
})

test('what one member writes reaches the other, counts as unread and can be read', async () => {
  const [one, other] = [await signIn('im_1001'), await signIn('im_1002')]
  await other.setAllMessageRead()
  const received = nextMessage(other)
  const draft = { to: 'im_1002', conversationType: 'C2C', payload: { text: '还招人吗？' } } as const
  const {
    data: { message },
  } = await one.sendMessage(one.createTextMessage(draft))

  expect(message).toMatchObject({ flow: 'out', conversationID: 'C2Cim_1002' })
  expect(await received).toMatchObject({ flow: 'in', conversationID: 'C2Cim_1001', payload: { text: '还招人吗？' } })
  await vi.waitFor(() => expect(other.getTotalUnreadMessageCount()).toBe(1))

  await other.setMessageRead({ conversationID: 'C2Cim_1001' })
  await vi.waitFor(() => expect(other.getTotalUnreadMessageCount()).toBe(0))
  const {
    data: { messageList },
  } = await other.getMessageList({ conversationID: 'C2Cim_1001' })
  expect(messageList.at(-1)?.ID).toBe(message.ID)
})

test('what is unread in a deleted conversation or a dissolved group counts no more', async () => {
  const [owner, member] = [await signIn('im_1001'), await signIn('im_1002')]
  const group = {
    ...db.groups[0]!,
    groupID: 'dissolved',
    ownerID: 'im_1001',
    members: new Map([
      ['im_1001', ''],
      ['im_1002', ''],
    ]),
  }
  db.groups.push(group)
  await member.setAllMessageRead()
  for (const [to, conversationType] of [
    ['im_1002', 'C2C'],
    ['dissolved', 'GROUP'],
  ] as const) {
    await owner.sendMessage(owner.createTextMessage({ to, conversationType, payload: { text: '开工了' } }))
  }
  await vi.waitFor(() => expect(member.getTotalUnreadMessageCount()).toBe(2))

  await member.deleteConversation('C2Cim_1001')
  await vi.waitFor(() => expect(member.getTotalUnreadMessageCount()).toBe(1))
  dissolve(group)
  await vi.waitFor(() => expect(member.getTotalUnreadMessageCount()).toBe(0))
})

test('a message sent again for want of an answer arrives once', async () => {
  const client = await signIn('im_1001')
  const draft = client.createTextMessage({ to: 'im_1002', conversationType: 'C2C', payload: { text: '到了' } })
  const {
    data: { message },
  } = await client.sendMessage(draft)
  await client.resendMessage(draft)
  const {
    data: { messageList },
  } = await client.getMessageList({ conversationID: 'C2Cim_1002' })
  expect(messageList.map(({ ID }) => ID)).toEqual([draft.ID])
  expect(message.ID).toBe(draft.ID)
})

test('after a restart of the service the member is signed in again', async () => {
  const client = await signIn('im_1001')
  sessions.clear()
  await expect(client.getGroupList()).resolves.toMatchObject({ code: 0 })
})

test('a picture is stored before its message leaves', async () => {
  const client = await signIn('im_1001')
  const file = { tempFilePaths: ['data:picture'], tempFiles: [{}] }
  const draft = client.createImageMessage({ to: 'im_1002', conversationType: 'C2C', payload: { file } })
  const {
    data: { message },
  } = await client.sendMessage(draft)
  const [picture] = message.payload.imageInfoArray!
  expect(picture).toMatchObject({ imageUrl: expect.stringMatching(/\/uploads\/.+\.png$/), width: 40, height: 30 })
})

test('a sign-in on another device ends this one, and none on the same device does, whoever logs in there', async () => {
  const client = await signIn('im_1001')
  const kicked = vi.fn()
  client.on(EVENT.KICKED_OUT, ({ data }) => kicked(data.type))
  forgetLogin()
  await signIn('im_1001')
  await settled()
  expect(kicked).not.toHaveBeenCalled()

  uni.setStorageSync('chatDevice', 'another')
  await signIn('im_1001')
  await vi.waitFor(() => expect(kicked).toHaveBeenCalledWith(TYPES.KICKED_OUT_MULT_DEVICE))
  expect(client.isReady()).toBe(false)
})
