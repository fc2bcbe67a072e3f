import { endpoints } from '../../src/api/endpoints/all'
import { clockText, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { update } from '../core/rows'
import type { Member } from '../members/memberData'
import { type ChatGroup, chatSignature, userIdOf } from './messageData'
import { noteInGroup } from './service'

const { index } = endpoints

handle(index.get_sig, ({ member }) => ({ UserID: userIdOf(member), sig: chatSignature(userIdOf(member)) }))

handle(index.check_im_account, ({ query, db }) => ({
  AccountStatus: db.members.some((member) => userIdOf(member) === query.im_account) ? 'Imported' : 'NotImported',
}))

handle(index.create_relation, ({ query, db }) => {
  const id = Number(query.To_member_resume_id)
  if (!db.resumes.some((resume) => resume.member_resume_id === id)) fail(100, '简历不存在')
})

/** A chat is about the post of the one who hires, else about the resume of the other. */
handle(index.get_relation, ({ query, db }) => {
  const peer = db.members.find((member) => userIdOf(member) === query.left_user_id) ?? fail(100, '用户不存在')
  const post = db.posts.find(({ member_id, status }) => member_id === peer.member_id && status === 1)
  return post ? { type: 1, position_id: post.id, type_id: post.rows[0].id } : { type: 2, position_id: 0, type_id: 0 }
})

const phrases = ['您好，请问还在招人吗？', '工资怎么结算？', '什么时候可以到岗？', '工地包吃住吗？', '方便电话沟通吗？', '好的，稍后联系您。']

handle(index.quick_list, () => phrases.map((content, position) => ({ id: position + 1, content })))

handle(index.get_all_group, ({ query, db }) => {
  const joined = String(query.InGroupIds ?? '').split(',')
  return db.groups.filter((group) => !joined.includes(group.groupID)).map((group) => ({
    GroupId: group.groupID,
    Name: group.name,
    FaceUrl: group.avatar,
    CreateTime: clockText(group.createTime),
  }))
})

handle(index.create_group, ({ query, member, db }) => {
  if (!query.Name) fail(100, '请输入群名称')
  const groupID = `group_${Date.now()}`
  db.groups.push({
    groupID,
    name: query.Name,
    avatar: query.FaceUrl,
    notification: query.Notification,
    ownerID: userIdOf(member),
    createTime: unixNow(),
    members: new Map([[userIdOf(member), '']]),
  })
  return { GroupId: groupID }
})

function ownGroup(db: Db, member: Member, id: string): ChatGroup {
  const group = db.groups.find(({ groupID }) => groupID === id) ?? fail(100, '该群已解散')
  return group.ownerID === userIdOf(member) ? group : fail(100, '只有群主可以操作')
}

handle(index.modify_group, ({ query, member, db }) => {
  const { Name: name, FaceUrl: avatar, Notification: notification } = query
  update(ownGroup(db, member, query.GroupId), { name, avatar, notification })
})

handle(index.destroy_group, ({ query, member, db }) => {
  const group = ownGroup(db, member, query.GroupId)
  noteInGroup(group, 'TIMGroupSystemNoticeElem', group.ownerID, 5)
  db.groups = db.groups.filter((each) => each !== group)
})
