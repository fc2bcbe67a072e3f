import { existsSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** In browser builds `name.h5.ts` takes the place of its twin `name.ts`. */
export function platformFiles(): Plugin {
  return {
    name: 'platform-files',
    enforce: 'pre',
    load(id) {
      const twin = id.replace(/\.ts$/, '.h5.ts')
      if (process.env.UNI_PLATFORM === 'h5' && id.includes('/src/') && twin !== id && existsSync(twin)) {
        this.addWatchFile(twin)
        return readFileSync(twin, 'utf8')
      }
    },
  }
}
