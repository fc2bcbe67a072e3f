import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { dependencies } from '../package.json'
import { writePages } from './pages'
import { addMakers, copyPlugins } from './phonePlugins'
import { readSettings } from './releaseSettings'

const home = fileURLToPath(new URL('..', import.meta.url))

/** HBuilderX has these itself, in its own version. */
const isOfHBuilderX = (name: string) => /^(@dcloudio\/|vue$|pinia$)/.test(name)

/** With all packages that these need. */
function listPackages(names: string[], found = new Set<string>()) {
  for (const name of names.filter((each) => !found.has(each) && !isOfHBuilderX(each))) {
    found.add(name)
    const { dependencies = {} } = JSON.parse(readFileSync(join(home, 'node_modules', name, 'package.json'), 'utf8'))
    listPackages(Object.keys(dependencies), found)
  }
  return found
}

/** What HBuilderX keeps of a project, finished packages for instance, stays. */
const KEPT = 'unpackage'

function empty(folder: string) {
  if (!existsSync(folder)) return
  for (const name of readdirSync(folder)) if (name !== KEPT) rmSync(join(folder, name), { recursive: true })
}

/** `$NAME$` stands for a setting in what the packages are made with. */
function fillIn(file: string, settings: Record<string, string>) {
  const text = readFileSync(file, 'utf8')
  // Inside a JSON text.
  const valueOf = (_: string, name: string) => JSON.stringify(settings[name] ?? '').slice(1, -1)
  writeFileSync(file, text.replace(/\$(\w+)\$/g, valueOf))
}

/** A deployment without a key for the map's own positioning has that of the phones. */
function completeManifest(file: string, { DCLOUD_APP_ID = '', AMAP_ANDROID_KEY }: Record<string, string>) {
  const manifest = { ...JSON.parse(readFileSync(file, 'utf8')), appid: DCLOUD_APP_ID }
  if (!AMAP_ANDROID_KEY) delete manifest['app-plus'].distribute.sdkConfigs.geolocation.amap
  writeFileSync(file, JSON.stringify(manifest, null, 2))
}

/** Writes the app as a project that HBuilderX packs, with settings as in `.env`. What it opens is the folder `src`. */
export function writeProject(folder: string, settingsFile: string) {
  writePages()
  copyPlugins()

  const sources = join(folder, 'src')
  empty(sources)
  for (const part of ['src', 'build', 'tsconfig.json', 'vite.config.ts']) cpSync(join(home, part), join(folder, part), { recursive: true })
  for (const name of listPackages(Object.keys(dependencies))) {
    cpSync(join(home, 'node_modules', name), join(folder, 'node_modules', name), { recursive: true })
  }
  // HBuilderX finds its own packages for CommonJS alone, which the configuration is where no `type` says otherwise.
  writeFileSync(join(folder, 'package.json'), '{ "private": true }\n')
  writeFileSync(join(sources, 'vite.config.ts'), "export { default } from '../vite.config'\n")
  writeFileSync(join(sources, '.env'), settingsFile)

  const settings = readSettings(settingsFile)
  for (const name of ['manifest.json', 'androidPrivacy.json']) fillIn(join(sources, name), settings)
  completeManifest(join(sources, 'manifest.json'), settings)
  addMakers(sources)
}
