import { expect, test } from 'vitest'
import { ApiFailure } from '@/api/failure'
import { useDetail } from './useDetail'

test('the newest load wins, and a failed one leaves what is shown', async () => {
  const answers: Record<number, (record: object | Error) => void> = {}
  const { detail, failed, show } = useDetail(
    (id: number) =>
      new Promise<object>((resolve, reject) => {
        answers[id] = (record) => (record instanceof Error ? reject(record) : resolve(record))
      }),
  )
  const [older, newer] = [show(1), show(2)]
  answers[2]!({ id: 2 })
  answers[1]!({ id: 1 })
  expect(await Promise.all([older, newer])).toEqual([false, true])
  expect(detail.value).toEqual({ id: 2 })

  const third = show(3)
  answers[3]!(new ApiFailure(100, '职位不存在', null, true))
  expect(await third).toBe(false)
  expect([detail.value, failed.value]).toEqual([{ id: 2 }, true])
})
