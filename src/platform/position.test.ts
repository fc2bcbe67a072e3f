import { expect, test, vi } from 'vitest'
import { config } from '@/config'
import { currentPosition } from './position'

const satellites = { longitude: 116.391349, latitude: 39.907375 }
const onMaps = { longitude: 116.397593, latitude: 39.908776 }

test.each([
  ['its own positioning', 'android', false, 'wgs84', satellites],
  ["the map's service", 'android', true, 'gcj02', onMaps],
  ['its own positioning, also beside the service', 'ios', true, 'wgs84', satellites],
])('a phone knows by %s where Chinese maps show it', async (_, osName, MAP_POSITIONS, type, answer) => {
  vi.spyOn(config, 'MAP_POSITIONS', 'get').mockReturnValue(MAP_POSITIONS)
  const getLocation = vi.fn().mockResolvedValue(answer)
  Object.assign(uni, { getSystemInfoSync: () => ({ osName }), getLocation })
  const fix = await currentPosition()
  expect(getLocation).toHaveBeenCalledWith({ type })
  expect(fix.state === 'done' && fix.value.longitude).toBeCloseTo(onMaps.longitude, 4)
  expect(fix.state === 'done' && fix.value.latitude).toBeCloseTo(onMaps.latitude, 4)
})
