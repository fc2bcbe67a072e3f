import { existsSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

function twinOf(file: string) {
  const twin = file.replace(/\.ts$/, '.h5.ts')
  return process.env.UNI_PLATFORM === 'h5' && twin !== file && existsSync(twin) ? twin : undefined
}

/** Looks for packages ahead of the pages that need them. */
const scanner = {
  name: 'platform-files',
  setup(build: { onLoad(files: { filter: RegExp }, load: (file: { path: string }) => object | undefined): void }) {
    build.onLoad({ filter: /\.ts$/ }, ({ path }) => {
      const twin = twinOf(path)
      return twin ? { contents: readFileSync(twin, 'utf8'), loader: 'ts' } : undefined
    })
  },
}

/** In browser builds `name.h5.ts` takes the place of its twin `name.ts`. */
export const platformFiles = (): Plugin => ({
  name: 'platform-files',
  enforce: 'pre',
  config: () => ({ optimizeDeps: { esbuildOptions: { plugins: [scanner] } } }),
  load(id) {
    const twin = twinOf(id)
    if (!twin) return
    this.addWatchFile(twin)
    return readFileSync(twin, 'utf8')
  },
})
