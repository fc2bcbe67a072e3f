export type Act = 'login' | 'start' | 'invite' | 'help' | 'join' | 'pay' | 'home' | 'more'

/** How a bargain stands, for who looks at it. What is not known yet is undefined. */
export interface Standing {
  isLogin: boolean
  /** The viewer's own bargain, or that of a friend. */
  isOwn: boolean
  hasEnded: boolean
  isSoldOut: boolean
  /** The viewer can begin nothing here. */
  isClosed: boolean
  hasBegun: boolean
  /** Yuan that are still to cut. */
  rest?: number
  mayHelp?: boolean
  /** There is an order already. */
  isOrdered: boolean
  friends: number
}

interface Offer {
  text: string
  /** Without one the button only tells why nothing goes on. */
  act?: Act
}

export interface Offers {
  badge?: string
  note?: string
  buttons: Offer[]
}

const nothingLeft: Offer = { text: '商品暂无库存' }

function ownOffers({ rest, hasBegun, isSoldOut, isOrdered, friends }: Standing): Offers {
  if (rest! > 0 && !hasBegun) return { buttons: [isSoldOut ? nothingLeft : { text: '立即参与砍价', act: 'start' }] }
  if (rest! > 0) return { buttons: [{ text: '邀请好友帮忙砍价', act: 'invite' }], note: `已有${friends}位好友成功帮您砍价` }
  if (rest !== 0 || isOrdered) return { buttons: [] }
  const pay: Offer = isSoldOut ? nothingLeft : { text: '立即支付', act: 'pay' }
  return { badge: '恭喜您砍价成功，快去支付吧～', buttons: [pay, { text: '抢更多商品', act: 'more' }] }
}

function friendOffers({ rest, mayHelp, isSoldOut, isClosed }: Standing): Offers {
  const join: Offer = isSoldOut ? nothingLeft : { text: '我也要参与', ...(!isClosed && { act: 'join' }) }
  if (mayHelp === false) return { buttons: [join], ...(isSoldOut && { badge: '已成功帮助好友砍价' }) }
  if (rest! > 0) return { buttons: [{ text: '帮好友砍一刀', act: 'help' }] }
  return rest === 0 ? { badge: '好友已砍价成功', buttons: [join] } : { buttons: [] }
}

/** What the viewer can do now. */
export function offersOf(standing: Standing): Offers {
  if (!standing.isLogin) return { buttons: [{ text: '立即登录', act: 'login' }] }
  if (standing.hasEnded) return { buttons: [{ text: '活动已结束' }, { text: '再去逛逛', act: 'home' }] }
  return standing.isOwn ? ownOffers(standing) : friendOffers(standing)
}
