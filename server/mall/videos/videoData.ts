import { hour, unixNow } from '../../core/clock'
import { type Db, seed } from '../../core/db'
import { nextId } from '../../core/rows'
import type { StoredComment } from '../comments'

export interface StoredVideo {
  id: number
  /** Of `/clips/`, and of its cover. */
  clip: number
  type_name: string
  desc: string
  /** The store that shows it; 0 the mall itself. */
  store_id: number
  goods: number[]
  time: number
  /** Who likes it, by `uid`; `likes` and `collects` count those from before. */
  liked: number[]
  likes: number
  collects: number
}

declare module '../../core/db' {
  interface Db {
    mallVideos: StoredVideo[]
    videoComments: StoredComment[]
  }
}

/** In the order of the clips; `goods` are found by their first words. */
export const told: [title: string, desc: string, goods: string][] = [
  [
    '安全帽三步调好松紧',
    '安全帽到底怎么戴才算对？三步调好松紧，低头不掉、仰头不晃。帽衬记得留出两指空隙，真砸下来才有缓冲，班前会放给大家看看。',
    'ABS安全帽',
  ],
  ['冲击钻打混凝土不费劲', '混凝土墙先开冲击再上力，钻头垂直，听声音慢慢送。', '锂电冲击钻'],
  ['夏天穿不闷脚的劳保鞋', '钢包头、防刺穿，站一天不累。脚胖的老师傅买大半码。', '钢包头劳保鞋'],
  ['手套选错，一天磨破一双', '搬砖用挂胶的，绑钢筋用耐磨的，别再混着戴了。', ''],
  ['滚筒刷墙不留痕', '先横后竖，最后一遍从上往下收。边角用小刷子先走一道，整面墙干了看不出接头。', '滚筒刷'],
  ['激光水平仪怎么校准', '放平，等它自己找平，再对一米线。用完锁摆，能多用三年。', ''],
  ['安全带高挂低用', '高处作业，双钩轮流换，始终有一个钩挂着。', '五点式安全带'],
  ['角磨机护罩千万别拆', '为了省事拆护罩，出事就是一瞬间。', ''],
  ['水泥进场怎么堆', '离地垫高、离墙三十公分，先到的先用，雨天盖好。', '普通硅酸盐水泥'],
  ['一把好锤子用十年', '握在木柄末端，手腕带着走，省一半力气。', ''],
  ['反光背心脏了就不亮', '夜里干活全靠它，脏了用清水洗，别用漂白剂。', '反光背心'],
  ['人字梯这样站才稳', '四脚踩实、锁扣扣好，最上面两级不站人。', ''],
]

const sayings = [
  '讲得清楚，转给班组看看',
  '早看到就好了，白费了好几个',
  '我们工地也这么要求',
  '这个在哪里买？',
  '老师傅一看就是内行',
  '实用，收藏了',
  '第二步我一直做反了',
  '能不能讲讲冬天怎么弄',
  '新来的徒弟就该看这个',
  '说得对，安全第一',
]
const answers = ['点视频下面的商品就能买', '谢谢支持，下期就讲', '是的，我们也踩过这个坑', '欢迎到店里试一试']

seed('mallVideos', [], (db, random) => {
  for (const [place, [type_name, desc, first]] of told.entries()) {
    const about = first ? db.goods.filter(({ store_name, is_show }) => is_show && store_name.startsWith(first)).slice(0, 1) : []
    const store_id = about[0]?.store_id ?? 0
    const others = about.length ? db.goods.filter((goods) => goods.is_show && goods.store_id === store_id && goods !== about[0]) : []
    db.mallVideos.push({
      id: 301 + place,
      clip: place + 1,
      type_name,
      desc,
      store_id,
      goods: [...about, ...random.some(others, 2)].map(({ id }) => id),
      time: unixNow() - random.int(2, 900) * hour,
      liked: [],
      likes: random.int(60, 2400),
      collects: random.int(10, 500),
    })
  }
})

seed('videoComments', [], (db, random) => {
  const people = db.members.filter(({ part, nickname }) => !part && nickname)
  const add = (video: StoredVideo, pid: number, content: string) => {
    const id = nextId(db.videoComments)
    const time = unixNow() - random.int(1, 300) * hour
    db.videoComments.push({
      id,
      subject: video.id,
      pid,
      to: 0,
      uid: random.pick(people).member_id,
      content,
      is_show: 1,
      is_verify: 1,
      time,
      liked: [],
      likes: random.int(0, 40),
    })
    return id
  }
  for (const video of db.mallVideos) {
    for (const content of random.some(sayings, random.int(3, 10))) {
      const id = add(video, 0, content)
      if (random.chance(0.4)) random.some(answers, random.int(1, 3)).forEach((answer) => add(video, id, answer))
    }
  }
})

export const videoById = (db: Db, id: unknown) => db.mallVideos.find((video) => video.id === Number(id))
export const videoCover = ({ clip }: StoredVideo) => `/images/clip/${clip}.svg`
