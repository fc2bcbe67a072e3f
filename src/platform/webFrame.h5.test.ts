import { expect, test, vi } from 'vitest'
import { wallsOf } from './webFrame.h5'

test.each([
  ["a stranger's page, which may lead to a member's file here", 'https://stranger.example/', false, true],
  ['the page of a payment service', 'https://pay.example/1', true, false],
  ['a page that lies where the app does', 'https://app.example/documents/customer-chat', true, true],
])('%s', (_, address, isTrusted, isApart) => {
  vi.stubGlobal('location', new URL('https://app.example/'))
  expect('sandbox' in wallsOf(address, isTrusted)).toBe(isApart)
})
