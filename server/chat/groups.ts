import { endpoints } from '../../src/api/endpoints/all'
import { clockText, unixNow } from '../core/clock'
import type { Db } from '../core/db'
import { fail, handle } from '../core/handle'
import { update } from '../core/rows'
import type { Member } from '../members/memberData'
import { CHANGED, dissolve, noteInGroup } from './delivery'
import { type ChatGroup, userIdOf } from './messageData'

const { index } = endpoints

handle(index.get_all_group, ({ query, db }) => {
  const joined = String(query.InGroupIds ?? '').split(',')
  return db.groups
    .filter((group) => !joined.includes(group.groupID))
    .map((group) => ({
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
  const group = ownGroup(db, member, query.GroupId)
  update(group, { name, avatar, notification })
  const MsgGroupNewInfo = { GroupName: name, GroupFaceUrl: avatar, GroupNotification: notification }
  noteInGroup(group, group.ownerID, CHANGED, { MsgGroupNewInfo })
})

handle(index.destroy_group, ({ query, member, db }) => {
  dissolve(ownGroup(db, member, query.GroupId))
})
