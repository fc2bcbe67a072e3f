import { expect, test, vi } from 'vitest'
import { readStored, writeStored } from './storage'
import { becomeGuest, dismissMember, noteOwner, presentUser, welcomeMember } from './user'

const line = (subject: string) => ({ subject, words: '退款', content: '', since: 0 })
const logIn = (id: number) => {
  writeStored('token', `login of ${id}`)
  welcomeMember(id)
}
const logOut = () => {
  dismissMember()
  becomeGuest()
}

test.each([
  ['the server ends the login', dismissMember],
  ['the member logs out', logOut],
  ['another member logs in over it', () => {}],
])('what is theirs waits for its member alone when %s', (_, leave) => {
  logIn(7)
  writeStored('ledger', [line('order 1')])
  writeStored('inviter_id', '5')
  presentUser().typed.set('message', '我在东门')
  const isForeign = noteOwner()

  leave()
  logIn(8)
  expect([readStored('ledger'), readStored('inviter_id')]).toEqual([undefined, undefined])
  expect(presentUser().typed.size).toBe(0)
  expect(isForeign()).toBe(true)

  writeStored('ledger', [line('order 2')])
  logOut()
  logIn(7)
  expect(readStored('ledger')).toEqual([line('order 1')])
  expect(presentUser().typed.get('message')).toBe('我在东门')
  logOut()
})

test('what a guest has begun becomes the property of who logs in, and joins what they had', () => {
  logIn(7)
  writeStored('searchHistryList', ['木工'])
  logOut()
  const isForeign = noteOwner()
  writeStored('searchHistryList', ['瓦工'])
  writeStored('inviter_id', '6')
  presentUser().typed.set('post', '招瓦工')
  // The server refuses something to the guest.
  dismissMember()
  logIn(7)
  expect([readStored('searchHistryList'), readStored('inviter_id')]).toEqual([['瓦工', '木工'], '6'])
  expect(presentUser().typed.get('post')).toBe('招瓦工')
  expect(isForeign()).toBe(false)
})

/** The app as it starts anew, or in another tab of the browser. */
async function newRun() {
  vi.resetModules()
  return { ...(await import('./user')), ...(await import('./storage')) }
}
type Run = Awaited<ReturnType<typeof newRun>>

function type(run: Run, name: string, text: string) {
  run.presentUser().typed.set(name, text)
  run.keepTyped()
}
const typedIn = ({ presentUser }: Run) => Object.fromEntries(presentUser().typed)

test('what is typed once the server has ended the login waits for its member, also when the app starts anew', async () => {
  const before = await newRun()
  before.welcomeMember(7)
  type(before, 'post', '招木工')
  before.dismissMember()
  type(before, 'message', '我在东门')
  before.writeStored('unsentTexts', [])

  const after = await newRun()
  expect(typedIn(after)).toEqual({})
  type(after, 'feedback', '登录失效')
  after.welcomeMember(8)
  expect(typedIn(after)).toEqual({ feedback: '登录失效' })
  expect(after.readStored('unsentTexts')).toBeUndefined()

  after.dismissMember()
  after.welcomeMember(7)
  expect(typedIn(after)).toEqual({ post: '招木工', message: '我在东门' })
})

test('two tabs of a browser keep what was typed in both, each for its own member', async () => {
  const first = await newRun()
  first.welcomeMember(7)
  const second = await newRun()
  type(first, 'post', '招木工')
  type(second, 'message', '我在东门')
  type(first, 'post', '招瓦工')
  expect(typedIn(await newRun())).toEqual({ post: '招瓦工', message: '我在东门' })
  expect(first.isReplaced()).toBe(false)

  second.dismissMember()
  second.welcomeMember(8)
  expect(first.isReplaced()).toBe(true)
  type(first, 'post', '招钢筋工')
  first.writeStored('searchHistryList', ['钢筋'])
  const third = await newRun()
  expect([typedIn(third), third.readStored('searchHistryList')]).toEqual([{}, undefined])
  third.welcomeMember(7)
  expect(typedIn(third)).toEqual({ post: '招钢筋工', message: '我在东门' })
})

test.each([
  [29, { post: '招木工' }],
  [31, {}],
])('after %i days what a member has typed is %o', async (days, typed) => {
  vi.useFakeTimers()
  const before = await newRun()
  before.welcomeMember(7)
  type(before, 'post', '招木工')
  before.dismissMember()
  vi.setSystemTime(Date.now() + days * 24 * 60 * 60 * 1000)
  const after = await newRun()
  after.welcomeMember(7)
  expect(typedIn(after)).toEqual(typed)
  vi.useRealTimers()
})
