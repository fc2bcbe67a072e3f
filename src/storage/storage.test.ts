import { expect, test } from 'vitest'
import { openWebPage } from '@/navigation/links'
import { forgetLogin, readStored, writeStored } from './storage'

test('what the phone has no room for holds while the app runs, and goes with the login', () => {
  openWebPage('https://pay.example/1')
  uni.setStorageSync = () => {
    throw new Error('QuotaExceededError')
  }
  openWebPage('https://pay.example/2')
  expect(writeStored('token', 'a')).toBe(false)
  expect([readStored('weburl'), readStored('token')]).toEqual(['https://pay.example/2', 'a'])
  forgetLogin()
  expect([readStored('weburl'), readStored('token')]).toEqual([undefined, undefined])
})
