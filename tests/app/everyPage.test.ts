import { expect, test } from 'vitest'
import { visits } from '../visits'
import { usePhones } from './harness'
import type { AppPhone } from './phone'

const newPhone = usePhones()
const phonesAtOnce = 4

/** One page on the one system, the next on the other. */
const openings = visits.map((visit, index) => ({ ...visit, os: index % 2 ? ('iOS' as const) : ('Android' as const) }))

/** Whose phone a page opens on, logged in at the mall or not. */
const ownerOf = ({ member, withMall, os }: (typeof openings)[number]) => `${os} ${member} ${withMall}`

test('a phone draws every page without a fault', { timeout: 600_000 }, async () => {
  const left = openings.sort((a, b) => ownerOf(a).localeCompare(ownerOf(b)))
  const faults: Record<string, string[]> = {}

  async function openPages() {
    let phone!: AppPhone
    let owner = ''
    for (let visit = left.pop(); visit; visit = left.pop()) {
      const { route, query, member, withMall, os } = visit
      if (owner !== ownerOf(visit)) {
        owner = ownerOf(visit)
        phone = await newPhone({ os })
        await phone.login(member, withMall)
      }
      const {
        network,
        screen,
        bars,
        faults: { add, found },
      } = phone.device
      await phone.open(route, query).catch(add)
      await network.settle()
      const covered = await screen.draw(findCoveredText, bars.top)
      if (covered) add(`under the status bar: ${covered}`)
      if (found.length) faults[route] = found.splice(0)
    }
  }

  await Promise.all(Array.from({ length: phonesAtOnce }, openPages))
  expect(faults).toEqual({})
})

/** A text of the page that lies under the system's bar at the top. */
function findCoveredText(height: number) {
  const frame = document.querySelector<HTMLIFrameElement>('section.top iframe')!
  const covered = height - frame.getBoundingClientRect().top
  const page = frame.contentDocument!
  const texts = page.createTreeWalker(page.body, NodeFilter.SHOW_TEXT)
  const range = page.createRange()
  while (texts.nextNode()) {
    range.selectNodeContents(texts.currentNode)
    const { top, bottom, left, right } = range.getBoundingClientRect()
    let seenFrom = Math.max(top, 0)
    for (let box = texts.currentNode.parentElement; box; box = box.parentElement) {
      if (getComputedStyle(box).overflow !== 'visible') seenFrom = Math.max(seenFrom, box.getBoundingClientRect().top)
    }
    const isOnScreen = bottom > seenFrom && right > 0 && left < innerWidth
    if (isOnScreen && seenFrom < covered && range.toString().trim()) return range.toString()
  }
}
