import { parseArgs } from 'node:util'
import { serveApp } from '../server/serve'
import { launchBrowser, openPhone } from '../tests/phone'
import { buildWhenStale } from './build'

const {
  positionals: [address = ''],
  values,
} = parseArgs({
  allowPositionals: true,
  options: {
    /** Of a running `npm start` or `npm run serve`; without it the app is built and served. */
    port: { type: 'string' },
    phone: { type: 'string' },
    out: { type: 'string', default: 'shot.png' },
    /** Milliseconds to wait for the page's contents. */
    wait: { type: 'string', default: '1500' },
    /** Of the screen, in pixels, and how large the phone's user wants texts: "130%". */
    width: { type: 'string', default: '390' },
    text: { type: 'string', default: '100%' },
    /** What to tap first, by its words; several in their order. */
    tap: { type: 'string', multiple: true, default: [] },
  },
})

async function serveBuilt() {
  buildWhenStale()
  return serveApp()
}

const server = values.port ? { address: `http://localhost:${values.port}`, close() {} } : await serveBuilt()
const browser = await launchBrowser()
const phone = await openPhone(browser, server.address)
await phone.page.setViewportSize({ width: Number(values.width), height: 812 })
phone.page.on('console', (message) => message.type() === 'error' && console.error(message.text()))
phone.page.on('pageerror', (error) => console.error(error))

const [route = '', search] = address.replace(/^\//, '').split('?')
if (values.phone) await phone.login(values.phone, true)
await phone.open(route, Object.fromEntries(new URLSearchParams(search)))
await phone.page.addStyleTag({ content: `* { text-size-adjust: ${values.text} !important }` })
await phone.page.waitForTimeout(Number(values.wait))
for (const words of values.tap) {
  await phone.tap(words)
  await phone.answered()
  await phone.page.waitForTimeout(400)
}
await phone.shot(values.out)
await browser.close()
server.close()
