import { expect, test } from 'vitest'
import { pages } from '../../src/pages.json'
import { usePhones } from './harness'

const newPhone = usePhones()
const phonesAtOnce = 4

/** For pages that show nothing by themselves. */
const queries: Record<string, Record<string, string>> = {
  'pages/webView/index': { name: 'user' },
}

test('a phone draws every page without a fault', { timeout: 300_000 }, async () => {
  const routes = pages.map(({ path }) => path)
  const faults: Record<string, string[]> = {}

  async function openPages() {
    const phone = await newPhone()
    await phone.login('13800000002')
    for (let route = routes.pop(); route; route = routes.pop()) {
      await phone.open(route, queries[route])
      await phone.device.network.settle()
      const found = phone.device.faults.found.splice(0)
      if (found.length) faults[route] = found
    }
  }

  await Promise.all(Array.from({ length: phonesAtOnce }, openPages))
  expect(faults).toEqual({})
})
