import type { ChatMessage } from '@/platform/chatClient'

export interface Picture {
  thumb: string
  full: string
  width?: number
  height?: number
}

export interface Voice {
  url: string
  seconds: number
}

type Place = [time: number, sequence: number]

/** A message as the room shows it. */
export interface Line {
  id: string
  /** Unix seconds. */
  time: number
  /** Where the service has put it among the others; missing on the way there. */
  place?: Place
  own: boolean
  avatar: string
  name: string
  text?: string
  picture?: Picture
  voice?: Voice
  /** Stands in the middle: nobody has written it. */
  note?: string
  /** Takes no room. */
  hidden?: boolean
}

const JOINED = 1
const DISSOLVED = 5

/** Also in place of what stood there. */
const recalled = { note: '消息已撤回', text: undefined, picture: undefined, voice: undefined }

type Content = Pick<Line, 'text' | 'picture' | 'voice' | 'note' | 'hidden'>

function pictureOf(sizes: NonNullable<ChatMessage['payload']['imageInfoArray']>): Picture {
  const [full, thumb = full] = sizes
  return { full: full!.url, thumb: thumb!.url, width: thumb!.width, height: thumb!.height }
}

function contentOf({ type, payload, nick, isRevoked }: ChatMessage): Content {
  if (isRevoked) return recalled
  const operation = Number(payload.operationType)
  if (type === 'TIMTextElem') return { text: payload.text ?? '' }
  if (type === 'TIMImageElem' && payload.imageInfoArray?.length) return { picture: pictureOf(payload.imageInfoArray) }
  if (type === 'TIMSoundElem') return { voice: { url: payload.remoteAudioUrl ?? '', seconds: payload.second ?? 0 } }
  if (type === 'TIMGroupTipElem') return operation === JOINED ? { note: `${nick} 加入群聊` } : { hidden: true }
  if (type === 'TIMGroupSystemNoticeElem') return operation === DISSOLVED ? { note: '群组被解散' } : { hidden: true }
  if (type === 'TIMCustomElem') return { hidden: true }
  return { text: '[暂不支持查看此类消息]' }
}

export const placeOf = ({ time, sequence = 0 }: ChatMessage): Place => [time, sequence]

export const lineOf = (message: ChatMessage): Line => ({
  id: message.ID,
  time: message.clientTime || message.time,
  place: placeOf(message),
  own: message.flow === 'out',
  avatar: message.avatar ?? '',
  name: message.nameCard || message.nick || '',
  ...contentOf(message),
})

const PAUSE_S = 100

/** Does the time stand above this line? It does after a pause, and above the first line. */
export const startsAnew = ({ time }: Line, before?: Line) => !before || Math.abs(time - before.time) >= PAUSE_S

/** Some lines that are drawn together. A change makes new only the block it is in. */
export interface Block {
  /** Rises from block to block. */
  key: number
  lines: Line[]
}

const FULL = 15

export const withOlder = (blocks: Block[], lines: Line[]) =>
  lines.length ? [{ key: (blocks[0]?.key ?? 0) - 1, lines }, ...blocks] : blocks

export const isBefore = (one?: Place, other?: Place) => Boolean(one && other && (one[0] - other[0] || one[1] - other[1]) < 0)

/** Members who write at once all see the service's order. */
export function withNewest(blocks: Block[], line: Line): Block[] {
  const follows = ({ place }: Line) => isBefore(line.place, place)
  const block = blocks.find(({ lines }) => lines.some(follows)) ?? blocks.at(-1)
  const next = block?.lines.findIndex(follows) ?? -1
  if (!block || (next < 0 && block.lines.length >= FULL)) return [...blocks, { key: (block?.key ?? -1) + 1, lines: [line] }]
  const lines = [...block.lines]
  lines.splice(next < 0 ? lines.length : next, 0, line)
  return blocks.map((each) => (each === block ? { ...block, lines } : each))
}

/** The newest page, with what came after it. Older lines that it doesn't reach make room: there may be others between. */
export function withNewestPage(blocks: Block[], page: Line[]): Block[] {
  const [oldest] = page
  if (!oldest) return blocks
  const later = blocks
    .flatMap(({ lines }) => lines)
    .filter(({ id, place }) => !isBefore(place, oldest.place) && !page.some((line) => line.id === id))
  return later.reduce(withNewest, [{ key: (blocks.at(-1)?.key ?? -1) + 1, lines: page }])
}

export const without = (blocks: Block[], id: string): Block[] =>
  blocks
    .map((block) => {
      const lines = block.lines.filter((line) => line.id !== id)
      return lines.length === block.lines.length ? block : { ...block, lines }
    })
    .filter(({ lines }) => lines.length)

/** Nobody reads any more what was taken back. */
export const withRecalled = (blocks: Block[], ids: string[]): Block[] =>
  blocks.map((block) => {
    const isRecalled = ({ id }: Line) => ids.includes(id)
    if (!block.lines.some(isRecalled)) return block
    return { ...block, lines: block.lines.map((line) => (isRecalled(line) ? { ...line, ...recalled } : line)) }
  })

/** Notes where the service has put a line that was on its way. */
export function withPlace(blocks: Block[], id: string, place: Place) {
  const lines = blocks.flatMap((block) => block.lines)
  const at = lines.findIndex((line) => line.id === id)
  const line = lines[at]
  if (!line) return blocks
  line.place = place
  const isMisplaced = lines.some((other, index) => (index < at ? isBefore(place, other.place) : isBefore(other.place, place)))
  return isMisplaced ? withNewest(without(blocks, id), line) : blocks
}

const CHAPTER = 12

/** Neighbouring blocks, and the line above each. */
export interface Chapter {
  key: number
  blocks: (Block & { before?: Line })[]
}

/** All blocks, from the newest to the oldest. A block stays in its chapter while others come. */
export function chaptersOf(blocks: Block[]) {
  const chapters: Chapter[] = []
  for (let index = blocks.length - 1; index >= 0; index--) {
    const block = { ...blocks[index]!, before: blocks[index - 1]?.lines.at(-1) }
    const key = Math.floor(block.key / CHAPTER)
    if (chapters.at(-1)?.key === key) chapters.at(-1)!.blocks.push(block)
    else chapters.push({ key, blocks: [block] })
  }
  return chapters
}
