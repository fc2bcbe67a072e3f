import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import type { Plugin } from 'vite'

export const ownFile = '.env.release.local'
const read = (folder: string, file: string) => (existsSync(join(folder, file)) ? readFileSync(join(folder, file), 'utf8') : '')

const isAddress = /(SERVER|URL|SITE|PICTURE|LINKS?)$/
const isEncrypted = /^(https|wss):\/\/[^/]/i
const isOpen = /\b(http|ws):\/\//i

/** What a file of settings says, whatever the shell has: a name after `$` stands for its value. */
export function readSettings(text: string) {
  const written = parseEnv(text)
  const valueOf = (name: string): string =>
    (written[name] ?? '').replace(/(?<!\\)\$\{?(\w+)\}?/g, (_, other) => valueOf(other)).replace(/\\\$/g, '$')
  return Object.fromEntries(Object.keys(written).map((name) => [name, valueOf(name)]))
}

/**
 * A release names every setting in a file of its own, and takes none as the stand-in has it written, whatever that leads
 * to; a value may be empty. Its addresses are encrypted: they carry logins and papers.
 */
export function checkReleaseSettings(folder: string) {
  const own = parseEnv(read(folder, ownFile))
  const standin = parseEnv(read(folder, '.env'))
  const missing = Object.keys(standin).filter((name) => !(name in own) || (own[name] && own[name] === standin[name]))
  if (missing.length) throw new Error(`${ownFile} lacks the deployment's values of ${missing.join(', ')}`)

  const open = Object.entries(readSettings(read(folder, ownFile))).flatMap(([name, value]) =>
    value && (isOpen.test(value) || (isAddress.test(name) && !isEncrypted.test(value))) ? name : [],
  )
  if (open.length) throw new Error(`${ownFile} has addresses that begin with neither https:// nor wss://: ${open.join(', ')}`)
}

export const releaseSettings = (): Plugin => ({
  name: 'release-settings',
  apply: (_, { mode }) => mode === 'release',
  configResolved: ({ envDir }) => checkReleaseSettings(envDir),
})
