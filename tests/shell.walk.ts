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

test('an address that names no page leads to the board, or nowhere once the app runs', async () => {
  await app.open('pages/nowhere/index')
  await app.see('免费联系')
  await app.open('recruit/index')
  await app.see('我要找活')
  await app.page.evaluate(() => (location.hash = '#/pages/nowhere/index'))
  await app.page.waitForTimeout(300)
  await app.see('我要找活')
})
