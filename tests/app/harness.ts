import { setTimeout as pause } from 'node:timers/promises'
import type { Browser } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
import { serveApp } from '../../server/serve'
import { patience } from '../harness'
import { launchBrowser } from '../phone'
import { connectStandin } from '../standin'
import type { Model } from './device/device'
import { installed } from './install'
import { openAppPhone, type AppPhone } from './phone'

/**
 * Gives the tests of one file phones with the app's own build.
 * A test fails on errors in the app's script and on its pages, as the walks in the browser do.
 */
export function usePhones() {
  let server: Awaited<ReturnType<typeof serveApp>>
  let browser: Browser
  const phones: AppPhone[] = []

  beforeAll(async () => {
    server = await serveApp({ root: installed })
    browser = await launchBrowser('--allow-file-access-from-files')
  })

  beforeEach(() => connectStandin(server.address).reset())

  afterEach(async () => {
    const faults = phones.flatMap(({ device }) => device.faults.found)
    await Promise.all(phones.splice(0).map(({ device }) => device.switchOff()))
    expect([...faults, ...(await connectStandin(server.address).inVain())]).toEqual([])
  })

  afterAll(async () => {
    await browser?.close()
    server?.close()
  })

  return async (model?: Partial<Model>) => {
    const phone = await openAppPhone(browser, server.address, model)
    phone.device.context.setDefaultTimeout(patience)
    phones.push(phone)
    return phone
  }
}

/** The posts of the board. */
export const cards = (phone: AppPhone) => phone.page.locator('.job-card')

/** What other apps get from this one. */
export const expectHandedOver = (phone: AppPhone, expected: object[]) => expect.poll(() => phone.device.handedOver).toMatchObject(expected)

/** The user reads no notice. */
export async function expectNoWord(phone: AppPhone) {
  await pause(500)
  expect(await phone.page.getByRole('status').allInnerTexts()).toEqual([])
}
