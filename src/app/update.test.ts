import { effectScope } from 'vue'
import { expect, test, vi } from 'vitest'
import { seen } from '@/testing/uni'
import { isPostponed, postpone, useUpdate } from './update'

const found = { version: 1336, url: 'https://files/app.apk', notes: '', forced: true }
const steps = vi.hoisted(() => ({ download: vi.fn(), install: vi.fn() }))
vi.mock('./findUpdate', () => ({ findUpdate: async () => found }))
vi.mock('@/platform/download', () => ({ download: steps.download }))
vi.mock('@/platform/packageInstall', () => ({ installPackage: steps.install, onInstalled: () => () => {} }))

test('a put-off version stays quiet for a week, a newer one does not', () => {
  postpone(1336)
  expect(isPostponed(1336)).toBe(true)
  expect(isPostponed(1337)).toBe(false)
  uni.setStorageSync('stopVersion', { date: Date.now() - 604_800_001, lastVcode: 1336 })
  expect(isPostponed(1336)).toBe(false)
})

test('a forced update opens though put off, and can be tried again after every failure', async () => {
  Object.assign(uni, { getSystemInfoSync: () => ({ osName: 'android' }) })
  postpone(1336)
  const update = effectScope().run(useUpdate)!
  await update.checkVersion()
  expect(update.open.value).toBe(true)

  steps.download.mockResolvedValueOnce({ state: 'done', value: { status: 404, path: 'x' } })
  await update.start()
  expect(update.step.value).toBe('offered')

  steps.download.mockResolvedValue({ state: 'done', value: { status: 200, path: 'x' } })
  steps.install.mockResolvedValueOnce({ state: 'refused' })
  await update.start()
  expect(update.step.value).toBe('offered')

  steps.install.mockResolvedValueOnce({ state: 'done' })
  await update.start()
  expect(update.step.value).toBe('loaded')
  expect(seen.toasts).toEqual(['下载失败', '安装失败'])
})
