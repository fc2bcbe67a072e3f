import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import framework from '@dcloudio/vite-plugin-uni/package.json'
import { writeProject } from '../build/project'
import { checkReleaseSettings, ownFile } from '../build/releaseSettings'

const folder = join('dist', 'release')

try {
  checkReleaseSettings('.')
  writeProject(folder, readFileSync(ownFile, 'utf8'))
  console.info(`${join(folder, 'src')} is a project for HBuilderX ${framework['uni-app'].compilerVersion}`)
} catch (error) {
  console.error((error as Error).message)
  process.exit(1)
}
