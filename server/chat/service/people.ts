import { db } from '../../core/db'
import { administrator, userIdOf } from '../messageData'
import { answer } from './commands'
import { tell } from './connections'

/** The number that stands for a member in the ids of messages. */
export const tinyIdOf = (userID: string) => `144115200${userID.replace(/\D/g, '').padStart(8, '0')}`

export function accountOf(userID: string) {
  if (userID === administrator) return { nick: '系统通知', avatar: '/images/wechat/images/logo.png' }
  const member = db.members.find((each) => userIdOf(each) === userID)
  return { nick: member?.nickname ?? '', avatar: member?.member_avatar ?? '' }
}

const fields = (values: Record<string, string>) => Object.entries(values).map(([Tag, Value]) => ({ Tag, Value }))

function profileOf(userID: string) {
  const { nick, avatar } = accountOf(userID)
  return fields({ Tag_Profile_IM_Nick: nick, Tag_Profile_IM_Image: avatar })
}

answer<{ UserItem: { To_Account: string }[] }>('profile.portrait_get_all', ({ query }) => ({
  UserProfileItem: query.UserItem.map(({ To_Account }) => ({ To_Account, ProfileItem: profileOf(To_Account) })),
}))

/** The first page that is asked for is the last one. */
answer('sns.black_list_get', () => ({ StartIndex: 0 }))

export const friendsOf = (userID: string) => db.chatFriends.get(userID) ?? new Map<string, string>()

function showFriend(userID: string, friend: string) {
  const items = [...fields({ Tag_SNS_IM_Remark: friendsOf(userID).get(friend) ?? '' }), ...profileOf(friend)]
  return { To_Account: friend, ValueItem: items, SnsProfileItem: items }
}

function nameFriend(userID: string, friend: string, remark: string) {
  db.chatFriends.set(userID, new Map(friendsOf(userID)).set(friend, remark))
  return { ResultItem: [{ To_Account: friend, ResultCode: 0 }] }
}

answer('sns.friend_get', ({ userID }) => ({
  CompleteFlag: 1,
  UserDataItem: [...friendsOf(userID).keys()].map((friend) => showFriend(userID, friend)),
}))

answer<{ To_Account: string[] }>('sns.friend_get_specified', ({ userID, query }) => ({
  InfoItem: query.To_Account.map((friend) => showFriend(userID, friend)),
}))

answer<{ AddFriendItem: [{ To_Account: string; Remark?: string }] }>('sns.friend_add', ({ userID, query }) => {
  const [{ To_Account: friend, Remark = '' }] = query.AddFriendItem
  // Not the answer, but this makes the other a friend for the client.
  tell(userID, { Event: 7, FriendListMod: [{ PushType: 1, FriendAdd_Account: [friend] }] })
  return nameFriend(userID, friend, Remark || (friendsOf(userID).get(friend) ?? ''))
})

answer<{ UpdateItem: [{ To_Account: string; SnsItem: [{ Value: string }] }] }>('sns.friend_update', ({ userID, query }) => {
  const [{ To_Account, SnsItem }] = query.UpdateItem
  return nameFriend(userID, To_Account, SnsItem[0].Value)
})
