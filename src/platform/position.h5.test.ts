import { expect, test, vi } from 'vitest'
import { currentPosition } from './position.h5'

test('gives the place where Chinese maps show the device', async () => {
  const coords = { longitude: 116.391349, latitude: 39.907375 }
  vi.stubGlobal('navigator', {
    geolocation: { getCurrentPosition: (then: (fix: object) => void) => then({ coords }) },
  })
  const fix = await currentPosition()
  expect(fix.state === 'done' && fix.value.longitude).toBeCloseTo(116.397593, 4)
  expect(fix.state === 'done' && fix.value.latitude).toBeCloseTo(39.908776, 4)
})
