import { expect, test } from 'vitest'
import type { ChatGroup, Conversation } from '@/platform/chatClient'
import { findTalks, lineOf, talksOf } from './talks'

const last = (lastTime: number, more = {}) => ({
  lastTime,
  type: 'TIMTextElem',
  messageForShow: '好的',
  nick: '老王',
  nameCard: '',
  payload: {},
  ...more,
})

const member = (id: string, lastTime: number, more = {}) =>
  ({
    conversationID: `C2C${id}`,
    type: 'C2C',
    unreadCount: 0,
    userProfile: { nick: id, avatar: '' },
    lastMessage: last(lastTime),
    ...more,
  }) as Conversation

const group = (groupID: string, more = {}) => ({ groupID, name: groupID, avatar: '', ...more }) as ChatGroup
const ofGroup = (id: string, lastTime: number, more = {}) => member(id, lastTime, { conversationID: `GROUP${id}`, type: 'GROUP', ...more })

test('pinned rows come first, then the newest; the platform and groups that are gone have none', () => {
  const conversations = [
    member('old', 1),
    member('administrator', 9),
    ofGroup('left', 8),
    member('new', 7),
    ofGroup('pinned', 2, { isPinned: true, unreadCount: 3 }),
  ]
  const talks = talksOf(conversations, [group('silent', { lastInfoTime: 5 }), group('pinned')])
  expect(talks.map(({ name }) => name)).toEqual(['pinned', 'new', 'silent', 'old'])
  expect(talks[0]).toMatchObject({ conversationID: 'GROUPpinned', unread: 3, line: '老王: 好的' })
})

test('a member with a remark is found by their own name', () => {
  const talks = talksOf([member('王建国', 1, { remark: '木工老王' })], [])
  expect(talks[0]!.name).toBe('木工老王')
  expect(findTalks(talks, '建国')).toHaveLength(1)
  expect(findTalks(talks, '李')).toHaveLength(0)
})

test.each([
  ['a word in a group with the name card first', last(1, { nameCard: '木工老王' }), true, '木工老王: 好的'],
  ['a word of a member', last(1), false, '好的'],
  [
    'somebody who joined',
    last(1, { type: 'TIMGroupTipElem', messageForShow: '[群提示消息]', payload: { operationType: 1 } }),
    true,
    '[群提示消息] 老王 加入群聊',
  ],
  ['what the app does not know', last(1, { type: 'TIMCustomElem' }), true, ''],
  ['nothing yet', undefined, false, ''],
])('the line for %s', (_, message, isGroup, line) => {
  expect(lineOf(message, isGroup)).toBe(line)
})
