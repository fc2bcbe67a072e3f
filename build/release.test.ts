import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { expect, onTestFinished, test } from 'vitest'
import { addMakers } from './phonePlugins'
import { writeProject } from './project'
import { checkReleaseSettings } from './releaseSettings'

function newFolder() {
  const folder = mkdtempSync(join(tmpdir(), 'release-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  return folder
}

function check(own: string) {
  const folder = newFolder()
  writeFileSync(join(folder, '.env'), 'NEWS_KEY=local-key\nNEWS_SERVER=\nNEWS_URL=$NEWS_SERVER/news\nNEWS_WIDGET=')
  writeFileSync(join(folder, '.env.release.local'), own)
  checkReleaseSettings(folder)
}

const settings = (server: string, url: string, key = 'own') => `NEWS_SERVER=${server}\nNEWS_URL=${url}\nNEWS_KEY=${key}\nNEWS_WIDGET=`

test.each([
  ['no settings', '', /values of NEWS_KEY, NEWS_SERVER, NEWS_URL, NEWS_WIDGET$/],
  ["the stand-in's", settings('', '$NEWS_SERVER/news', 'local-key'), /values of NEWS_KEY, NEWS_URL$/],
  ["the stand-in's paths on another host", settings('https://live.example', '$NEWS_SERVER/news'), /values of NEWS_URL$/],
  ['a path alone', settings('', '/news'), /wss:\/\/: NEWS_URL$/],
  ['an address without a protocol', settings('', '//live.example/news'), /wss:\/\/: NEWS_URL$/],
  ['an address without encryption', settings('http://live.example', '${NEWS_SERVER}/all'), /wss:\/\/: NEWS_SERVER, NEWS_URL$/],
])('a release is refused that has %s', (_, own, reason) => {
  expect(() => check(own)).toThrow(reason)
})

test('a release with values of its own is made, also without what the deployment lacks', () => {
  check(settings('', 'wss://live.example/all'))
})

test('a release is a whole project for HBuilderX, with the settings in its manifest', () => {
  const folder = newFolder()
  const path = (name: string) => join(folder, 'src', name)
  const read = (name: string) => readFileSync(path(name), 'utf8')
  mkdirSync(path('unpackage'), { recursive: true })
  writeFileSync(path('unpackage/app.apk'), '')
  writeFileSync(path('old.vue'), '')

  const names = Object.keys(parseEnv(readFileSync('.env', 'utf8')))
  writeProject(folder, names.map((name) => `${name}="own ${name}"`).join('\n'))

  const { appid, 'app-plus': app } = JSON.parse(read('manifest.json'))
  expect(appid).toBe('own DCLOUD_APP_ID')
  expect(app.distribute.sdkConfigs.geolocation.amap.appkey_android).toBe('own AMAP_ANDROID_KEY')
  expect(read('manifest.json')).not.toMatch(/\$\w*\$/)
  expect(read('androidPrivacy.json')).toContain('href=\\"own VITE_DOCUMENT_URLhome/Document')
  const icons = JSON.stringify(app.distribute.icons).match(/\w+\/\w+\.png/g)!
  const sources = [
    'pages.json',
    '.env',
    ...['TencentCloud-Push', 'private-screen'].map((name) => `uni_modules/${name}/utssdk/app-ios/index.uts`),
  ]
  expect([...icons, ...sources, '../node_modules/cssfilter'].filter((name) => !existsSync(path(name)))).toEqual([])
  expect([existsSync(path('unpackage/app.apk')), existsSync(path('old.vue'))]).toEqual([true, false])

  writeProject(folder, '')
  expect(JSON.parse(read('manifest.json'))['app-plus'].distribute.sdkConfigs.geolocation).not.toHaveProperty('amap')
})

test('the push service gets its part for the makers whose numbers are known', () => {
  const folder = newFolder()
  const numbers = join(folder, 'nativeResources/android')
  const plugin = join(folder, 'uni_modules/TencentCloud-Push/utssdk/app-android')
  for (const each of [numbers, plugin]) mkdirSync(each, { recursive: true })
  writeFileSync(join(numbers, 'manifestPlaceholders.json'), '{ "HONOR_APPID": "104", "VIVO_APPID": "" }')
  writeFileSync(join(plugin, 'config.json'), '{ "dependencies": ["com.tencent.timpush:timpush:8.3"] }')
  addMakers(folder)
  expect(JSON.parse(readFileSync(join(plugin, 'config.json'), 'utf8')).dependencies).toEqual([
    'com.tencent.timpush:timpush:8.3',
    'com.tencent.timpush:honor:8.3',
  ])
})
