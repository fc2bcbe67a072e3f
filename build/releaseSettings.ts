import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import { loadEnv, type Plugin } from 'vite'

const ownFile = '.env.release.local'
const read = (file: string) => (existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {})

const isOpenAddress = (value = '') => /\b(http|ws):\/\//i.test(value)

/**
 * A release names every setting in a file of its own, and takes no value from development; a value may be empty.
 * Its addresses are encrypted: they carry logins and papers.
 */
export const releaseSettings = (): Plugin => ({
  name: 'release-settings',
  apply: (_, { mode }) => mode === 'release',
  configResolved({ env, envDir }) {
    const own = read(join(envDir, ownFile))
    const development = loadEnv('development', envDir)
    const missing = Object.keys(read(join(envDir, '.env'))).filter(
      (name) => !(name in own) || (env[name] && env[name] === development[name]),
    )
    if (missing.length) throw new Error(`${ownFile} lacks the deployment's values of ${missing.join(', ')}`)
    const open = Object.keys(own).filter((name) => isOpenAddress(env[name]))
    if (open.length) throw new Error(`${ownFile} has addresses that are neither https nor wss: ${open.join(', ')}`)
  },
})
