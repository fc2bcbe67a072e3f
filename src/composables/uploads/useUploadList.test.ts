import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { useSubmit } from '@/composables/forms/useSubmit'
import { seen, settled } from '@/testing/uni'
import { useUploadList, type UploadRules } from './useUploadList'

vi.mock('@/platform/documents', () => ({
  pickDocuments: async () => ({ state: 'done', value: picked.map((path) => ({ path })) }),
}))

const stored = (name: string) => ({ code: 200, message: '', result: { img_url: `/uploads/${name}` } })

/** The user takes `picked`; the server answers as told, by file. */
let picked: string[]
let answers: Record<string, unknown>

beforeEach(() => {
  answers = {}
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform: 'ios' }),
    getAppAuthorizeSetting: () => ({ albumAuthorized: 'authorized' }),
    showActionSheet: ({ success }: { success: (choice: object) => void }) => success({ tapIndex: 1 }),
    chooseImage: async () => ({ tempFiles: picked.map((path) => ({ path })) }),
    async uploadFile({ filePath }: { filePath: string }) {
      await settled()
      return { data: filePath in answers ? answers[filePath] : JSON.stringify(stored(filePath)) }
    },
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

test.each([
  ['that fails', 'chooseImage:fail no camera app', ['打开相册失败，请重试']],
  ['that the user closes', 'chooseImage:fail cancel', []],
])('an album %s is told of or not', async (_, errMsg, told) => {
  uni.chooseImage = () => Promise.reject({ errMsg })
  expect(await listOf([]).add()).toEqual([])
  expect(seen.toasts).toEqual(told)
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

test('takes the documents that fit, and tells once which were left out and why', async () => {
  const { list, addFrom } = listOf(['/uploads/a.pdf'], { maxCount: 3, fileType: ['pdf'] })
  picked = ['b.pdf', 'c.txt', 'd.PDF', 'e.pdf']
  await addFrom('file')
  expect(list.value).toEqual(['/uploads/a.pdf', '/uploads/b.pdf', '/uploads/d.PDF'])
  expect(seen.toasts).toEqual(['第2个文件：文件仅支持pdf格式文件；第4个文件：超出最大数量！'])
})

const refused = JSON.stringify({ code: 100, message: '文件过大', result: null })

test.each([
  ['the only photo is refused', ['a.png'], { 'a.png': refused }, [], '文件过大'],
  ['one photo is refused', ['a.png', 'b.png', 'c.png'], { 'b.png': refused }, ['a.png', 'c.png'], '第2张图：文件过大'],
  ['an answer has no address', ['a.png', 'b.png'], { 'b.png': '{"code":200,"result":{}}' }, ['a.png'], '第2张图：上传失败，请重试'],
  ['answers cease', ['a.png', 'b.png', 'c.png'], { 'b.png': '<html>502</html>' }, ['a.png'], '第2、3张图：上传失败，请重试'],
])('when %s, the others stay and the notice says which it was', async (_, pick, given, kept, told) => {
  const { list, add, busy } = listOf([])
  picked = pick
  answers = given
  await add()
  expect(list.value).toEqual(kept.map((name) => `/uploads/${name}`))
  expect(seen.toasts).toEqual([told])
  expect(busy.value).toBe(false)
})

test('a form goes out with the files that were on their way, and not without one of them', async () => {
  const { list, add, busy: uploading } = listOf([])
  const sent: string[][] = []
  const { submit } = useSubmit(async () => void sent.push(list.value), { checks: () => [[!list.value.length, '请上传合同']] })

  async function submitMeanwhile(pick: string[]) {
    picked = pick
    add()
    await vi.waitFor(() => expect(uploading.value).toBe(true), { interval: 0 })
    return submit()
  }
  answers = { 'b.png': refused }
  expect(await submitMeanwhile(['a.png', 'b.png'])).toBe(false)
  answers = {}
  expect(await submitMeanwhile(['b.png'])).toBe(true)
  expect(sent).toEqual([['/uploads/a.png', '/uploads/b.png']])
})
