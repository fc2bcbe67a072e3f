import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync } from 'node:fs'
import { CLIP_COUNT, CLIP_LENGTH, drawMoment } from '../server/pictures/clips'
import { launchBrowser } from '../tests/phone'

/** Draws the stand-in's short videos anew; needs ffmpeg. */
const FRAMES = 15
const folder = 'server/web/clips'

mkdirSync(folder, { recursive: true })
const browser = await launchBrowser()
const page = await browser.newPage({ viewport: { width: 360, height: 724 }, deviceScaleFactor: 1.5 })
for (let number = 1; number <= CLIP_COUNT; number++) {
  const film = spawn(
    'ffmpeg',
    [
      '-v',
      'error',
      '-y',
      '-f',
      'image2pipe',
      '-framerate',
      `${FRAMES}`,
      '-i',
      '-',
      '-c:v',
      'libx264',
      '-preset',
      'veryslow',
      '-crf',
      '25',
      '-pix_fmt',
      'yuv420p',
      '-movflags',
      '+faststart',
      `${folder}/${number}.mp4`,
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  )
  for (let frame = 0; frame < CLIP_LENGTH * FRAMES; frame++) {
    await page.setContent(`<style>body{margin:0}svg{display:block;width:100%;height:100%}</style>${drawMoment(number, frame / FRAMES)}`)
    film.stdin.write(await page.screenshot({ type: 'jpeg', quality: 95 }))
  }
  film.stdin.end()
  await once(film, 'close')
}
await browser.close()
