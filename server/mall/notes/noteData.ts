import { clockText, day, hour, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { fail } from '../../core/handle'
import { nextId } from '../../core/rows'
import { memberById } from '../../members/profiles'
import { memberByPart } from '../../members/memberData'
import type { StoredComment } from '../comments'
import { shopById, shopPicture } from '../shops/shopData'
import { told } from '../videos/videoData'

const PICTURES = 1
export const VIDEO = 2
/** Of an author: a store, or somebody who buys. */
const STORE = 1
export const BUYER = 2

export interface StoredNote {
  id: number
  /** Who wrote it: a member, or below 0 a store. */
  uid: number
  content_type: number
  slider_image: string[]
  video_url: string
  image: string
  title: string
  content: string
  topic_id: number[]
  product_id: number[]
  is_verify: number
  refusal: string
  shares: number
  time: number
  /** Who likes it; `likes` counts those from before. */
  liked: number[]
  likes: number
}

declare module '../../core/db' {
  interface Db {
    notes: StoredNote[]
    /** Those that were deleted: messages still tell of them. */
    goneNotes: StoredNote[]
    noteComments: StoredComment[]
    /** Who follows whom, the newest first. */
    noteFollows: { uid: number; author: number; time: number }[]
    introductions: Map<number, string>
    /** When a member last looked at their messages of each kind. */
    messageViews: Map<string, number>
  }
}

export const topics = [
  '工地日常',
  '老师傅教你',
  '工具测评',
  '安全提醒',
  '完工晒图',
  '夏季防暑',
  '机械设备',
  '装修避坑',
  '新手求教',
  '同城工友',
].map((name, place) => ({ id: place + 1, name, is_recommend: place < 5 ? (1 as const) : (0 as const) }))

const texts: [title: string, content: string, topic: number][] = [
  ['今天封顶了，和班组合个影', '干了八个月，主体终于封顶。感谢班组每一位师傅，晚上加餐。', 5],
  ['抹灰不空鼓的三个细节', '基层先浇水湿润，甩浆养护到位，分层抹别贪快。照着做，返工少一半。', 2],
  ['这把无刷冲击钻用了半年，说说感受', '劲大、轻，电池一天两块够用。缺点是夹头有点紧，新手要适应。', 3],
  ['高处作业，安全带一定挂牢', '昨天看到隔壁工地有人没挂安全绳，喊了他半天。活可以慢点干，命只有一条。', 4],
  ['给新来的小伙子讲讲怎么看图纸', '先看轴线和标高，再看节点，最后对照现场。不懂就问，别猜。', 9],
  ['四十度的天，怎么扛过去', '早五点开工，中午歇三小时，绿豆汤管够。反光衣换成网眼的，凉快不少。', 6],
  ['塔吊师傅的一天', '早上七点上去，晚上六点下来。上面风景是真好，就是上厕所麻烦。', 7],
  ['瓷砖薄贴和厚贴，到底怎么选', '墙面平整用薄贴，省地方也牢。旧墙不平还是老实厚贴找平。', 8],
  ['钢筋绑扎完，等验收', '间距、搭接、保护层都量过了，心里有底。', 1],
  ['济南有没有一起拼车去项目部的', '每天早上六点从工业北路出发，还有两个座。', 10],
]

const contents = [
  '说得在理，学到了',
  '师傅手艺真好',
  '我们这边也是这样干的',
  '请问用的哪个牌子？',
  '注意安全，兄弟',
  '收藏了，回头试试',
  '这天气真不容易',
  '同在济南，握个手',
]

const COUNT = 520
/** The topic of all videos. */
const TIPS = 2

seed('goneNotes', [])
seed('introductions', new Map())
seed('messageViews', new Map())
seed('notes', [], (db, random) => {
  const crowd = db.members.filter(({ part, nickname }) => !part && nickname).slice(0, 60)
  const own = [memberByPart(db, 'worker'), memberByPart(db, 'employer')]
  for (let count = 0; count < COUNT; count++) {
    const isVideo = count % 6 === 2
    const clip = (Math.floor(count / 6) % told.length) + 1
    const [title, content, topic] = isVideo ? [told[clip - 1]![0], told[clip - 1]![1], TIPS] : texts[count % texts.length]!
    const author = count % 47 === 4 ? own[Math.floor(count / 47) % own.length]! : random.pick(crowd)
    const shop = count % 40 === 10 && db.shops[(Math.floor(count / 40) + 1) % db.shops.length]
    const pictures = Array.from({ length: random.int(1, 6) }, () => `/images/site/${random.int(1, 200)}.png`)
    const id = count + 1
    db.notes.push({
      id,
      uid: shop ? -shop.id : author.member_id,
      content_type: isVideo ? VIDEO : PICTURES,
      slider_image: isVideo ? [] : pictures,
      video_url: isVideo ? `/clips/${clip}.mp4` : '',
      image: isVideo ? `/images/clip/${clip}.svg` : pictures[0]!,
      title,
      content,
      topic_id: [topic],
      product_id: count % 3 ? [] : [random.pick(db.goods).id],
      is_verify: author.part && count % 4 === 0 ? -1 : 1,
      refusal: author.part && count % 4 === 0 ? '图片与内容无关，请修改后重新发布' : '',
      shares: random.int(0, 60),
      time: unixNow() - Math.floor((count * 150 * day) / COUNT) - random.int(60, 3 * hour),
      liked: (author.part ? random.some(crowd, 3) : count % 37 === 6 ? own : []).map(({ member_id }) => member_id),
      likes: random.int(0, 900),
    })
  }
})

seed('noteComments', [], (db, random) => {
  const crowd = db.members.filter(({ part, nickname }) => !part && nickname).slice(0, 60)
  const say = (note: StoredNote, pid: number, to: number) => {
    const time = Math.min(note.time + random.int(600, 20 * hour), unixNow() - 60)
    const id = nextId(db.noteComments)
    db.noteComments.push({
      id,
      subject: note.id,
      pid,
      to,
      uid: random.pick(crowd).member_id,
      content: random.pick(contents),
      is_show: 1,
      is_verify: 1,
      time,
      liked: [],
      likes: 0,
    })
    return id
  }
  for (const note of db.notes.slice(0, 80)) {
    for (let count = random.int(0, 5); count > 0; count--) {
      const id = say(note, 0, 0)
      if (random.chance(0.4)) say(note, id, 0)
    }
  }
})

seed('noteFollows', [], (db, random) => {
  const authors = [...new Set(db.notes.map(({ uid }) => uid))]
  for (const { member_id: uid } of [memberByPart(db, 'worker'), memberByPart(db, 'employer')]) {
    for (const author of random.some(
      authors.filter((id) => id !== uid),
      12,
    ))
      db.noteFollows.push({ uid, author, time: unixNow() - random.int(1, 60) * day })
    for (const fan of random.some(
      authors.filter((id) => id !== uid),
      7,
    ))
      db.noteFollows.push({ uid: fan, author: uid, time: unixNow() - random.int(1, 30) * day })
  }
})

export const follows = (db: Db, uid: number, author: number) => db.noteFollows.some((each) => each.uid === uid && each.author === author)

/** "3小时前", then the day. */
export function agoText(time: number) {
  const ago = unixNow() - time
  if (ago < hour) return ago < 60 ? '刚刚' : `${Math.floor(ago / 60)}分钟前`
  return ago < day ? `${Math.floor(ago / hour)}小时前` : clockText(time).slice(0, 10)
}

/** Stores have numbers of their own, which members may have, too. */
const firstStore = 10_000
export const authorKey = (uid: number) => (uid < 0 ? { relation_id: firstStore - uid, type: STORE } : { relation_id: uid, type: BUYER })
export const uidOf = ({ id, is_store }: { id?: unknown; is_store?: unknown }) =>
  Number(is_store) === STORE ? firstStore - Number(id) : Number(id) || 0

export const authorOf = (db: Db, uid: number) => {
  const shop = uid < 0 && shopById(db, -uid)
  if (shop) return { author: shop.name, author_image: shopPicture(shop) }
  const { nickname, member_avatar } = memberById(db, uid)
  return { author: nickname, author_image: member_avatar }
}

/** Others see what has passed its review. */
export const isPublic = ({ is_verify }: StoredNote) => is_verify > 0

export const noteById = (db: Db, id: unknown) => db.notes.find((note) => note.id === Number(id)) ?? fail(400, '内容不存在')
