import { expect, test } from 'vitest'
import { readStored, writeStored } from './storage'
import { becomeGuest, dismissMember, noteOwner, presentUser, welcomeMember } from './user'

const payment = (order: number) => ({ kind: 'pin' as const, order, item: 'post 7', sum: '9.90', receipt: {}, since: 0 })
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
  writeStored('openPayments', [payment(1)])
  presentUser().typed.set('message', '我在东门')
  const isForeign = noteOwner()

  leave()
  logIn(8)
  expect(readStored('openPayments')).toBeUndefined()
  expect(presentUser().typed.size).toBe(0)
  expect(isForeign()).toBe(true)

  writeStored('openPayments', [payment(2)])
  logOut()
  logIn(7)
  expect(readStored('openPayments')).toEqual([payment(1)])
  expect(presentUser().typed.get('message')).toBe('我在东门')
  logOut()
})

test('what a guest has begun becomes the property of who logs in, and joins what they had', () => {
  logIn(7)
  writeStored('searchHistryList', ['木工'])
  logOut()
  const isForeign = noteOwner()
  writeStored('searchHistryList', ['瓦工'])
  presentUser().typed.set('post', '招瓦工')
  // The server refuses something to the guest.
  dismissMember()
  logIn(7)
  expect(readStored('searchHistryList')).toEqual(['瓦工', '木工'])
  expect(presentUser().typed.get('post')).toBe('招瓦工')
  expect(isForeign()).toBe(false)
})
