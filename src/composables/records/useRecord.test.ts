import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { ApiFailure } from '@/api/failure'
import { useStatusStore } from '@/store/status'
import { seen } from '@/testing/uni'
import { useRecord } from './useRecord'

test('another record never stands under the heading of the last, and none reaches a page that was left', async () => {
  const answers: Record<number, (record: object | Error | undefined) => void> = {}
  const page = effectScope()
  const record = page.run(() =>
    useRecord(
      (id: number) =>
        new Promise<object | undefined>((resolve, reject) => {
          answers[id] = (answer) => (answer instanceof Error ? reject(answer) : resolve(answer))
        }),
    ),
  )!
  const [older, newer] = [record.load(1), record.load(2)]
  answers[2]!({ id: 2 })
  answers[1]!({ id: 1 })
  expect(await Promise.all([older, newer])).toEqual([false, true])
  expect(record.data).toEqual({ id: 2 })

  const third = record.renew(3)
  expect(record.data).toBeUndefined()
  answers[3]!(new ApiFailure(100, '职位不存在'))
  expect(await third).toBe(false)
  expect(record).toMatchObject({ data: undefined, failure: { message: '职位不存在', told: false } })
  expect(seen.toasts).toEqual([])

  const fourth = record.load(4)
  page.stop()
  answers[4]!({ id: 4 })
  expect(await fourth).toBe(false)
})

test('the same record stays while it is renewed, and the user hears when that fails', async () => {
  const fetch = vi.fn().mockResolvedValueOnce({ id: 1 }).mockRejectedValueOnce(new ApiFailure(100, '系统繁忙'))
  const record = useRecord<object, { id: number }>(fetch)
  await record.load({ id: 1 })
  const renewed = record.renew({ id: 1 })
  expect(record.data).toEqual({ id: 1 })
  expect(await renewed).toBe(false)
  expect(record.data).toEqual({ id: 1 })
  expect(seen.toasts).toEqual(['系统繁忙'])
})

test('a record that is not there is missing, not failed', async () => {
  const record = useRecord(async () => undefined)
  expect(await record.load()).toBe(false)
  expect(record).toMatchObject({ missing: true, failure: undefined })
})

test('an answer that the page cannot read leaves no skeleton behind', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const record = useRecord(async () => ({ length: (null as unknown as string).length }))
  expect(await record.load()).toBe(false)
  expect(record).toMatchObject({ loading: false, failure: { told: false } })
  expect(console.error).toHaveBeenCalledOnce()
})

test('what failed without a network loads by itself when there is one', async () => {
  const fetch = vi.fn().mockRejectedValueOnce(new ApiFailure(0, '请求失败，请重试')).mockResolvedValue({ id: 1 })
  const record = useRecord<object>(fetch)
  await record.load()
  useStatusStore().isNet = true
  await vi.waitFor(() => expect(record.data).toEqual({ id: 1 }))
})
