import type { Phone } from '../../tests/phone'
import { median } from './numbers'
import { boardPosts, openSlowPhone } from './phones'

const cards = 500

/** Lets the board's next pages be as many copies of its first posts as it takes to hold all cards. */
async function fillBoard(phone: Phone) {
  const answer = phone.page.waitForResponse((response) => response.url().includes(boardPosts))
  await phone.open('')
  const { result: { data } } = await (await answer).json()
  for (let page = 0; page < cards / data.length; page++) {
    const rows = data.map((post: object, index: number) => ({ ...post, type_id: page * data.length + index + 1 }))
    await phone.standin.next({ path: boardPosts, body: { code: 200, message: '', result: { data: rows, total: cards } } })
  }
}

/** Scrolls through the whole board while its pages load; answers the length of every frame. */
async function measureScrolling() {
  const phone = await openSlowPhone()
  await fillBoard(phone)
  await phone.open('')
  await phone.page.locator('.job-card').first().waitFor()
  await phone.page.evaluate(() => {
    const frames: number[] = []
    const latest: number[] = []
    let last = performance.now()
    const note = (now: number) => {
      latest.push(now - last)
      last = now
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    // What comes after the last scroll is no part of it.
    addEventListener('scroll', () => frames.push(...latest.splice(0)), true)
    Object.assign(window, { frames })
  })
  // Nobody looks at the page while it scrolls: a look is work for it too.
  const swipes = { x: 195, y: 600, yDistance: -2400, speed: 2400, repeatCount: Math.ceil(cards / 12), repeatDelayMs: 0, gestureSourceType: 'mouse' } as const
  const last = phone.page.locator('.job-card').nth(cards - 1)
  do await phone.devtools.send('Input.synthesizeScrollGesture', swipes)
  while (!await last.isVisible())
  const frames = await phone.page.evaluate(() => (window as unknown as { frames: number[] }).frames)
  await phone.context.close()
  return frames
}

export async function reportScrolling() {
  const frames = await measureScrolling()
  const long = frames.filter((frame) => Math.round(frame) > 50)
  return `Frames above 50 ms while ${cards} posts scroll by: ${long.length} of ${frames.length}
  median ${Math.round(median(frames))} ms, longest ${Math.round(Math.max(...frames))} ms; goal: none above 50 ms`
}
