import { cpSync, existsSync, readFileSync } from 'node:fs'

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
