import { hashOf } from '../../tests/phone'
import { visits } from '../../tests/visits'
import { median } from './numbers'
import { blankPaint } from './firstPaint'
import { amount } from './options'
import { openSlowPhone, showPhotos } from './phones'

const board = 'pages/workList/index'
const slowestShown = 10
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

export async function reportTaps() {
  const phone = await openSlowPhone()
  await showPhotos(phone)
  const taps: { route: string; time: number }[] = []
  const blanks: number[] = []
  let loggedIn = ''
  for (const { route, query, member, withMall } of pages.slice(0, amount(pages.length, 2))) {
    if (member !== loggedIn) {
      await phone.login((loggedIn = member), withMall)
      await phone.open('')
      await phone.page.locator('.job-card').first().waitFor()
      // What the start still does is no part of a tap.
      await phone.page.waitForLoadState('networkidle')
    }
    const time = await phone.page.evaluate(openOver, hashOf(route, query))
    taps.push({ route, time })
    await phone.page.goBack()
    await phone.page
      .locator('.job-card')
      .first()
      .waitFor()
      .catch(() => {
        throw new Error(`No way back from ${route}`)
      })
    if (taps.length % 20 === 1) blanks.push(await blankPaint())
  }
  await phone.context.close()
  const first = median(blanks)
  const inOrder = taps.map(({ route, time }) => ({ route, share: time / first })).sort((a, b) => b.share - a.share)
  const slowest = inOrder.slice(0, slowestShown).map(({ route, share }) => `${share.toFixed(2)} ${route}`)
  return `From a tap to the next page's frame, against the blank page's first paint: ${median(inOrder.map(({ share }) => share)).toFixed(2)}
  goal: at most 1 for each page; the slowest are ${slowest.join(', ')}`
}
