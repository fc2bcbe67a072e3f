import { endpoints } from '../../src/api/endpoints/all'
import type { ComplaintForm } from '../../src/api/types/complaints'
import { unixNow } from '../core/clock'
import { type Db, seed } from '../core/db'
import { fail, handle } from '../core/handle'
import { nextId, ownRow, update } from '../core/rows'
import type { Member } from '../members/memberData'

const { me } = endpoints

interface StoredComplaint {
  id: number
  member_id: number
  complaint_id: number
  source_id: number | string
  source_type: 0 | 1 | 2
  source_name: string
  description: string
  img: string[]
  /** Unix seconds. */
  create_time: number
}

declare module '../core/db' {
  interface Db {
    complaints: StoredComplaint[]
  }
}

seed('complaints', [])

const reasons = Object.entries({
  虚假信息: ['职位不存在', '工资待遇与描述不符', '冒用他人身份', '简历内容不真实'],
  违法违规: ['收取押金或中介费', '扣留证件', '传销或诈骗', '招用童工'],
  工资问题: ['拖欠工资', '恶意压价', '不签合同'],
  骚扰辱骂: ['言语辱骂', '频繁骚扰', '性骚扰'],
  其他问题: ['电话无人接听', '已招满仍在发布', '其他'],
}).map(([name, problems], group) => ({
  name,
  child: problems.map((problem, index) => ({ id: (group + 1) * 100 + index + 1, name: problem })),
}))

handle(me.complaintIndex, () => reasons)

function readForm({ complaint_id, description, img, source_id, source_type, source_name }: ComplaintForm) {
  if (!description) fail(100, '请输入投诉内容')
  return {
    complaint_id: Number(complaint_id),
    description: String(description),
    img: img ? img.split(',') : [],
    source_id,
    source_type,
    source_name,
  }
}

handle(me.complaintAdd, ({ query, member, db }) => {
  db.complaints.unshift({
    ...readForm(query),
    id: nextId(db.complaints, 301),
    member_id: member.member_id,
    create_time: unixNow(),
  })
})

const ownComplaint = (db: Db, member: Member, id: unknown) => ownRow(db.complaints, member, id, '投诉不存在')

handle(me.complaintUpdate, ({ query, member, db }) => {
  update(ownComplaint(db, member, query.id), readForm(query))
})

handle(me.complaintDelete, ({ query, member, db }) => {
  const complaint = ownComplaint(db, member, query.id)
  db.complaints = db.complaints.filter((each) => each !== complaint)
})

/** The platform handles complaints after three minutes; status 2 lists those it has not got to. */
const handlingTime = 180

handle(me.complaintRecord, ({ query, member, db }) => {
  const wantsOpen = Number(query.status) === 2
  const isOpen = (time: number) => time > unixNow() - handlingTime
  return db.complaints
    .filter((each) => each.member_id === member.member_id && isOpen(each.create_time) === wantsOpen)
    .map(({ member_id: _, ...each }) => {
      const group = reasons.find(({ child }) => child.some(({ id }) => id === each.complaint_id))
      const problem = group?.child.find(({ id }) => id === each.complaint_id)
      return {
        ...each,
        name: group && problem ? `${group.name}/${problem.name}` : '',
        method: isOpen(each.create_time) ? '' : '已核实并警告对方',
        method_time: isOpen(each.create_time) ? 0 : each.create_time + handlingTime,
        remark: isOpen(each.create_time) ? '' : '感谢您的反馈，平台将持续关注。',
      }
    })
})
