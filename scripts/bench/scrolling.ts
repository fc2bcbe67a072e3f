import { median } from './numbers'
import { amount } from './options'
import { boardPosts, openSlowPhone, showPhotos, type SlowPhone } from './phones'

const cards = amount(500, 50)
const messages = amount(5000, 100)
/** At once; then it looks how much has come by. */
const swipes = amount(40, 4)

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

/**
 * Swipes, down or up, until everything has come by. Nobody looks at the page meanwhile: a look is work for it too.
 * Says so when nothing more comes.
 */
async function swipeThrough({ page, devtools }: SlowPhone, yDistance: number, all: number, countCome: () => Promise<number>) {
  // What the app's start has left behind is no part of a scroll.
  await devtools.send('HeapProfiler.collectGarbage')
  await page.evaluate(noteFrames)
  const gesture = { x: 195, y: 400, yDistance, speed: 2400, repeatCount: swipes, repeatDelayMs: 0, gestureSourceType: 'mouse' } as const
  for (let before = 0, come = 0; come < all; before = come) {
    await devtools.send('Input.synthesizeScrollGesture', gesture)
    come = await countCome()
    if (come === before) throw new Error(`${page.url()} has no more than ${come} of ${all}`)
  }
  return page.evaluate(() => (window as unknown as { frames: number[] }).frames)
}

interface List {
  route: string
  answers: RegExp
  card: string
  /** The field that names a row. */
  key: string
}

const lists: Record<string, List> = {
  posts: { route: '', answers: new RegExp(`${boardPosts}\\b`), card: '.job-card', key: 'type_id' },
  goods: { route: 'pages_d/goods/goods_list/index', answers: /product\/search/, card: '.goods-card', key: 'id' },
  notes: { route: 'pages_d/discover/discoverIndex/index', answers: /note\/list/, card: '.note-card', key: 'id' },
}

/** Scrolls through a list while its pages load: copies of its first rows, as many as it takes. */
async function measureList({ route, answers, card, key }: List) {
  const phone = await openSlowPhone()
  await showPhotos(phone)
  let some: object[] | undefined
  await phone.page.route(answers, async (call) => {
    const request = call.request()
    const query = { ...Object.fromEntries(new URL(request.url()).searchParams), ...request.postDataJSON() }
    const answer = await (await call.fetch()).json()
    some ??= (answer.result?.data ?? answer.data) as object[]
    const size = Number(query.limit ?? query.page_size)
    const start = (Number(query.page) - 1) * size
    const data = Array.from({ length: Math.min(size, cards - start) }, (_, index) => ({
      ...some![(start + index) % some!.length],
      [key]: start + index + 1,
    }))
    await call.fulfill({ json: answer.result ? { ...answer, result: { data, total: cards } } : { ...answer, data } })
  })
  await phone.open(route)
  await phone.page.waitForLoadState('networkidle')
  const frames = await swipeThrough(phone, -2400, cards, () => phone.page.locator(card).count())
  await phone.context.close()
  return frames
}

/** Scrolls up in a chat room while its older messages load; each says how many are newer than the next. */
async function measureRoom() {
  const phone = await openSlowPhone()
  await phone.login('13800000002')
  const texts = Array.from({ length: messages }, (_, index) => `第${messages - index}条`)
  await phone.standin.write('im_10003', 'group_1001', texts)
  await phone.open('meinfo/message/room/room', { pageId: 'GROUPgroup_1001' })
  await phone.see('第1条')
  const countCome = async () => {
    const shown = await phone.page.locator('.bubble').allTextContents()
    return Math.max(...shown.map((text) => Number(/^第(\d+)条$/.exec(text)?.[1] ?? 0)))
  }
  const frames = await swipeThrough(phone, 2400, messages, countCome)
  await phone.context.close()
  return frames
}

function report(what: string, frames: number[]) {
  const long = frames.filter((frame) => Math.round(frame) > 50)
  return `Frames above 50 ms while ${what} scroll by: ${long.length} of ${frames.length}
  median ${Math.round(median(frames))} ms, longest ${Math.round(Math.max(...frames))} ms; goal: none above 50 ms`
}

export async function reportScrolling() {
  const reports = []
  for (const [what, list] of Object.entries(lists)) reports.push(report(`${cards} ${what}`, await measureList(list)))
  return [...reports, report(`${messages} messages`, await measureRoom())].join('\n')
}
