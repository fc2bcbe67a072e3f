import { type ChildProcess, spawn } from 'node:child_process'
import { networkInterfaces } from 'node:os'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'

const root = process.cwd()
/** As phones on the desk find this machine. */
const host =
  Object.values(networkInterfaces())
    .flat()
    .find((each) => each?.family === 'IPv4' && !each.internal)?.address ?? '127.0.0.1'

let app: ChildProcess
let address = ''

beforeAll(async () => {
  app = spawn('npm', ['start', '--', '--host'], { env: { ...process.env, BROWSER: 'none', NO_COLOR: '1' } })
  address = await new Promise((resolve) => {
    let output = ''
    app.stdout!.on('data', (text) => {
      output += text
      const port = /localhost:(\d+)/.exec(output)?.[1]
      if (port) resolve(`http://${host}:${port}`)
    })
  })
})

afterAll(() => {
  app.kill()
})

test.each([
  ['/', 200],
  ['/src/main.ts', 200],
  ['/static/logo.png', 200],
  ['/.env', 403],
  ['/.env?import&raw', 403],
  ['/.git', 403],
  ['/package.json', 403],
  ['/server/app.ts', 403],
  [`/@fs/${root}/.env?raw`, 403],
  [`/@fs/${process.execPath}`, 403],
])('the network gets what the app needs, and no file more: %s', async (path, status) => {
  expect((await fetch(address + path)).status).toBe(status)
})

test('a signal ends the server', async () => {
  app.kill()
  await vi.waitUntil(
    () =>
      fetch(address).then(
        () => false,
        () => true,
      ),
    10_000,
  )
})
