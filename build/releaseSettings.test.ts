import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { resolveConfig } from 'vite'
import { expect, test } from 'vitest'
import { releaseSettings } from './releaseSettings'

const settings = (host: string, secret: string) => `VITE_HOST=${host}\nVITE_NEWS_URL=$VITE_HOST/news\nVITE_SECRET=${secret}\nVITE_WIDGET=`

function resolve(own: string, mode = 'release') {
  const envDir = mkdtempSync(join(tmpdir(), 'settings-'))
  writeFileSync(join(envDir, '.env'), settings('', 'local'))
  writeFileSync(join(envDir, '.env.release.local'), own)
  return resolveConfig({ envDir, configFile: false, plugins: [releaseSettings()] }, 'build', mode)
}

test.each([
  ['nothing', '', 'VITE_HOST, VITE_NEWS_URL, VITE_SECRET, VITE_WIDGET'],
  ['a copy', settings('', 'local'), 'VITE_NEWS_URL, VITE_SECRET'],
  ['half a copy', settings('https://live.example', 'local'), 'VITE_SECRET'],
])('a release with %s for its settings is refused, and says what is missing', async (_, own, missing) => {
  await expect(resolve(own)).rejects.toThrow(new RegExp(`of ${missing}$`))
})

test.each(['http://live.example', 'ws://live.example'])('a release does not talk to %s', async (host) => {
  await expect(resolve(settings(host, 'own'))).rejects.toThrow(/nor wss: VITE_HOST, VITE_NEWS_URL$/)
})

test('a release with settings of its own is built, and any other build without them', async () => {
  const { env } = await resolve(settings('https://live.example', 'own'))
  expect(env).toMatchObject({ VITE_NEWS_URL: 'https://live.example/news', VITE_SECRET: 'own' })
  await resolve('', 'production')
})
