import { db } from '../core/db'
import { seededRandom } from '../core/random'
import { type MessageBody, textBody } from './bodies'
import { post } from './delivery'
import type { StoredMessage } from './messageData'
import { isOnline } from './service/connections'
import { findGroup } from './service/rooms'

/** What members say when nobody is signed in as them, by what they were written. */
const answers: [about: RegExp, lines: string[]][] = [
  [/工资|多少钱|结算|日结|月结|待遇/, ['日结，当天收工就发。', '每月15号发，从不拖欠。', '按技术谈，大工三百八起。']],
  [/住|吃|宿舍|食堂/, ['包吃住，工地有食堂。', '宿舍四人一间，有空调。']],
  [/时候|到岗|几点|哪天|开工|明天|后天/, ['明早七点到工地门口，我去接您。', '后天开工，您能到吗？', '这周都可以。']],
  [/电话|联系|加我|微信/, ['可以，您方便的时候打给我。', '我这会儿在高处，半小时后给您回电话。']],
  [/哪|位置|地址|工地|远/, ['工地在奥体中路，导航到东门就行。', '离地铁站走路十分钟。']],
  [/招人|还招|缺人|有活/, ['还在招，您做这行几年了？', '招的，缺两个大工，您一个人还是带班组？']],
  [/您好|你好|在吗/, ['您好，在的。', '在，您说。']],
  [/[?？]/, ['这个我问一下项目经理，稍后回您。', '可以的，没问题。']],
  [/./, ['好的。', '行，那就这么定。', '收到，谢谢师傅。']],
]

const toPicture = ['看到了，现场收拾得不错。', '照片收到，我给队长看看。']
const toVoice = ['听到了，就按您说的办。', '我这边有点吵，晚点回您。']

const random = seededRandom('replies')

function linesFor({ body }: StoredMessage) {
  const [part] = body as MessageBody
  if (part?.MsgType === 'TIMImageElem') return toPicture
  if (part?.MsgType === 'TIMSoundElem') return toVoice
  return answers.find(([about]) => about.test(String(part?.MsgContent.Text)))?.[1] ?? []
}

/** In a group the mentioned answer, else now and then somebody. */
function whoAnswers({ conversationType, from, to, mentions }: StoredMessage) {
  if (conversationType === 'C2C') return to
  const others = [...findGroup(to)!.members.keys()].filter((member) => member !== from)
  return mentions?.[0]?.GroupAt_Account ?? (random.chance(0.5) ? random.pick(others) : undefined)
}

/** Rooms where somebody is about to answer: what is written meanwhile needs no answer of its own. */
const pending = new Set<string>()

/** Lets the other side answer after a while, so that the app is alive for somebody who tries it alone. */
export function answerLater(message: StoredMessage) {
  const from = whoAnswers(message)
  const lines = linesFor(message)
  const room = `${message.from} ${message.to}`
  if (!from || from === message.from || isOnline(from) || !lines.length || pending.has(room)) return
  pending.add(room)
  const text = random.pick(lines)
  const to = message.conversationType === 'GROUP' ? message.to : message.from
  const { rooms } = db
  const answer = () => {
    pending.delete(room)
    // A reset has forgotten the question.
    if (db.rooms === rooms) post({ from, to, conversationType: message.conversationType, body: textBody(text) })
  }
  setTimeout(answer, random.int(1500, 4000)).unref()
}
