import type { Phone } from '../../tests/phone'
import { median } from './numbers'
import { boardPosts, openSlowPhone } from './phones'

const cards = 500
const messages = 5000

type SlowPhone = Awaited<ReturnType<typeof openSlowPhone>>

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

/** Notes the length of every frame between the first scroll and the last. */
function noteFrames() {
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
}

/** Swipes, down or up, until everything has come by. Nobody looks at the page meanwhile: a look is work for it too. */
async function swipeThrough({ page, devtools }: SlowPhone, yDistance: number, hasAll: () => Promise<boolean>) {
  // What the app's start has left behind is no part of a scroll.
  await devtools.send('HeapProfiler.collectGarbage')
  await page.evaluate(noteFrames)
  const swipes = { x: 195, y: 400, yDistance, speed: 2400, repeatCount: 40, repeatDelayMs: 0, gestureSourceType: 'mouse' } as const
  do await devtools.send('Input.synthesizeScrollGesture', swipes)
  while (!await hasAll())
  return page.evaluate(() => (window as unknown as { frames: number[] }).frames)
}

/** Scrolls through the whole board while its pages load. */
async function measureBoard() {
  const phone = await openSlowPhone()
  await fillBoard(phone)
  await phone.open('')
  await phone.page.waitForLoadState('networkidle')
  const last = phone.page.locator('.job-card').nth(cards - 1)
  const frames = await swipeThrough(phone, -2400, () => last.isVisible())
  await phone.context.close()
  return frames
}

/** Scrolls up in a chat room while its older messages load. */
async function measureRoom() {
  const phone = await openSlowPhone()
  await phone.login('13800000002')
  let first: { messageList: { ID: string }[] } | undefined
  let served = 0
  await phone.page.route(/\/messages\?conversationID/, async (route) => {
    first ??= (await (await route.fetch()).json()) as NonNullable<typeof first>
    const { messageList: some } = first
    const count = Number(new URL(route.request().url()).searchParams.get('count'))
    const messageList = Array.from({ length: count }, () => ({ ...some[served % some.length], ID: `${served++}` }))
    await route.fulfill({ json: { messageList, nextReqMessageID: 'older', isCompleted: served >= messages } })
  })
  await phone.open('meinfo/message/room/room', { pageId: 'GROUPgroup_1001' })
  await phone.page.waitForLoadState('networkidle')
  const frames = await swipeThrough(phone, 2400, async () => served >= messages)
  await phone.context.close()
  return frames
}

interface Columns {
  route: string
  answers: RegExp
  card: string
}

/** Scrolls through cards in two columns while their pages load. */
async function measureColumns({ route, answers, card }: Columns) {
  const phone = await openSlowPhone()
  let some: object[] | undefined
  let served = 0
  await phone.page.route(answers, async (route) => {
    some ??= (await (await route.fetch()).json()).data as object[]
    const limit = Number(new URL(route.request().url()).searchParams.get('limit'))
    const data = Array.from({ length: Math.min(limit, cards - served) }, () => ({ ...some![served % some!.length], id: ++served }))
    await route.fulfill({ json: { status: 200, msg: '', data } })
  })
  await phone.open(route)
  await phone.page.waitForLoadState('networkidle')
  const last = phone.page.locator(card).nth(cards - 1)
  const frames = await swipeThrough(phone, -2400, () => last.isVisible())
  await phone.context.close()
  return frames
}

function report(what: string, frames: number[]) {
  const long = frames.filter((frame) => Math.round(frame) > 50)
  return `Frames above 50 ms while ${what} scroll by: ${long.length} of ${frames.length}
  median ${Math.round(median(frames))} ms, longest ${Math.round(Math.max(...frames))} ms; goal: none above 50 ms`
}

export async function reportScrolling() {
  return [
    report(`${cards} posts`, await measureBoard()),
    report(`${cards} goods`, await measureColumns({ route: 'pages_d/goods/goods_list/index', answers: /product\/search/, card: '.goods-card' })),
    report(`${cards} notes`, await measureColumns({ route: 'pages_d/discover/discoverIndex/index', answers: /note\/list/, card: '.note-card' })),
    report(`${messages} messages`, await measureRoom()),
  ].join('\n')
}
