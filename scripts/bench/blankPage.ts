import { execFileSync } from 'node:child_process'
import { cpSync, mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'

const folder = 'dist/blank'

/** The least that the framework builds a page from. */
const sources = {
  'src/main.ts': `import { createSSRApp } from 'vue'
import App from './App.vue'
export const createApp = () => ({ app: createSSRApp(App) })`,
  'src/App.vue': '<script>export default {}</script>',
  'src/index.vue': '<template><view class="blank">Velmora</view></template>',
  'src/pages.json': JSON.stringify({ pages: [{ path: 'index', style: { navigationStyle: 'custom' } }] }),
  'vite.config.js': `import uni from '@dcloudio/vite-plugin-uni'
export default { plugins: [(uni.default ?? uni)()] }`,
  'src/manifest.json': JSON.stringify({ vueVersion: '3', uniStatistics: { enable: false } }),
}

/** Builds a page with one word on it, and nothing else, for browsers or phones; answers the folder of the result. */
export function buildBlankPage(platform: 'h5' | 'app' = 'h5') {
  for (const [name, text] of Object.entries(sources)) {
    const file = join(folder, name)
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, text)
  }
  for (const file of ['index.html', 'package.json']) cpSync(file, join(folder, file))
  execFileSync('npx', ['uni', 'build', '-p', platform], { cwd: folder, stdio: 'pipe', shell: process.platform === 'win32' })
  return resolve(folder, 'dist/build', platform)
}
