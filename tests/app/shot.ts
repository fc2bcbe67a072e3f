import { parseArgs } from 'node:util'
import { serveApp } from '../../server/serve'
import { launchBrowser } from '../phone'
import type { Model } from './device/device'
import { installApp, installed } from './install'
import { openAppPhone } from './phone'

const {
  positionals: [address = ''],
  values,
} = parseArgs({
  allowPositionals: true,
  options: {
    phone: { type: 'string' },
    os: { type: 'string' },
    /** What the user refuses; may be given several times, as `tap` may. */
    refuse: { type: 'string', multiple: true },
    turnBack: { type: 'string', multiple: true },
    /** A text on the page to tap first. */
    tap: { type: 'string', multiple: true, default: [] },
    out: { type: 'string', default: 'shot.png' },
    /** Milliseconds to wait for the page's contents. */
    wait: { type: 'string', default: '1500' },
  },
})

await installApp()
const server = await serveApp({ root: installed })
const browser = await launchBrowser('--allow-file-access-from-files')
const phone = await openAppPhone(browser, server.address, values as Partial<Model>)

const [route, search] = address.replace(/^\//, '').split('?')
if (values.phone) await phone.login(values.phone, true)
await phone.open(route, Object.fromEntries(new URLSearchParams(search)))
for (const words of values.tap) await phone.tap(words)
await phone.device.screen.page.waitForTimeout(Number(values.wait))
await phone.shot(values.out)
phone.device.faults.found.forEach((fault) => console.error(fault))
await phone.device.switchOff()
await browser.close()
server.close()
