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
  },
})

async function serveBuilt() {
  buildWhenStale()
  return serveApp()
}

const server = values.port ? { address: `http://localhost:${values.port}`, close() {} } : await serveBuilt()
const browser = await launchBrowser()
const phone = await openPhone(browser, server.address)
phone.page.on('console', (message) => message.type() === 'error' && console.error(message.text()))
phone.page.on('pageerror', (error) => console.error(error))

const [route, search] = address.replace(/^\//, '').split('?')
if (values.phone) await phone.login(values.phone, true)
await phone.open(route, Object.fromEntries(new URLSearchParams(search)))
await phone.page.waitForTimeout(Number(values.wait))
await phone.shot(values.out)
await browser.close()
server.close()
