import { expect, test } from 'vitest'
import { distanceText, metresBetween } from './distance'

test.each([
  [undefined, ''],
  [0, ''],
  [999.6, '1000m'],
  [1000, '1.00km'],
])('%s metres read "%s"', (metres, text) => expect(distanceText(metres)).toBe(text))

test('a degree of latitude is 111 km long', () => {
  expect(metresBetween({ lng: 117, lat: '36' }, { lng: '117', lat: 37 })).toBeCloseTo(111_195, 0)
})
