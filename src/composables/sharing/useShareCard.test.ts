import { expect, test, vi } from 'vitest'
import { inviterOf } from '@/app/inviterLink'
import { openOfficialAccount } from '@/composables/outside/officialAccount'
import { parseQuery } from '@/navigation/links'
import { runHook } from '@/testing/lifecycle'
import { pages, seen } from '@/testing/uni'
import { useShareCard } from './useShareCard'

const wechat = vi.hoisted(() => ({ launchMiniProgram: vi.fn() }))
vi.mock('@/platform/wechat', () => wechat)

test('the card names its sender as the job board reads it, and marks the way out of the app', async () => {
  uni.setStorageSync('userPhone', '13800000001')
  pages.splice(0, pages.length, 'recruit/myResume/index')
  useShareCard()
  const [card] = (await runHook('shareAppMessage')) as { path: string; imageUrl: string }[]
  expect(inviterOf(parseQuery(card!.path.split('?')[1]!))).toMatchObject({ inviter: '13800000001' })
  expect(card!.imageUrl).toMatch(/uploads\/fx\.png$/)
  expect(uni.getStorageSync('pageViewList')).toMatchObject([{ page_id: 'recruit/myResume/index?share=2', isOut: 1 }])
  expect(await runHook('shareTimeline')).toEqual([{ title: 'Velmora网', path: card!.path }])
})

test.each([
  ['done', []],
  ['unavailable', ['请安装微信，请重试']],
  ['cancelled', []],
])('the official account, %s', async (state, toasts) => {
  wechat.launchMiniProgram.mockResolvedValue({ state })
  await openOfficialAccount()
  expect(seen.toasts).toEqual(toasts)
})
