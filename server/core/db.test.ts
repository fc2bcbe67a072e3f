import { expect, test, vi } from 'vitest'
import '../topics'
import { db, resetDb } from './db'

test('every start has the same data', () => {
  vi.setSystemTime('2025-05-08')
  resetDb()
  const first = { ...db }
  db.posts = []
  resetDb()
  expect({ ...db }).toEqual(first)
  vi.useRealTimers()
})
