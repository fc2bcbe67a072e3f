import './install.mjs'

const hasDisplay = process.platform !== 'linux' || process.env.DISPLAY || process.env.WAYLAND_DISPLAY
if (hasDisplay) process.argv.push('--open')

// npm hands a signal to its shell alone, which ends and leaves the server behind.
const shell = process.ppid
setInterval(() => process.ppid === shell || process.exit(), 300).unref()

await import('@dcloudio/vite-plugin-uni/bin/uni.js')
