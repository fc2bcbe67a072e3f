import { beforeEach, expect, test } from 'vitest'
import { ref } from 'vue'
import { seen } from '@/testing/uni'
import { useUploadList, type UploadRules } from './useUploadList'

const stored = (name: string) => ({ code: 200, message: '', result: { img_url: `/uploads/${name}` } })

/** The user takes `picked` from the album; the server answers as told, by file. */
let picked: string[]
let answers: Record<string, unknown>

beforeEach(() => {
  answers = {}
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform: 'ios' }),
    getAppAuthorizeSetting: () => ({ albumAuthorized: 'authorized' }),
    showActionSheet: ({ success }: { success: (choice: object) => void }) => success({ tapIndex: 1 }),
    chooseImage: async () => ({ tempFiles: picked.map((path) => ({ path })) }),
    uploadFile: async ({ filePath }: { filePath: string }) => ({
      data: filePath in answers ? answers[filePath] : JSON.stringify(stored(filePath)),
    }),
  })
})

function listOf(files: string[], rules: UploadRules = { maxCount: 3 }) {
  const list = ref(files)
  return { list, ...useUploadList(list, () => rules) }
}

test('adds the stored files in the order of the pick, none twice', async () => {
  const { list, add } = listOf(['/uploads/a.png'])
  picked = ['b.png', 'a.png']
  expect(await add()).toEqual(['/uploads/b.png', '/uploads/a.png'])
  expect(list.value).toEqual(['/uploads/a.png', '/uploads/b.png'])
})

test('keeps a removed file out when more are added', async () => {
  const { list, add, remove } = listOf([])
  picked = ['a.png']
  await add()
  remove('/uploads/a.png')
  picked = ['b.png']
  await add()
  expect(list.value).toEqual(['/uploads/b.png'])
})

test('refuses more than the field may hold', async () => {
  const { list, add } = listOf(['/uploads/a.png'])
  picked = ['b.png', 'c.png', 'd.png']
  await add()
  expect(list.value).toEqual(['/uploads/a.png'])
  expect(seen.toasts).toEqual(['超出最大数量！'])
})

test.each([
  ['a refusal', JSON.stringify({ code: 100, message: '文件过大', result: null }), '文件过大'],
  ['an answer without an address', JSON.stringify({ code: 200, message: '成功', result: {} }), '上传失败，请重试'],
  ['an error page', '<html>502</html>', '上传失败，请重试'],
])('%s for one file leaves the whole batch out', async (_, answer, told) => {
  const { list, add, busy } = listOf([])
  picked = ['a.png', 'b.png']
  answers['b.png'] = answer
  await expect(add()).rejects.toThrow(told)
  expect(list.value).toEqual([])
  expect(seen.toasts).toEqual([told])
  expect(busy.value).toBe(false)
})
