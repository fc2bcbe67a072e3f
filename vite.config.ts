import { createRequire } from 'node:module'
import { join } from 'node:path'
import { defineConfig } from 'vite'
import { answerTypes } from './build/answerTypes'
import { chunkOf } from './build/chunks'
import { compileAhead } from './build/compileAhead'
import { flexGap } from './build/flexGap'
import { writePages } from './build/pages'
import { followTokens, mendFramework, namePackages, polyfillsFirst } from './build/framework'
import { lineBreaks } from './build/lineBreaks'
import { later } from './build/later'
import { plainElements } from './build/plainElements'
import { copyPlugins } from './build/phonePlugins'
import { packageSettings } from './build/packageSettings'
import { platformFiles } from './build/platformFiles'
import { releaseSettings } from './build/releaseSettings'
import { smallText } from './build/smallText'
import { standin } from './build/standin'

writePages()
copyPlugins()

const isBrowser = process.env.UNI_PLATFORM === 'h5'
const nodeTransforms = isBrowser ? [lineBreaks, plainElements] : [lineBreaks]
/** Of the compiler that runs this: HBuilderX brings its own. */
const { default: uni }: typeof import('@dcloudio/vite-plugin-uni') = createRequire(join(process.env.UNI_CLI_CONTEXT!, 'package.json'))(
  '@dcloudio/vite-plugin-uni',
)

export default defineConfig({
  plugins: [
    releaseSettings(),
    platformFiles(),
    answerTypes(),
    later(),
    mendFramework(),
    followTokens(),
    standin(),
    uni({ vueOptions: { template: { compilerOptions: { nodeTransforms } } } }),
    polyfillsFirst(),
    namePackages(),
    packageSettings(),
    compileAhead(),
  ],
  // The oldest phones that the app runs on; `polyfills.ts` and the types in `tsconfig.json` go with it.
  build: { target: ['chrome70', 'ios13'], rollupOptions: { output: isBrowser ? { manualChunks: chunkOf } : {} } },
  css: { preprocessorOptions: { scss: { logger: { warn() {}, debug() {} } } }, postcss: { plugins: [flexGap, smallText] } },
  // A package that the server first meets when a page opens reloads the app, and the stand-in forgets what was done.
  optimizeDeps: { entries: ['src/**/*.vue'] },
  // The framework would hand out every file of the machine, with `--host` to the whole network.
  server: { port: Number(process.env.PORT) || 5173, fs: { strict: true, allow: ['index.html', 'src', 'node_modules'] } },
})
