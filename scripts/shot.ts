import { parseArgs } from 'node:util'
import { serveApp } from '../server/serve'
import { launchBrowser, openPhone } from '../tests/phone'
import { buildWhenStale } from './build'

const help = `npm run shot -- recruit/myResume/index --phone 13800000002

  --phone  whose login the page finds; a guest's without it
  --port   of a running "npm start" or "npm run serve"; without it the app is built and served
  --tap    what to tap first, by its words; several in their order
  --width  of the screen in pixels: 390
  --text   how large the phone's user wants texts: 100%
  --wait   for the page's contents, in milliseconds: 1500
  --out    the picture: shot.png`

const {
  positionals: [address = ''],
  values,
} = parseArgs({
  allowPositionals: true,
  options: {
    help: { type: 'boolean' },
    phone: { type: 'string' },
    port: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
    width: { type: 'string', default: '390' },
    text: { type: 'string', default: '100%' },
    wait: { type: 'string', default: '1500' },
    out: { type: 'string', default: 'shot.png' },
  },
})
if (values.help) {
  console.info(help)
  process.exit()
}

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
