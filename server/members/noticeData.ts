import type { Notice } from '../../src/api/types/messages'
import { clockText, day, unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import type { Bid } from '../cooperation/orderData'
import type { Earning } from '../partners/incomeData'
import type { Part } from './cast'
import { type Member, memberByPart } from './memberData'

/** A notice of the platform to one member. */
interface StoredNotice extends Notice {
  member_id: number
  /** 1 system message, 2 income notice. */
  member_msg_type: 1 | 2
  member_msg_create_time_str: string
}

declare module '../core/db' {
  interface Db {
    notices: StoredNotice[]
  }
}

type NewNotice = Pick<StoredNotice, 'member_msg_type' | 'member_msg_title' | 'member_msg_body' | 'member_msg_url'>

export function notify(db: Db, memberId: number, notice: NewNotice, time = unixNow()) {
  db.notices.unshift({
    ...notice,
    member_id: memberId,
    member_msg_id: 30_001 + db.notices.length,
    member_msg_create_time: time,
    member_msg_create_time_str: clockText(time).slice(0, 16),
    member_msg_is_read: 0,
  })
}

type Message = [title: string, body: string, url: string]

/** What everybody hears of. */
const firstMessages: Message[] = [
  ['欢迎加入Velmora网', '完善简历后，招聘者能更快找到您。', '/recruit/myResume/index'],
  ['商城安全防护季开始了', '安全帽、反光衣、劳保鞋满99减10，点击进入商城选购。', '/pages_c/index_c/index_c'],
]

const systemMessages: Message[] = [
  ...firstMessages,
  ['有新的职位适合您', '根据您的工种和期望城市，为您推荐了一批新职位。', '/pages/workList/index'],
  ['您的职位已通过审核', '您发布的职位已通过审核，正在招聘中。', '/pages/positionManagement/index'],
  ['有人查看了您的职位', '今天有多位求职者查看了您发布的职位。', '/pages/positionManagement/index'],
  ['实名认证提醒', '完成实名认证后，您的信息将获得优先展示。', '/meinfo/bindbankcard/bindbankcard'],
  ['任务奖励到账', '您完成的任务奖励已发放，请到任务中心查看。', '/meinfo/taskCenter/index'],
]

/** Tells a new member where to begin. */
export function welcome(db: Db, member: Member) {
  for (const [member_msg_title, member_msg_body, member_msg_url] of firstMessages) {
    notify(db, member.member_id, { member_msg_type: 1, member_msg_title, member_msg_body, member_msg_url })
  }
  return member
}

type Order = Pick<Bid, 'id' | 'eid' | 'member_id'>

/** Tells who has ordered a cooperation, and leads to the order. */
export const tellCustomer = (db: Db, { id, member_id }: Order, member_msg_title: string, member_msg_body: string) =>
  notify(db, member_id, {
    member_msg_type: 1,
    member_msg_title,
    member_msg_body,
    member_msg_url: `/cooperate/authStatus/authStatus?id=${id}`,
  })

/** Tells the company of an order, and leads to the part of its office that handles it. */
export const tellCompany = (db: Db, { eid }: Order, member_msg_title: string, member_msg_body: string, page: string) =>
  notify(db, db.companies.find(({ id }) => id === eid)!.member_id, {
    member_msg_type: 1,
    member_msg_title,
    member_msg_body,
    member_msg_url: `/office/${page}${page.includes('?') ? '&' : '?'}eid=${eid}`,
  })

/** The orders of a store at one stage, for who looks at them as this: 5 a salesman, 6 a manager. */
export const projectsFor = (store: number, type: 5 | 6, stage: number) => {
  const identities = JSON.stringify([{ name: type === 5 ? '业务员' : '法人', type }])
  return `/incomeinfo/income/incomeStaff?id=${store}&tabsIndex=${stage}&identityList=${encodeURIComponent(identities)}`
}

/** As what the owner of a ledger looks at the order behind it. */
const viewers: Record<string, number> = { 2: 1, 3: 2, 7: 5 }

/** Tells who has earned something with an order, and leads there; stores are told through their managers. */
export function tellIncome(db: Db, { ledger, bid, jiesuan, price, service_fee, pro_name, add_time }: Earning) {
  const [owner, id, kind = ''] = ledger.split(' ')
  const company = owner === 'company' && db.companies.find((each) => each.id === Number(id))
  if (!bid || owner === 'store') return
  const amount = price || service_fee
  const page = company
    ? `/meinfo/store/buildMoney/index?sign_service_id=${id}`
    : `/incomeinfo/detail/detail?id=${bid}&type=${viewers[kind]}`
  notify(
    db,
    company ? company.member_id : Number(id),
    {
      member_msg_type: 2,
      member_msg_title: jiesuan ? '工程管理费到账' : '授权服务费到账',
      member_msg_body: `${pro_name}收益${amount}元已到账。`,
      member_msg_url: `${page}&price_type=${jiesuan ? 2 : 1}&price_amount=${amount}&bid_id=${bid}`,
    },
    add_time,
  )
}

/** What partners hear of first. */
const partnerMessages: [part: Part, title: string, body: string, url: string][] = [
  [
    'serviceCentre',
    '有建企等待您接收',
    '平台为济南历下服务中心分配了新的建企，请指派业务员跟进。',
    '/incomeinfo/compSettl/compSettl?eid=31',
  ],
  ['serviceCentre', '有新的派单待接受', '平台为济南历下服务中心派发了新的联营合作项目，请及时处理。', projectsFor(31, 6, 0)],
  ['serviceStaff', '有项目待确认中标结果', '您负责的联营合作项目已开标，请及时提交中标结果。', projectsFor(31, 5, 1)],
  ['referrer', '您的推荐收益已更新', '您推荐的建企有新的联营合作项目，收益明细可随时查看。', '/incomeinfo/income/income'],
  [
    'officeOwner',
    '您的邀请收益已更新',
    '您邀请的建企有新的打款，收益明细可随时查看。',
    '/meinfo/store/buildMoney/index?sign_service_id=1001',
  ],
  ...(['serviceCentre', 'serviceStaff', 'officeOwner'] as const).map((part): [Part, string, string, string] => [
    part,
    '有新的收益到账',
    '项目的收益已到账，点击查看收益通知。',
    '/meinfo/message/income/income',
  ]),
  ['officeOwner', '有新的联营合作申请', '有客户申请使用贵公司的资质，请到智能办公处理。', '/office/office/office'],
  ['referrer', '您已成为建企办公成员', '北京岳峙建设集团有限公司邀请您协助处理联营合作与发票。', '/office/office/office'],
]

seed('notices', [], (db, random) => {
  for (const { member_id, part } of db.members.filter((member) => member.part)) {
    const count = part === 'newcomer' ? firstMessages.length : 24
    for (let age = count; age > 0; age--) {
      const [member_msg_title, member_msg_body, member_msg_url] = systemMessages[(age - 1) % systemMessages.length]!
      notify(
        db,
        member_id,
        { member_msg_type: 1, member_msg_title, member_msg_body, member_msg_url },
        unixNow() - age * day + random.int(0, day / 2),
      )
    }
  }
  for (const earning of [...db.earnings].reverse()) tellIncome(db, earning)
  for (const [part, member_msg_title, member_msg_body, member_msg_url] of partnerMessages) {
    notify(db, memberByPart(db, part).member_id, { member_msg_type: 1, member_msg_title, member_msg_body, member_msg_url })
  }
  for (const notice of db.notices) {
    if (unixNow() - notice.member_msg_create_time > 4 * day) notice.member_msg_is_read = 1
  }
})
