import { openSlowPhone } from './phones'

/** How long the emptiest page takes from its opening until it is painted, in ms. */
export async function blankPaint() {
  const phone = await openSlowPhone('blank')
  await phone.page.addInitScript(() => {
    new PerformanceObserver((entries) => {
      const { renderTime } = entries.getEntries()[0] as PerformanceEntry & { renderTime: number }
      Object.assign(window, { paintedAt: renderTime })
    }).observe({ type: 'element' })
    // Elements that have this attribute as they are painted have its time recorded.
    const mark = () => document.querySelectorAll('.blank, .blank *').forEach((text) => text.setAttribute('elementtiming', ''))
    new MutationObserver(mark).observe(document, { childList: true, subtree: true })
  })
  await phone.open('')
  const paint = await phone.page.waitForFunction(() => (window as unknown as { paintedAt?: number }).paintedAt)
  const time = (await paint.jsonValue())!
  await phone.context.close()
  return time
}
