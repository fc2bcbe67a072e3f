import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

/** Android's first prompt links to the agreements before any code of the app runs. */
export function privacyLinks(): Plugin {
  let documents = ''
  return {
    name: 'privacy-links',
    apply: 'build',
    configResolved({ env }) {
      documents = env.VITE_DOCUMENT_URL
    },
    closeBundle() {
      const prompt = join(process.env.UNI_OUTPUT_DIR!, 'androidPrivacy.json')
      if (!existsSync(prompt)) return
      writeFileSync(prompt, readFileSync(prompt, 'utf8').split('$DOCUMENT_URL$').join(documents))
    },
  }
}
