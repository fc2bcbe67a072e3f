import { objectCounter } from './memory'
import { median, ratio } from './numbers'
import { amount } from './options'
import { openSlowPhone } from './phones'

const videos = amount(100, 10)
const early = amount(10, 2)

/** Notes for each swipe how long after the next video has come into sight its first picture is there. */
function notePictures() {
  const waits: number[] = []
  const isDrawn = (place?: Element) => {
    const film = place?.querySelector('video')
    return film && film.readyState >= film.HAVE_CURRENT_DATA && !film.seeking
  }
  let latest = 0
  addEventListener(
    'scroll',
    ({ target, timeStamp }) => {
      const list = target as HTMLElement
      const next = Math.ceil(list.scrollTop / list.clientHeight - 0.01)
      if (next <= latest) return
      latest = next
      const look = () => {
        if (isDrawn(list.children[next])) waits.push(performance.now() - timeStamp)
        else requestAnimationFrame(look)
      }
      look()
    },
    true,
  )
  Object.assign(window, { waits })
}

async function watchVideos() {
  const phone = await openSlowPhone()
  const { page, devtools } = phone
  let some: object[] | undefined
  let served = 0
  await page.route(/video\/feed/, async (route) => {
    some ??= (await (await route.fetch()).json()).data as object[]
    const data = Array.from({ length: Math.min(6, videos - served) }, () => ({ ...some![served % some!.length], id: ++served }))
    await route.fulfill({ json: { status: 200, msg: '', data } })
  })
  await page.addInitScript(notePictures)
  await phone.open('pages_d/short_video/appSwiper/index')
  await page.locator('video').first().waitFor()
  const count = await objectCounter(phone)
  const countObjects = () => phone.answered().then(count)
  let before = 0
  for (let seen = 1; seen < videos; seen++) {
    if (seen === early) before = await countObjects()
    await devtools.send('Input.synthesizeScrollGesture', { x: 150, y: 600, yDistance: -500, speed: 2400, gestureSourceType: 'mouse' })
    await page.waitForFunction((seen) => {
      const list = document.querySelector('.places')!
      return list.children[seen]?.querySelector('video')?.paused === false && list.scrollTop > (seen - 0.1) * list.clientHeight
    }, seen)
  }
  const after = await countObjects()
  const waits = await page.evaluate(() => (window as unknown as { waits: number[] }).waits)
  const players = await page.locator('video').count()
  await phone.context.close()
  return { waits, before, after, players }
}

export async function reportVideos() {
  const { waits, before, after, players } = await watchVideos()
  return `From a swipe to the first picture of the next of ${videos} videos: ${Math.round(median(waits))} ms mostly, ${Math.round(Math.max(...waits))} ms at most; goal: at most 100 ms
Objects in memory after ${videos} videos, against ${early}: ${ratio(after, before)}
  ${after}, ${before}, with ${players} players; goal: 1`
}
