import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { builtApp } from '../server/serve'

const sources = ['src', 'build', 'index.html', 'vite.config.ts', 'package-lock.json', '.env', '.env.local']

function newest(path: string): number {
  if (!existsSync(path)) return 0
  const { mtimeMs } = statSync(path)
  return statSync(path).isDirectory() ? Math.max(mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name)))) : mtimeMs
}

/** Without the marks that a test run leaves, by which the framework would build something else. */
export const plainEnv = () => Object.fromEntries(Object.entries(process.env).filter(([name]) => !name.startsWith('VITE')))

/** Is there anything newer than this result of a build, among what it was made from? */
export const isStale = (result: string, ...others: string[]) => newest(result) <= Math.max(...[...sources, ...others].map(newest))

export function buildWhenStale() {
  if (!isStale(join(builtApp, 'index.html'))) return
  execFileSync('npx', ['uni', 'build'], { env: plainEnv(), stdio: 'inherit', shell: process.platform === 'win32' })
}
