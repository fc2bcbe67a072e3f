import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import '../src/features'
import { listPages } from '../src/navigation/routes'
import window from '../src/window.json'

const file = new URL('../src/pages.json', import.meta.url)

/** The framework reads the app's pages from a file; it is written from what the features declare. */
export function writePages() {
  const text = `${JSON.stringify({ pages: listPages(), ...window }, null, 2)}\n`
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text)
}
