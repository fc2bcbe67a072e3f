import { md5 } from 'js-md5'
import { unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { type Member, memberByPart, membersLike } from '../members/memberData'
import { type GroupEvent, type Mention, type MessageBody, pictureBody, textBody } from './bodies'
import { voiceOf } from './voices'

export type RoomKind = 'C2C' | 'GROUP'

/** A message as it is kept; `showMessage` writes it as the service does. */
export interface StoredMessage {
  /** Counts all messages. */
  number: number
  conversationType: RoomKind
  from: string
  /** A member or a group. */
  to: string
  /** Unix seconds, by the clocks of the service and of the writer's device. */
  time: number
  clientTime: number
  /** The place in a group; between two members their devices count. */
  sequence: number
  /** Made by the writer's device, so that what it sends twice is stored once. */
  random: number
  /** What somebody has written, or what has happened in a group. */
  body: MessageBody | GroupEvent
  /** Who is mentioned in a group. */
  mentions?: Mention[]
  isRecalled?: boolean
}

export interface ChatGroup {
  groupID: string
  name: string
  avatar: string
  notification: string
  ownerID: string
  createTime: number
  /** User id to name card in this group. */
  members: Map<string, string>
}

/** How one member keeps one conversation. */
interface RoomMark {
  /** How many messages of the room are read, hidden from the list, cleared from the history. */
  read: number
  hidden: number
  cleared: number
  isPinned: boolean
  isMuted: boolean
}

const unread: RoomMark = { read: 0, hidden: 0, cleared: 0, isPinned: false, isMuted: false }

export function markOf(db: Db, userID: string, key: string) {
  const name = `${userID} ${key}`
  const mark = db.roomMarks.get(name) ?? { ...unread }
  db.roomMarks.set(name, mark)
  return mark
}

declare module '../core/db' {
  interface Db {
    /** Messages by room, oldest first. */
    rooms: Map<string, StoredMessage[]>
    /** By member and room. */
    roomMarks: Map<string, RoomMark>
    groups: ChatGroup[]
    /** The friends of each member, with the names that they were given: by both user ids. */
    chatFriends: Map<string, Map<string, string>>
    lastMessageNumber: number
  }
}

export const administrator = 'administrator'

export const userIdOf = (member: Member) => `im_${member.member_id}`

/** What the platform issues and the chat service accepts. */
export const chatSignature = (userID: string) => md5(`chat ${userID}`)

export const roomKey = (kind: RoomKind, from: string, to: string) => (kind === 'GROUP' ? `GROUP${to}` : [from, to].sort().join(' '))

export type NewMessage = Pick<StoredMessage, 'conversationType' | 'from' | 'to' | 'body'> & Partial<StoredMessage>

export function storeMessage(db: Db, message: NewMessage): StoredMessage {
  const { conversationType, from, to, time = unixNow() } = message
  const key = roomKey(conversationType, from, to)
  const room = db.rooms.get(key) ?? []
  db.rooms.set(key, room)
  const number = ++db.lastMessageNumber
  const stored = { clientTime: time, random: number, sequence: room.length + 1, ...message, time, number }
  room.push(stored)
  return stored
}

/** A line of a talk: words, a picture or a voice. */
type Line = string | MessageBody

const sitePicture = (number: number) => pictureBody(`/images/site/${number}.png`, 800, 600)

const talks: Line[][] = [
  [
    '您好，看到您发布的招聘信息，请问现在还招人吗？',
    '还在招，您做这行几年了？',
    '做了八年多，住宅和厂房都做过。',
    '可以的，工地包吃住，工资月结。',
    '方便发张现场照片吗？',
    sitePicture(5),
    '收拾一下，后天就能过来。',
    voiceOf(8),
    '好的，到了给您打电话。',
  ],
  ['师傅，我们这边缺两个木工，您有时间吗？', '手上的活这周收尾，下周可以。', '行，工期大概四十天，日结。', '可以，把位置发我一下。'],
  ['请问工资怎么结算？', '每月15号发上个月的，从不拖欠。', '有没有保险？', '进场就买工伤保险，放心。'],
  ['你们班组一共几个人？', '一共六个，两个大工四个小工。', '工具自带吗？', '电动工具都自带，大型设备需要你们提供。'],
  ['师傅在吗？明天能不能早点到？', voiceOf(5)],
]

const groupNames = ['京津冀木工交流群', '长三角钢筋班组群', '珠三角水电安装群', '成渝瓦工互助群', '装修师傅接活群', '塔吊司机交流群']

const greetings = [
  '大家好，新来的多多关照。',
  '有没有最近开工的项目？',
  '这边缺四个大工，包吃住，有意的私聊。',
  '欢迎新师傅。',
  '今天的活提前收工，明早七点照常。',
  '天气热了，各位师傅注意防暑。',
]

const actors = (db: Db) => db.members.filter(({ part }) => part && part !== 'newcomer')

seed('groups', [], (db, random) => {
  db.groups = groupNames.map((name, index) => {
    const members = [...random.some(membersLike(db, 2), random.int(12, 60)), ...random.some(actors(db), index < 2 ? actors(db).length : 3)]
    return {
      groupID: `group_${1001 + index}`,
      name,
      avatar: `/images/group/${1001 + index}.svg`,
      notification: '文明交流，禁止发布虚假招聘信息和广告。',
      ownerID: userIdOf(members[0]!),
      createTime: unixNow() - (groupNames.length - index) * 2_592_000,
      members: new Map(members.map((member) => [userIdOf(member), ''])),
    }
  })
})

seed('rooms', new Map(), (db, random) => {
  function write(conversationType: RoomKind, from: string, to: string, time: number, line: Line) {
    storeMessage(db, { from, to, conversationType, time, body: typeof line === 'string' ? textBody(line) : line })
  }

  function talk(one: Member, other: Member, lines: Line[], start: number) {
    let time = start
    lines.forEach((line, index) => {
      const [from, to] = index % 2 ? [other, one] : [one, other]
      write('C2C', userIdOf(from), userIdOf(to), time, line)
      time += random.int(15, 240)
    })
  }

  for (const actor of actors(db)) {
    for (const other of random.some(membersLike(db, 2), 4)) {
      talk(other, actor, random.pick(talks), unixNow() - random.int(1, 20) * 43_200)
    }
    write('C2C', administrator, userIdOf(actor), unixNow() - 864_000, '欢迎使用Velmora网')
  }
  for (const { groupID, members } of db.groups) {
    const first = random.int(0, greetings.length - 1)
    const lines = [...greetings.slice(first), ...greetings.slice(0, first)]
    let time = unixNow() - random.int(2, 6) * 36_000
    for (const text of lines) {
      write('GROUP', random.pick([...members.keys()]), groupID, time, text)
      time += random.int(30, 9000)
    }
  }
  talk(memberByPart(db, 'worker'), memberByPart(db, 'employer'), talks[0]!, unixNow() - 5400)
})

seed('roomMarks', new Map(), (db, random) => {
  const newest = [...db.rooms.keys()].at(-1)
  for (const actor of actors(db).map(userIdOf)) {
    for (const [key, messages] of db.rooms) {
      if (key !== newest && random.chance(0.7)) markOf(db, actor, key).read = messages.length
    }
  }
})

seed('chatFriends', new Map())
seed('lastMessageNumber', 0)
