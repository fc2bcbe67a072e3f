import { mkdirSync, writeFileSync } from 'node:fs'
import { launchBrowser } from '../tests/phone'

/** Draws the app's sign for the app itself, and in the sizes that phones and stores show it in: the manifest names them. */
const folder = 'src/appIcon'
const android = [72, 96, 144, 192]
const ios = [20, 29, 40, 58, 60, 76, 80, 87, 120, 152, 167, 180, 1024]

const drawing = (radius: number) => `
  <linearGradient id="ground" x2="1" y2="1"><stop stop-color="#4a94ff"/><stop offset="1" stop-color="#0448c8"/></linearGradient>
  <linearGradient id="fold" gradientUnits="userSpaceOnUse" x1="82" y1="109" x2="110" y2="85">
    <stop stop-color="#a4c4f8"/><stop offset="1" stop-color="#fff"/>
  </linearGradient>
  <rect width="160" height="160" rx="${radius}" fill="url(#ground)"/>
  <g stroke-linejoin="round" stroke-width="5">
    <path d="M104 40h27L93.5 128h-27z" fill="url(#fold)" stroke="url(#fold)"/>
    <path d="M29 40h27l37.5 88h-27z" fill="#fff" stroke="#fff"/>
    <path d="M69 40h22L80 66z" fill="#a6caff" stroke="#a6caff"/>
  </g>`

const browser = await launchBrowser()
const page = await browser.newPage()

async function draw(file: string, size: number, radius = 0) {
  await page.setViewportSize({ width: size, height: size })
  await page.setContent(`<style>body{margin:0}svg{display:block}</style><svg viewBox="0 0 160 160">${drawing(radius)}</svg>`)
  writeFileSync(file, await page.screenshot({ omitBackground: radius > 0 }))
}

const ROUND = 36
mkdirSync(folder, { recursive: true })
await draw('src/static/logo.png', 160, ROUND)
for (const size of android) await draw(`${folder}/android${size}.png`, size, ROUND)
// iPhones round the corners themselves, and their store takes no picture that can be seen through.
for (const size of ios) await draw(`${folder}/ios${size}.png`, size)
await browser.close()
