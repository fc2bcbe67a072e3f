import { serveApp } from '../server/serve'
import { launchBrowser, openPhone, type Phone } from '../tests/phone'
import { buildBlankPage } from './blankPage'
import { buildWhenStale } from './build'

const board = 'job_member_resume/jobList'
const openings = 11
const cards = 500
const visits = 50

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[numbers.length >> 1]
const share = (part: number, whole: number) => (part / whole).toFixed(2)

buildWhenStale()
const servers = { app: await serveApp(), blank: await serveApp({ root: buildBlankPage() }) }
const browser = await launchBrowser()

/** A phone whose processor is four times slower than this machine's. */
async function openSlowPhone(address: string) {
  const phone = await openPhone(browser, address)
  // tsx wraps named functions in a helper, which the functions handed to the page would miss.
  await phone.page.addInitScript('window.__name = (value) => value')
  const devtools = await phone.context.newCDPSession(phone.page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { ...phone, devtools }
}

/** When the first element of this kind is painted, what script came until then, and how long the posts took. */
async function measureOpening(address: string, selector: string) {
  const phone = await openSlowPhone(address)
  await phone.page.addInitScript((selector) => {
    new PerformanceObserver((entries) => {
      const { renderTime } = entries.getEntries()[0] as PerformanceEntry & { renderTime: number }
      Object.assign(window, { paintedAt: renderTime })
    }).observe({ type: 'element' })
    // Elements with this attribute have the time of their painting recorded.
    const look = () => {
      const texts = document.querySelectorAll(`${selector}, ${selector} *`)
      texts.forEach((text) => text.setAttribute('elementtiming', ''))
      if (!texts.length) requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  }, selector)
  await phone.open('')
  const opening = await phone.page.waitForFunction((path) => {
    const { paintedAt } = window as unknown as { paintedAt?: number }
    if (!paintedAt) return null
    const files = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter((file) => file.responseEnd < paintedAt)
    return {
      time: paintedAt,
      script: files.filter(({ name }) => name.endsWith('.js')).reduce((sum, file) => sum + file.decodedBodySize, 0),
      answer: files.find(({ name }) => name.includes(path))?.duration ?? 0,
    }
  }, board)
  const result = (await opening.jsonValue())!
  await phone.context.close()
  return result
}

/** Opens both pages in turn, so that a busy moment of the machine counts for both. */
async function measureOpenings() {
  const blank = []
  const app = []
  for (let run = 0; run < openings; run++) {
    blank.push(await measureOpening(servers.blank.address, '.blank'))
    app.push(await measureOpening(servers.app.address, '.job-card'))
  }
  return { blank: middle(blank), app: middle(app) }
}

const middle = (runs: Awaited<ReturnType<typeof measureOpening>>[]) => ({
  time: median(runs.map(({ time }) => time)),
  script: median(runs.map(({ script }) => script)),
  answer: median(runs.map(({ answer }) => answer)),
})

/** Lets the board's next pages be as many copies of its first posts as it takes to hold all cards. */
async function fillBoard(phone: Phone) {
  const answer = phone.page.waitForResponse((response) => response.url().includes(board))
  await phone.open('')
  const { result: { data } } = await (await answer).json()
  for (let page = 0; page < cards / data.length; page++) {
    const rows = data.map((post: object, index: number) => ({ ...post, type_id: page * data.length + index + 1 }))
    await phone.standin.next({ path: board, body: { code: 200, message: '', result: { data: rows, total: cards } } })
  }
}

/** Scrolls through the whole board while its pages load; answers the length of every frame. */
async function measureScrolling() {
  const phone = await openSlowPhone(servers.app.address)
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

/** Opens a post and goes back, again and again; answers the objects alive after the first visits and after all. */
async function measureMemory() {
  const { page, context, open } = await openPhone(browser, servers.app.address)
  const devtools = await context.newCDPSession(page)
  // The heap's size would also count compiled code and the browser's own records of every page load.
  const countObjects = async () => {
    const { result } = await devtools.send('Runtime.evaluate', { expression: 'Object.prototype' })
    const { objects } = await devtools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId!, objectGroup: 'all' })
    const count = { objectId: objects.objectId!, functionDeclaration: 'function () { return this.length }' }
    const { result: { value } } = await devtools.send('Runtime.callFunctionOn', count)
    await devtools.send('Runtime.releaseObjectGroup', { objectGroup: 'all' })
    return value as number
  }
  await open('')
  const card = page.locator('.job-card').first()
  let early = 0
  for (let visit = 1; visit <= visits; visit++) {
    await card.tap()
    await page.waitForURL(/details/)
    await page.goBack()
    await card.waitFor()
    if (visit === visits / 10) early = await countObjects()
  }
  const late = await countObjects()
  await context.close()
  return { early, late }
}

const frames = await measureScrolling()
const { blank, app } = await measureOpenings()
const memory = await measureMemory()
await browser.close()
Object.values(servers).forEach((server) => server.close())

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`
const long = frames.filter((frame) => Math.round(frame) > 50)

console.info(`
First post, less the server's answer, against the blank page's first paint: ${share(app.time - app.answer, blank.time)}
  ${Math.round(app.time)} ms with ${Math.round(app.answer)} ms for the answer, ${Math.round(blank.time)} ms; goal: at most 1.5
Script loaded until then, against the blank page's: ${share(app.script, blank.script)}
  ${kilobytes(app.script)}, ${kilobytes(blank.script)}
Frames above 50 ms while ${cards} posts scroll by: ${long.length} of ${frames.length}
  median ${Math.round(median(frames))} ms, longest ${Math.round(Math.max(...frames))} ms; goal: none above 50 ms
Objects in memory after ${visits} visits to a post, against ${visits / 10}: ${share(memory.late, memory.early)}
  ${memory.late}, ${memory.early}; goal: 1`)
