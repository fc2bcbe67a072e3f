import { median } from './numbers'
import { amount } from './options'
import { openSlowPhone } from './phones'

const rounds = amount(5, 1)
const groups = ['工程设计专业', '施工总承包', '专业承包']
const keywords = ['工', '工程', '建筑', '一级']
const searchPath = 'construction_enterprise_search'

/** Notes how long after a tap, or after what was typed, the list that it leads to is on the screen. */
function noteWaits() {
  localStorage.setItem('cooperateSearch', 'true')
  const waits = { click: [] as number[], input: [] as number[] }
  const watch = (event: keyof typeof waits, row: string) =>
    addEventListener(
      event,
      ({ timeStamp }) => {
        const shown = () => document.querySelector(row)?.textContent
        const before = shown()
        const look = () => {
          // What a frame finds is painted right after it.
          if (shown() !== before) setTimeout(() => waits[event].push(performance.now() - timeStamp))
          else requestAnimationFrame(look)
        }
        requestAnimationFrame(look)
      },
      true,
    )
  watch('click', '.node')
  watch('input', '.hit')
  Object.assign(window, { waits })
}

export async function reportPicker() {
  const phone = await openSlowPhone()
  const { page } = phone
  await page.addInitScript(noteWaits)
  await phone.open('pages/cooperate/search/index')
  await phone.tap('企业资质')
  const waits = (event: 'click' | 'input') =>
    page.evaluate((event) => (window as unknown as { waits: Record<string, number[]> }).waits[event]!.splice(0), event)

  const sheet = page.getByRole('dialog')
  await sheet.locator('.node').first().waitFor()
  await waits('click')
  for (let round = 0; round < rounds; round++) {
    for (const group of groups) {
      for (const target of [sheet.locator('.node').filter({ hasText: group }), sheet.getByRole('tab').first()]) {
        await target.tap()
        await page.waitForTimeout(500)
      }
    }
  }
  const opened = await waits('click')

  const searches: number[] = []
  for (let round = 0; round < rounds; round++) {
    for (const keyword of keywords) {
      const answer = page.waitForResponse((response) => response.url().includes(searchPath))
      await sheet.locator('input').fill(keyword)
      const { responseEnd } = (await answer).request().timing()
      await page.waitForTimeout(500)
      searches.push((await waits('input'))[0]! - responseEnd)
      await sheet.locator('input').fill('')
      await page.waitForTimeout(300)
      await waits('input')
    }
  }
  await phone.context.close()
  // Whatever else the machine does only adds to a time.
  const inMs = (times: number[]) => `${Math.round(Math.min(...times))} ms at best, ${Math.round(median(times))} ms mostly`
  return `From a tap to the next level of the qualifications: ${inMs(opened)}
From a letter to what it finds, less the server's answer: ${inMs(searches)}; goal: at most 100 ms for both`
}
