import { expect, test } from 'vitest'
import type { ChatMessage } from '@/platform/chatClient'
import { belongsTo, isDissolution, pushInfo, roomOf } from './conversation'
import { chaptersOf, lineOf, startsAnew, withNewest, withOlder, withPlace, type Block, type Line } from './lines'

const picture = (url: string) => ({ url, width: 800, height: 600 })

test.each([
  ['TIMTextElem', { text: ' 好 ' }, { text: ' 好 ' }],
  [
    'TIMImageElem',
    { imageInfoArray: [picture('full'), picture('small'), picture('large')] },
    { picture: { full: 'full', thumb: 'small', width: 800, height: 600 } },
  ],
  ['TIMSoundElem', { remoteAudioUrl: 'a.mp3', second: 8 }, { voice: { url: 'a.mp3', seconds: 8 } }],
  ['TIMGroupTipElem', { operationType: 1 }, { note: '老王 加入群聊' }],
  ['TIMGroupTipElem', { operationType: 2 }, { hidden: true }],
  ['TIMGroupSystemNoticeElem', { operationType: 5 }, { note: '群组被解散' }],
  ['TIMGroupSystemNoticeElem', { operationType: 1 }, { hidden: true }],
  ['TIMCustomElem', {}, { hidden: true }],
])('%s shows as it should', (type, payload, shown) => {
  expect(lineOf({ ID: '1', type, payload, nick: '老王', flow: 'in' } as ChatMessage)).toMatchObject(shown)
})

test.each([
  ['the first line', undefined, true],
  ['a line a moment later', 1000, false],
  ['a line after a pause', 900, true],
])('the time stands above %s', (_, before, stands) => {
  expect(startsAnew({ time: 1000 } as Line, before ? ({ time: before } as Line) : undefined)).toBe(stands)
})

test('a block stays in its chapter while others come before and after it', () => {
  const line = (time: number) => ({ id: `${time}`, time }) as Line
  let blocks: Block[] = withOlder([], [line(0)])
  const chapterOfFirst = () => chaptersOf(blocks).find((chapter) => chapter.blocks.some(({ lines }) => lines[0]!.time === 0))!.key
  const before = chapterOfFirst()
  for (let time = 1; time <= 300; time++) blocks = withNewest(withOlder(blocks, [line(-time)]), line(time))
  expect(chapterOfFirst()).toBe(before)
  const all = chaptersOf(blocks).flatMap((chapter) => chapter.blocks)
  expect(all.flatMap(({ lines }) => [...lines].reverse()).map(({ time }) => time)).toEqual(
    Array.from({ length: 601 }, (_, index) => 300 - index),
  )
  expect(all.every(({ lines, before }) => (before?.time ?? -301) === lines[0]!.time - 1)).toBe(true)
})

test.each([0, 12, 13])('who writes at the same moment as another sees the order of the service, with %i lines before', (count) => {
  const line = (id: string, place?: [number, number]) => ({ id, place }) as Line
  const before = Array.from({ length: count }, (_, index) => line(`${index}`, [0, index]))
  let blocks = [...before, line('a', [1, 1]), line('mine'), line('too'), line('c', [2, 3])].reduce(withNewest, [] as Block[])
  blocks = withPlace(withPlace(blocks, 'mine', [2, 5]), 'too', [2, 4])
  blocks = withNewest(blocks, line('b', [2, 2]))
  expect(blocks.flatMap(({ lines }) => lines.map(({ id }) => id)).slice(count)).toEqual(['a', 'b', 'c', 'too', 'mine'])
})

test('a conversation is read from its id, and a notice leads the other side back into it', () => {
  expect(roomOf('C2C')).toBeUndefined()
  const [member, group] = [roomOf('C2Cim_GROUP7')!, roomOf('GROUPg1')!]
  expect([member, group]).toMatchObject([
    { isGroup: false, id: 'im_GROUP7' },
    { isGroup: true, id: 'g1' },
  ])
  const linkOf = (room: typeof member) => JSON.parse(pushInfo(room, 'im_1').offlinePushInfo!.extension).url
  expect([linkOf(member), linkOf(group)].map((url) => url.split('=')[1])).toEqual(['C2Cim_1', 'GROUPg1'])
})

test('only the notice of its own end closes a group', () => {
  const notice = (type: string, groupID: string, operationType = 5) =>
    ({ type, conversationID: '@TIM#SYSTEM', payload: { operationType, groupProfile: { groupID } } }) as unknown as ChatMessage
  const group = roomOf('GROUPg1')!
  const ends = (message: ChatMessage) => belongsTo(group, message) && isDissolution(message)
  expect(ends(notice('TIMGroupSystemNoticeElem', 'g1'))).toBe(true)
  expect(ends(notice('TIMGroupSystemNoticeElem', 'g2'))).toBe(false)
  expect(ends(notice('TIMGroupTipElem', 'g1'))).toBe(false)
})
