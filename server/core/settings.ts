import { existsSync, readFileSync } from 'node:fs'
import { parseEnv } from 'node:util'

const root = new URL('../../', import.meta.url)
const files = ['.env', '.env.local'].map((name) => new URL(name, root)).filter((file) => existsSync(file))
const texts = files.map((file) => readFileSync(file, 'utf8'))

/** The app's own settings, so both sides sign alike. */
export const settings = parseEnv(texts.join('\n')) as { VITE_SIGN_SUFFIX: string }
