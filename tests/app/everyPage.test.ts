import { expect, test } from 'vitest'
import { pages } from '../../src/pages.json'
import { usePhones } from './harness'

const newPhone = usePhones()
const phonesAtOnce = 4

/** For pages that show nothing without one. */
const queries = (server: string): Record<string, Record<string, string>> => ({
  'pages/webView/index': { name: 'user' },
  'pages/webView/webView': { url: `${server}/documents/html/jlr.html` },
})

test('a phone draws every page without a fault', { timeout: 300_000 }, async () => {
  const routes = pages.map(({ path }) => path)
  const faults: Record<string, string[]> = {}

  async function openPages() {
    const phone = await newPhone()
    const { device } = phone
    await phone.login('13800000002')
    for (let route = routes.pop(); route; route = routes.pop()) {
      await phone.open(route, queries(device.server)[route]).catch(device.faults.add)
      await device.network.settle()
      const found = device.faults.found.splice(0)
      if (found.length) faults[route] = found
    }
  }

  await Promise.all(Array.from({ length: phonesAtOnce }, openPages))
  expect(faults).toEqual({})
})
