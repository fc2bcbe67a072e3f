import { cpSync, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { loadEnv, type Plugin } from 'vite'

/** What the packages are made with, beside the script: `$NAME$` stands for a setting there. */
const files = ['manifest.json', 'androidPrivacy.json']

/** Android's first prompt links to the agreements before any code of the app runs, and some settings are for no code at all. */
export function packageSettings(): Plugin {
  let settings: Record<string, string> = {}
  /** Inside a JSON text. */
  const read = (_: string, name: string) => JSON.stringify(settings[name] ?? '').slice(1, -1)
  return {
    name: 'package-settings',
    apply: 'build',
    config(_, { mode }) {
      settings = loadEnv(mode, process.cwd(), '')
      return { define: { 'import.meta.env.WECHAT_LOGIN': Boolean(settings.WECHAT_SECRET) } }
    },
    closeBundle() {
      const { UNI_INPUT_DIR: sources = '', UNI_OUTPUT_DIR: output = '' } = process.env
      for (const file of files.map((name) => join(output, name)).filter(existsSync)) {
        writeFileSync(file, readFileSync(file, 'utf8').replace(/\$(\w+)\$/g, read))
      }
      const resources = join(sources, 'nativeResources')
      if (existsSync(resources)) cpSync(resources, join(output, 'nativeResources'), { recursive: true })
    },
  }
}
