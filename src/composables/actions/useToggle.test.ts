import { expect, test, vi } from 'vitest'
import { ApiFailure } from '@/api/failure'
import { useToggle } from './useToggle'

const lost = new ApiFailure(0, '请求失败，请重试')
const refused = new ApiFailure(400, '您已领取过该优惠券')

test.each([
  { name: 'an answer that got lost comes with the same once more', answers: [lost, 'done'], isOn: true },
  { name: 'what is refused then is so already', answers: [lost, refused], isOn: true },
  { name: 'what nobody answers goes back', answers: [lost, lost], isOn: false },
  { name: 'and so does what is refused', answers: [refused], isOn: false },
])('$name', async ({ answers, isOn }) => {
  let shown = false
  const toggle = useToggle()
  const send = async () => {
    const answer = answers.shift()
    if (answer instanceof ApiFailure) throw answer
  }
  await toggle(1, true, (on) => (shown = on), send).catch(() => {})
  expect(shown).toBe(isOn)
  expect(answers).toEqual([])
})

test('a second tap that comes right after the answer changes nothing', async () => {
  vi.useFakeTimers()
  const toggle = useToggle({ swipes: true })
  const done = async () => {}
  const tap = (on: boolean) => toggle(1, on, done, done)
  expect(await tap(true)).toBe(true)
  await vi.advanceTimersByTimeAsync(400)
  expect(await tap(false)).toBe(false)
  await vi.advanceTimersByTimeAsync(100)
  expect(await tap(false)).toBe(true)
  vi.useRealTimers()
})
