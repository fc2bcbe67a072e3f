import { mkdirSync, writeFileSync } from 'node:fs'
import { icons, type IconName } from '../src/components/icons'
import { launchBrowser } from '../tests/phone'

/** Draws the icons of pages that a phone draws itself: those show pictures alone. */
const folder = 'src/static/videos'
const SIZE = 96
const pictures: Record<string, { icon: IconName; colour?: string; filled?: boolean }> = {
  back: { icon: 'back' },
  play: { icon: 'play', filled: true },
  heart: { icon: 'heart', filled: true },
  heartRed: { icon: 'heart', filled: true, colour: '#ff5a4d' },
  star: { icon: 'star', filled: true },
  starGold: { icon: 'star', filled: true, colour: '#ffc53d' },
  chat: { icon: 'chat', filled: true },
  share: { icon: 'share' },
  home: { icon: 'home' },
  cart: { icon: 'cart' },
  person: { icon: 'person' },
}

mkdirSync(folder, { recursive: true })
const browser = await launchBrowser()
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE }, deviceScaleFactor: 2 })
for (const [name, { icon, colour = '#fff', filled }] of Object.entries(pictures)) {
  await page.setContent(`<style>body{margin:0}</style><svg viewBox="0 0 24 24" width="${SIZE}" height="${SIZE}" fill="${filled ? colour : 'none'}"
    stroke="${colour}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><path d="${icons[icon]}"/></svg>`)
  writeFileSync(`${folder}/${name}.png`, await page.screenshot({ omitBackground: true }))
}
await browser.close()
