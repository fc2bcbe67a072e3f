import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { builtApp } from '../server/serve'

const sources = ['src', 'build', 'index.html', 'vite.config.ts', 'package-lock.json', '.env', '.env.local']

function newest(path: string): number {
  if (!existsSync(path)) return 0
  const { mtimeMs } = statSync(path)
  return statSync(path).isDirectory()
    ? Math.max(mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))))
    : mtimeMs
}

/** In a test run the framework would build something else. */
const { VITEST: _, ...env } = process.env

/** Builds the browser app unless the last build is newer than all it was made from. */
export function buildWhenStale() {
  if (newest(join(builtApp, 'index.html')) > Math.max(...sources.map(newest))) return
  execFileSync('npx', ['uni', 'build'], { env, stdio: 'inherit', shell: process.platform === 'win32' })
}
