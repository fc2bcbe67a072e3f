import { expect, test, vi } from 'vitest'
import { ApiFailure, MALL_LOGIN_ENDED } from '@/api/failure'
import { runHook } from '@/testing/lifecycle'
import { pages, seen } from '@/testing/uni'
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

test('a success locks the form until the page has led on', async () => {
  let sent = 0
  pages.push('recruit/initHireEmployees/industry')
  const { submit, leadOn } = useSubmit(async () => void sent++)
  expect(await submit()).toBe(true)
  expect(await submit()).toBe(false)
  leadOn(0, () => pages.push('recruit/initHireEmployees/scale'))
  expect(await submit()).toBe(false)
  pages.pop()
  await runHook('show')
  expect(await submit()).toBe(true)
  expect(sent).toBe(2)
})

test.each([
  ['is sent is left once it is on top again', 'sent', ['navigateBack']],
  ['could not be sent is open again', 'failed', []],
])('a form that is covered and %s', async (_, outcome, moves) => {
  vi.useFakeTimers()
  pages.push('meinfo/setting/addaddress/addaddress')
  let answer = () => {}
  const { submit, busy, leadOn } = useSubmit(async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    if (outcome === 'failed') throw new ApiFailure(0, '请求失败，请重试', null, true)
  })
  const sending = submit()
  await vi.advanceTimersByTimeAsync(0)
  pages.push('meinfo/message/room/room')
  answer()
  if (await sending) leadOn(500)
  await vi.advanceTimersByTimeAsync(500)
  expect(seen.moves).toEqual([])
  pages.pop()
  await runHook('show')
  expect(busy.value).toBe(outcome === 'sent')
  await vi.advanceTimersByTimeAsync(500)
  expect(seen.moves).toEqual(moves)
  vi.useRealTimers()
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

test('each tap that lacks a login asks for one, also of who has left the login page before', async () => {
  vi.useFakeTimers()
  pages.push('pages_d/goods/cashier/index')
  const { submit } = useSubmit(async () => {
    throw new ApiFailure(MALL_LOGIN_ENDED, '未登录')
  })
  for (const _ of [1, 2]) {
    await submit()
    await vi.advanceTimersByTimeAsync(2000)
    pages.pop()
  }
  expect(seen.moves).toEqual(Array(2).fill(expect.stringContaining('login/login/login')))
  vi.useRealTimers()
})
