import { median, ratio } from './numbers'
import { boardPosts, openSlowPhone } from './phones'

const openings = 11

/** When the first element of this kind is painted, what script came until then, and how long the posts took. */
async function measureOpening(what: 'app' | 'blank', selector: string) {
  const phone = await openSlowPhone(what)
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
    const files = (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter((file) => file.responseEnd < paintedAt)
    return {
      time: paintedAt,
      script: files.filter(({ name }) => name.endsWith('.js')).reduce((sum, file) => sum + file.decodedBodySize, 0),
      answer: files.find(({ name }) => name.includes(path))?.duration ?? 0,
    }
  }, boardPosts)
  const result = (await opening.jsonValue())!
  await phone.context.close()
  return result
}

export const openBlankPage = () => measureOpening('blank', '.blank')

const middle = (runs: Awaited<ReturnType<typeof measureOpening>>[]) => ({
  time: median(runs.map(({ time }) => time)),
  script: median(runs.map(({ script }) => script)),
  answer: median(runs.map(({ answer }) => answer)),
})

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`

export async function reportOpening() {
  const blanks = []
  const apps = []
  // In turn, so that a busy moment of the machine counts for both.
  for (let run = 0; run < openings; run++) {
    blanks.push(await openBlankPage())
    apps.push(await measureOpening('app', '.job-card'))
  }
  const blank = middle(blanks)
  const app = middle(apps)
  return `First post, less the server's answer, against the blank page's first paint: ${ratio(app.time - app.answer, blank.time)}
  ${Math.round(app.time)} ms with ${Math.round(app.answer)} ms for the answer, ${Math.round(blank.time)} ms; goal: at most 1.5
Script loaded until then, against the blank page's: ${ratio(app.script, blank.script)}
  ${kilobytes(app.script)}, ${kilobytes(blank.script)}`
}
