import { test } from 'vitest'
import { useApp } from './harness'

const app = useApp()

test('a first start shows posts, and asks no foreign host for anything', async () => {
  await app.open('')
  await app.page.locator('.job-card').first().waitFor()
  await app.shot('first-start')
  // The framework's habit is to fetch things after three seconds.
  await app.page.waitForTimeout(3500)
})
