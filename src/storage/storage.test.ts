import { expect, test } from 'vitest'
import { forgetLogin, readStored, writeStored } from './storage'

const tellNoRoom = () => {
  throw new Error('QuotaExceededError')
}

test.each([
  ['a browser', tellNoRoom],
  ['a phone, which stays silent,', () => {}],
])('what %s has no room for holds while the app runs, and goes with the login', (_, store) => {
  writeStored('weburl', 'https://pay.example/1')
  uni.setStorageSync = store
  writeStored('weburl', 'https://pay.example/2')
  expect(writeStored('token', 'a')).toBe(false)
  expect([readStored('weburl'), readStored('token')]).toEqual(['https://pay.example/2', 'a'])
  forgetLogin()
  expect([readStored('weburl'), readStored('token')]).toEqual([undefined, undefined])
})
