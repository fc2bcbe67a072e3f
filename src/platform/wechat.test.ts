import { expect, test, vi } from 'vitest'
import { shareMiniProgram } from './wechat'

test('a card carries no more bytes than WeChat takes, and whole signs', async () => {
  vi.stubGlobal('plus', { share: { getServices: (then: (services: object[]) => void) => then([{ id: 'weixin' }]) } })
  const share = vi.fn()
  Object.assign(uni, { share })
  await shareMiniProgram({ path: '/pages/me/me', title: `${'钢'.repeat(170)}👷`, summary: `招工\n${'a'.repeat(1013)}👷👷` })
  expect(share.mock.calls[0]![0]).toMatchObject({ title: '钢'.repeat(170), summary: `招工\n${'a'.repeat(1013)}👷` })
})
