import { expect, test } from 'vitest'
import { offersOf, type Standing } from './offers'

const own: Standing = {
  isLogin: true,
  isOwn: true,
  hasEnded: false,
  isSoldOut: false,
  isClosed: false,
  hasBegun: true,
  rest: 12,
  mayHelp: false,
  isOrdered: false,
  friends: 3,
}
const friend: Standing = { ...own, isOwn: false, mayHelp: true }

test.each<[string, Partial<Standing>, string[]]>([
  ['a guest', { ...own, isLogin: false }, ['login']],
  ['over', { ...own, hasEnded: true }, ['活动已结束', 'home']],
  ['still loading', { ...own, rest: undefined }, []],
  ['to begin', { ...own, hasBegun: false }, ['start']],
  ['to begin, sold out', { ...own, hasBegun: false, isSoldOut: true }, ['商品暂无库存']],
  ['on its way, sold out', { ...own, isSoldOut: true }, ['invite']],
  ['done', { ...own, rest: 0 }, ['pay', 'more']],
  ['ordered', { ...own, rest: 0, isOrdered: true }, []],
  ["a friend's", friend, ['help']],
  ["a friend's, loading", { ...friend, rest: undefined, mayHelp: undefined }, []],
  ["a friend's, done", { ...friend, rest: 0 }, ['join']],
  ["a friend's, helped", { ...friend, mayHelp: false }, ['join']],
  ["a friend's, helped, closed", { ...friend, mayHelp: false, isClosed: true }, ['我也要参与']],
])('what a bargain offers: %s', (_, standing, acts) => {
  expect(offersOf(standing as Standing).buttons.map(({ act, text }) => act ?? text)).toEqual(acts)
})
