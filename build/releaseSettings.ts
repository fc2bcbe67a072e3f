import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { loadEnv, type Plugin } from 'vite'

export const ownFile = '.env.release.local'
const read = (file: string) => (existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {})

const isAddress = /(SERVER|URL|SITE|PICTURE|LINKS?)$/
const isEncrypted = /^(https|wss):\/\/[^/]/i
const isOpen = /\b(http|ws):\/\//i

/**
 * A release names every setting in a file of its own, and takes none as the stand-in has it written, whatever that leads
 * to; a value may be empty. Its addresses are encrypted: they carry logins and papers.
 */
export function checkReleaseSettings(folder: string) {
  const own = read(join(folder, ownFile))
  const standin = read(join(folder, '.env'))
  const names = Object.keys(standin)
  const missing = names.filter((name) => !(name in own) || (own[name] && own[name] === standin[name]))
  if (missing.length) throw new Error(`${ownFile} lacks the deployment's values of ${missing.join(', ')}`)

  const settings = loadEnv('release', folder, names)
  const open = names.filter((name) => {
    const value = settings[name]
    return value && (isOpen.test(value) || (isAddress.test(name) && !isEncrypted.test(value)))
  })
  if (open.length) throw new Error(`${ownFile} has addresses that begin with neither https:// nor wss://: ${open.join(', ')}`)
}

export const releaseSettings = (): Plugin => ({
  name: 'release-settings',
  apply: (_, { mode }) => mode === 'release',
  configResolved: ({ envDir }) => checkReleaseSettings(envDir),
})
