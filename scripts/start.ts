import { spawn } from 'node:child_process'

const hasDisplay = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY
const options = [...(hasDisplay ? ['--open'] : []), ...process.argv.slice(2)]
spawn('npx', ['uni', ...options], { stdio: 'inherit', shell: process.platform === 'win32' })
  .on('exit', (code) => process.exit(code ?? 1))
