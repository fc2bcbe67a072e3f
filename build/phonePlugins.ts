import { cpSync, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Plug-ins in the phones' own languages, by the names that the framework knows them by. */
const plugins = { 'TencentCloud-Push': '@tencentcloud/uni-app-push' }

const read = (file: URL) => (existsSync(file) ? readFileSync(file, 'utf8') : '')

/** The framework compiles them into the app, but only from a folder of the sources. */
export function copyPlugins() {
  for (const [name, source] of Object.entries(plugins)) {
    const installed = new URL(`../node_modules/${source}/`, import.meta.url)
    const copy = new URL(`../src/uni_modules/${name}/`, import.meta.url)
    const [theirs, ours] = [installed, copy].map((folder) => read(new URL('package.json', folder)))
    if (theirs !== ours) cpSync(installed, copy, { recursive: true })
  }
}

/** Phones of these makers get notices by a part of the push service that the app has once its number there is known. */
const makers = { HONOR_APPID: 'honor', VIVO_APPID: 'vivo' }

export function addMakers(sources: string) {
  const numbers = join(sources, 'nativeResources/android/manifestPlaceholders.json')
  if (!existsSync(numbers)) return
  const known = JSON.parse(readFileSync(numbers, 'utf8'))
  const file = join(sources, 'uni_modules/TencentCloud-Push/utssdk/app-android/config.json')
  const config = JSON.parse(readFileSync(file, 'utf8')) as { dependencies: string[] }
  const service = config.dependencies.find((name) => name.startsWith('com.tencent.timpush:timpush:'))!
  for (const [number, maker] of Object.entries(makers)) {
    if (known[number]) config.dependencies.push(service.replace(':timpush:', `:${maker}:`))
  }
  writeFileSync(file, JSON.stringify(config, null, 2))
}
