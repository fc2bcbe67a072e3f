import { hashOf } from '../../tests/phone'
import { visits } from '../../tests/visits'
import { median } from './numbers'
import { blankPaint } from './firstPaint'
import { amount } from './options'
import { openSlowPhone, showPhotos, type SlowPhone } from './phones'

const board = 'pages/workList/index'
const slowestShown = amount(10, 1)
const pages = visits.filter(({ route, isBlank }) => route !== board && !isBlank)

/** Opens a page over the one on top; answers the milliseconds until its frame is on the screen. */
const openOver = (address: string) =>
  new Promise<number>((resolve, reject) => {
    const below = document.querySelector('uni-page')
    const start = performance.now()
    location.hash = address
    const look = () => {
      const page = document.querySelector('uni-page')
      // What a frame finds is painted right after it.
      if (page !== below && page?.querySelector('uni-page-body *')) setTimeout(() => resolve(performance.now() - start))
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
    setTimeout(reject, 20_000, new Error(`${address} doesn't open`))
  })

type Visit = (typeof pages)[number]

const slowestFirst = (one: { share: number }, other: { share: number }) => other.share - one.share

/** Starts the app for whoever opens the page. */
async function start(phone: SlowPhone, { member, withMall }: Visit) {
  await phone.login(member, withMall)
  // What the start still does is no part of a tap. The areas come last, once nobody has touched the app for a while.
  const areas = phone.page.waitForResponse(/area_list/)
  await phone.open('')
  await phone.page.locator('.job-card').first().waitFor()
  await areas
  await phone.answered()
}

const tap = (phone: SlowPhone, { route, query }: Visit) => phone.page.evaluate(openOver, hashOf(route, query))

/** Opens one page after the other from the board. */
async function tapThrough() {
  const phone = await openSlowPhone()
  await showPhotos(phone)
  const taps: { visit: Visit; time: number }[] = []
  const blanks: number[] = []
  let loggedIn = ''
  for (const visit of pages.slice(0, amount(pages.length, 2))) {
    if (visit.member !== loggedIn) await start(phone, visit)
    loggedIn = visit.member
    taps.push({ visit, time: await tap(phone, visit) })
    await phone.page.goBack()
    await phone.page
      .locator('.job-card')
      .first()
      .waitFor()
      .catch(() => {
        throw new Error(`No way back from ${visit.route}`)
      })
    if (taps.length % 20 === 1) blanks.push(await blankPaint())
  }
  await phone.context.close()
  const blank = median(blanks)
  return taps.map(({ visit, time }) => ({ visit, share: time / blank })).sort(slowestFirst)
}

/** The first tap after a start, against a blank page of the same moment. */
async function tapAgain(visit: Visit) {
  const phone = await openSlowPhone()
  await showPhotos(phone)
  await start(phone, visit)
  const time = await tap(phone, visit)
  await phone.context.close()
  return time / (await blankPaint())
}

export async function reportTaps() {
  const all = await tapThrough()
  const slowest = []
  // A busy machine slows down any of them: those that seem slow get two more tries.
  for (const { visit, share } of all.slice(0, slowestShown)) {
    slowest.push({ visit, share: median([share, await tapAgain(visit), await tapAgain(visit)]) })
  }
  const inWords = slowest.sort(slowestFirst).map(({ visit, share }) => `${share.toFixed(2)} ${visit.route}`)
  return `From a tap to the next page's frame, against the blank page's first paint: ${median(all.map(({ share }) => share)).toFixed(2)}
  goal: at most 1 for each page; the slowest are ${inWords.join(', ')}`
}
