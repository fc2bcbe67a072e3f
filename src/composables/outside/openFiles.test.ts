import { expect, test, vi } from 'vitest'
import { seen } from '@/testing/uni'
import { downLoadNetImage } from './openFiles'

const sent = vi.hoisted(() => ({ path: '' }))
vi.mock('@/platform/download', () => ({ download: async () => ({ state: 'done', value: { status: 200, path: sent.path } }) }))
vi.mock('@/platform/permission', () => ({ requestAppPermission: async () => 1, WRITE_STORAGE: '' }))

test.each([
  ['temp/1.pdf', true],
  // The server names the file; the address may say anything.
  ['temp/1.apk', false],
  ['temp/1.html', false],
])('of a document that arrives as %s, the system opens: %s', async (path, isOpened) => {
  sent.path = path
  const openDocument = vi.fn(async () => {})
  Object.assign(uni, { openDocument, saveFile: async () => ({ savedFilePath: path }) })
  await downLoadNetImage('https://files.example/%E6%8B%9B%E6%A0%87%E6%96%87%E4%BB%B6.pdf')
  expect(seen.modals).toEqual(['是否打开“招标文件.pdf”？'])
  expect(openDocument).toHaveBeenCalledTimes(Number(isOpened))
  expect(seen.toasts).toEqual(isOpened ? [] : ['文件类型不支持'])
})
