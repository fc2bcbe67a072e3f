import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { writeProject } from '../../build/project'
import { isStale } from '../../scripts/build'
import { compile } from './hbuilderx'

/** Where the app lies as a phone would get it, and beside it the framework's own part. */
export const installed = resolve('dist/phone')

/** The address of all servers in this build. */
export const serverOfBuild = 'http://server.test'

const framework = 'tests/app/framework.js'
const ownSources = [framework, 'tests/app/install.ts', 'tests/app/hbuilderx.ts']

const settings = `
VITE_SERVER=${serverOfBuild}
VITE_CARRIER_NUMBER_URL=${serverOfBuild}/carrier
VITE_ATTRIBUTION_PLUGIN=attribution
APP_SCHEME=velmora
AMAP_ANDROID_KEY=map
WECHAT_SECRET=wechat
`

export async function installApp() {
  if (!isStale(join(installed, 'framework.js'), ...ownSources)) return
  const project = mkdtempSync(join(tmpdir(), 'project-'))
  writeProject(project, readFileSync('.env', 'utf8') + settings)
  compile(join(project, 'src'), installed)
  rmSync(project, { recursive: true })
  const { build } = await import('vite')
  await build({
    configFile: false,
    envFile: false,
    logLevel: 'warn',
    resolve: { alias: { vue: resolve('node_modules/@dcloudio/uni-app-vue/dist/vue.runtime.esm.prod.js') } },
    plugins: [
      {
        name: 'native-elements',
        transform: (code, id) => (id.includes('/nvue.runtime') ? code.replace(/\bdocument\.create/g, 'weex.$&') : null),
      },
    ],
    define: { 'process.env.NODE_ENV': '"production"', global: 'globalThis' },
    build: {
      outDir: installed,
      emptyOutDir: false,
      minify: false,
      lib: { entry: resolve(framework), formats: ['iife'], name: 'framework', fileName: () => 'framework.js' },
    },
  })
}
