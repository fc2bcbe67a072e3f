import { expect, test } from 'vitest'
import { dateWheels, type DateMode } from './dateWheels'

test.each<[DateMode, string]>([
  ['month', '2026-02'],
  ['date', '2024-02-29'],
  ['time', '08:05'],
  ['minute', '2026-12-31 23:59'],
  ['second', '2024-02-10 08:05:09'],
])('a %s comes back from the wheels as it was: %s', (mode, text) => {
  const wheels = dateWheels(mode, [2000, 2030])
  expect(wheels.textAt(wheels.placesOf(text))).toBe(text)
})

test('the 31st gives way to the last day of a shorter month', () => {
  const wheels = dateWheels('date', [2000, 2030])
  const [year, , day] = wheels.placesOf('2025-01-31')
  expect(wheels.columns([year!, 1, day!])[2]).toHaveLength(28)
  expect(wheels.textAt([year!, 1, day!])).toBe('2025-02-28')
})

test('a date before the first year starts there', () => {
  const wheels = dateWheels('date', [2020, 2030])
  expect(wheels.textAt(wheels.placesOf('1999-05-06'))).toBe('2020-05-06')
})
