import { unixNow } from '../../core/clock'
import { chatSignature } from '../messageData'
import { answer } from './commands'
import { connections, push } from './connections'
import { tinyIdOf } from './people'

/** What a client shows who it is: at its first sign-in the platform's signature, then the key that it got for it. */
interface Credentials {
  identifier?: string
  usersig?: string
  a2?: string
}

/** A stand-in that has started anew knows the key, too. */
const keyOf = (userID: string) => `${userID} ${chatSignature(userID)}`

export function userOf({ identifier, usersig, a2 = `${identifier} ${usersig}` }: Credentials) {
  const [userID = ''] = a2.split(' ')
  return a2 === keyOf(userID) ? userID : undefined
}

const ANOTHER_DEVICE = 2

answer('im_open_status.wslogin', ({ userID, connection }) => {
  for (const other of connections) {
    const isReplaced = other.userID === userID && other.platform === connection.platform && other.device !== connection.device
    if (!isReplaced) continue
    push(other, { Event: 10, C2cNotifyMsgArray: [{ KickoutMsgNotify: { KickType: ANOTHER_DEVICE } }] })
    other.userID = undefined
  }
  connection.userID = userID
  return { A2Key: keyOf(userID), TinyId: tinyIdOf(userID), InstId: 1, HelloInterval: 120, TimeStamp: unixNow() }
})

answer('im_open_status.wslogout', ({ connection }) => {
  connection.userID = undefined
})
