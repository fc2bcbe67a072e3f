import { Failure } from '../../core/handle'
import { JOINED, LEFT, noteInGroup } from '../delivery'
import type { ChatGroup } from '../messageData'
import { answer } from './commands'
import { existingGroup, groupsOf, joinedGroup, roomOf } from './rooms'

const RING = 'AcceptAndNotify'
const MUTE = 'AcceptNotNotify'

const showMember = ({ ownerID, members }: ChatGroup, userID: string) => ({
  Member_Account: userID,
  Role: userID === ownerID ? 'Owner' : 'Member',
  NameCard: members.get(userID),
})

function showGroup(group: ChatGroup, userID: string) {
  const { messages, mark } = roomOf(userID, { GroupId: group.groupID })
  const self = { ...showMember(group, userID), MsgFlag: mark.isMuted ? MUTE : RING, MsgSeq: mark.read }
  return {
    GroupId: group.groupID,
    Type: 'Public',
    Name: group.name,
    FaceUrl: group.avatar,
    Notification: group.notification,
    Owner_Account: group.ownerID,
    CreateTime: group.createTime,
    LastInfoTime: group.createTime,
    LastMsgTime: messages.at(-1)?.time,
    NextMsgSeq: messages.length + 1,
    MemberNum: group.members.size,
    SelfInfo: self,
    MemberList: [self],
  }
}

answer('group_open_http_svc.get_joined_group_list', ({ userID }) => {
  const groups = groupsOf(userID)
  return { TotalCount: groups.length, GroupIdList: groups.map((group) => showGroup(group, userID)) }
})

interface GroupQuery {
  GroupId: string
}

/** Each group has a refusal of its own. */
answer<{ GroupIdList: string[] }>('group_open_http_svc.get_group_self_member_info', ({ userID, query }) => ({
  GroupInfo: query.GroupIdList.map((GroupId) => {
    try {
      return showGroup(joinedGroup(GroupId, userID), userID)
    } catch (error) {
      const { code, message } = error as Failure
      return { GroupId, ErrorCode: code, ErrorInfo: message }
    }
  }),
}))

answer<GroupQuery & { Offset: number; Limit: number }>('group_open_http_svc.get_group_member_info', ({ userID, query }) => {
  const group = joinedGroup(query.GroupId, userID)
  const page = [...group.members.keys()].slice(query.Offset, query.Offset + query.Limit)
  return { MemberNum: group.members.size, MemberList: page.map((member) => showMember(group, member)) }
})

answer<GroupQuery & { Member_List_Account: string[] }>('group_open_http_svc.get_specified_group_member_info', ({ userID, query }) => {
  const group = joinedGroup(query.GroupId, userID)
  const members = query.Member_List_Account.filter((member) => group.members.has(member))
  return { MemberList: members.map((member) => showMember(group, member)) }
})

answer<GroupQuery & { NameCard?: string; MsgFlag?: string }>('group_open_http_svc.modify_group_member_info', ({ userID, query }) => {
  const { GroupId, NameCard, MsgFlag } = query
  const { members } = joinedGroup(GroupId, userID)
  if (NameCard !== undefined) members.set(userID, NameCard)
  if (MsgFlag) roomOf(userID, query).mark.isMuted = MsgFlag === MUTE
})

answer<GroupQuery>('group_open_http_svc.apply_join_group', ({ userID, query }) => {
  const group = existingGroup(query.GroupId)
  if (!group.members.has(userID)) {
    group.members.set(userID, '')
    const { messages, mark } = roomOf(userID, query)
    mark.read = messages.length
    noteInGroup(group, userID, JOINED)
  }
  return { JoinedStatus: 'JoinedSuccess' }
})

answer<GroupQuery>('group_open_http_svc.quit_group', ({ userID, query }) => {
  const group = joinedGroup(query.GroupId, userID)
  group.members.delete(userID)
  noteInGroup(group, userID, LEFT)
})
