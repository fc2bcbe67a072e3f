import { expect, test } from 'vitest'
import { ApiFailure } from '@/api/failure'
import { runHook } from '@/testing/lifecycle'
import { seen } from '@/testing/uni'
import { useSubmit } from './useSubmit'

test('the first failed check is told, and nothing is sent', async () => {
  let sent = 0
  const { submit } = useSubmit(async () => void sent++, {
    checks: () => [
      [false, '请输入姓名'],
      ['', '请输入手机号'],
      [true, '请选择工种'],
      [true, '请选择城市'],
    ],
  })
  expect(await submit()).toBe(false)
  expect(seen.toasts).toEqual(['请选择工种'])
  expect(sent).toBe(0)
})

test('a success locks the form until the page is left', async () => {
  let sent = 0
  const { submit } = useSubmit(async () => void sent++)
  expect(await submit()).toBe(true)
  expect(await submit()).toBe(false)
  await runHook('hide')
  expect(await submit()).toBe(true)
  expect(sent).toBe(2)
})

test('a failure ends the overlay and lets the user try again', async () => {
  let sent = 0
  const { submit } = useSubmit(async () => {
    if (!sent++) throw new ApiFailure(0, '请求失败，请重试', null, true)
  })
  const first = submit()
  expect(await submit()).toBe(false)
  expect(await first).toBe(false)
  expect(seen.loading).toBeUndefined()
  expect(await submit()).toBe(true)
})
