import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { ApiFailure } from '@/api/failure'
import { useDetail } from './useDetail'

test('the newest load wins, a failed one leaves what is shown, and none reaches a page that was left', async () => {
  const answers: Record<number, (record: object | Error) => void> = {}
  const page = effectScope()
  const { detail, failure, show } = page.run(() =>
    useDetail(
      (id: number) =>
        new Promise<object>((resolve, reject) => {
          answers[id] = (record) => (record instanceof Error ? reject(record) : resolve(record))
        }),
    ),
  )!
  const [older, newer] = [show(1), show(2)]
  answers[2]!({ id: 2 })
  answers[1]!({ id: 1 })
  expect(await Promise.all([older, newer])).toEqual([false, true])
  expect(detail.value).toEqual({ id: 2 })

  const third = show(3)
  answers[3]!(new ApiFailure(100, '职位不存在', null, true))
  expect(await third).toBe(false)
  expect([detail.value, failure.value]).toEqual([{ id: 2 }, '职位不存在'])

  const fourth = show(4)
  page.stop()
  answers[4]!({ id: 4 })
  expect(await fourth).toBe(false)
})
