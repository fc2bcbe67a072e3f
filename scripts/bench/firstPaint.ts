import { openSlowPhone } from './phones'

/** How long the emptiest page takes from its opening until it is painted, in ms. */
export async function blankPaint() {
  const phone = await openSlowPhone('blank')
  await phone.page.addInitScript(() => {
    new PerformanceObserver((entries) => {
      const { renderTime } = entries.getEntries()[0] as PerformanceEntry & { renderTime: number }
      Object.assign(window, { paintedAt: renderTime })
    }).observe({ type: 'element' })
    // Elements with this attribute have the time of their painting recorded.
    const look = () => {
      const texts = document.querySelectorAll('.blank, .blank *')
      texts.forEach((text) => text.setAttribute('elementtiming', ''))
      if (!texts.length) requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
  await phone.open('')
  const paint = await phone.page.waitForFunction(() => (window as unknown as { paintedAt?: number }).paintedAt)
  const time = (await paint.jsonValue())!
  await phone.context.close()
  return time
}
