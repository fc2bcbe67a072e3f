import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join, resolve } from 'node:path'
import { dependencies } from '../../package.json'
import { plainEnv } from '../../scripts/build'

const installed = (name: string) => resolve('node_modules', name)

/** HBuilderX compiles with packages of its own, which lie among its plug-ins; a project sees no others beside its own. */
const plugins = {
  'uniapp-cli-vite/node_modules/@dcloudio': '@dcloudio',
  'uniapp-cli-vite/node_modules/vite': 'vite',
  'uniapp-cli-vite/node_modules/vue': 'vue',
  'uniapp-cli-vite/node_modules/pinia': 'pinia',
  'uniapp-uts-v1': '@dcloudio/uni-uts-v1',
  'compile-typescript/node_modules/typescript': 'typescript',
  'compile-dart-sass/node_modules/sass': 'sass',
}

/** Compiles a project's sources for phones as HBuilderX does before it packs them. */
export function compile(sources: string, output: string) {
  const folder = mkdtempSync(join(tmpdir(), 'hbuilderx-'))
  const compiler = join(folder, 'uniapp-cli-vite')
  for (const [plugin, name] of Object.entries(plugins)) {
    mkdirSync(dirname(join(folder, plugin)), { recursive: true })
    symlinkSync(installed(name), join(folder, plugin), 'junction')
  }
  mkdirSync(join(folder, 'about'))
  writeFileSync(join(folder, 'about/package.json'), '{ "name": "about" }')
  writeFileSync(join(compiler, 'package.json'), JSON.stringify({ dependencies }))
  try {
    execFileSync(process.execPath, ['node_modules/@dcloudio/vite-plugin-uni/bin/uni.js', 'build', '-p', 'app'], {
      cwd: compiler,
      env: { ...plainEnv(), UNI_INPUT_DIR: sources, UNI_OUTPUT_DIR: output },
      stdio: 'inherit',
    })
  } finally {
    rmSync(folder, { recursive: true })
  }
}
