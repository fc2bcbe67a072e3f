import { expect, test, vi } from 'vitest'
import { LOGIN_CHANGED } from '@/api/failure'
import { dismissMember, welcomeMember } from '@/storage/user'
import { seen } from '@/testing/uni'
import { downLoadNetImage } from './openFiles'

const sent = vi.hoisted(() => ({ path: '', meanwhile: () => {} }))
vi.mock('@/platform/download', () => ({
  async download() {
    sent.meanwhile()
    return { state: 'done', value: { status: 200, path: sent.path } }
  },
}))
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

test("a document that comes after its login is opened for nobody, and doesn't stay on the phone", async () => {
  sent.path = 'temp/1.pdf'
  const remove = vi.fn((done: () => void) => done())
  vi.stubGlobal('plus', { io: { resolveLocalFileSystemURL: (_: string, then: (file: object) => void) => then({ remove }) } })
  welcomeMember(7)
  sent.meanwhile = dismissMember
  await expect(downLoadNetImage('https://files.example/1.pdf')).rejects.toMatchObject({ code: LOGIN_CHANGED })
  expect(remove).toHaveBeenCalledOnce()
  expect([seen.modals, seen.toasts]).toEqual([[], []])
})
