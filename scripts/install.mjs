import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

const packagesOf = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

function isInstalled() {
  const installed = packagesOf('node_modules/.package-lock.json')
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}

const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 22 && !(major === 20 && minor >= 12)) {
  console.error(`The app needs Node 20.12, or 22 and newer; this is ${process.versions.node}.`)
  process.exit(1)
}

// Runs before the other commands, on a clone that may have no packages yet.
if (!isInstalled()) {
  console.info('Installing packages...')
  execFileSync('npm', ['ci'], { stdio: 'inherit', shell: process.platform === 'win32' })
}
