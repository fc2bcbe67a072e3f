/**
 * Pixels, and how far the light of words and of their ground lie apart, where everybody can read them; names up to this
 * many letters stand whole, also in the largest text of a phone.
 */
const limits = { size: 12, contrast: 4.5, short: 5, largest: '130%' }

/**
 * What is hard to use on the page on top, as far as its styles tell: words that are too small, too pale or cut off, and
 * taps that go to the neighbour of what is seen. Runs in the browser.
 */
function judge({ size, contrast, short, largest }: typeof limits) {
  const page = [...document.querySelectorAll('uni-page')].at(-1)!
  const faults = new Set<string>()
  const nameOf = (element: Element) => `"${(element.textContent || element.className).trim().slice(0, 12)}"`

  type Colour = number[]
  const coloursIn = (style: string): Colour[] =>
    (style.match(/rgba?\([^)]*\)/g) ?? []).map((each) => [...each.match(/[\d.]+/g)!.map(Number), 1].slice(0, 4))
  const over = (top: Colour, ground: Colour) => [
    ...ground.slice(0, 3).map((part, index) => top[index]! * top[3]! + part * (1 - top[3]!)),
    1,
  ]

  function lightOf(colour: Colour) {
    const [red, green, blue] = colour.map((part) => (part <= 10 ? part / 3295 : ((part / 255 + 0.055) / 1.055) ** 2.4))
    return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue! + 0.05
  }

  /** Every colour that a ground of these layers can have; none where a picture is among them. */
  function groundsOf(layers: Element[]): Colour[] {
    const [top, ...below] = layers
    if (!top) return []
    const { backgroundColor, backgroundImage, backgroundAttachment } = getComputedStyle(top)
    if (backgroundImage.includes('url(') || top.matches('img, canvas, video, iframe')) return []
    const fading = coloursIn(backgroundImage)
    // What scrolls away with the first cards.
    const seen = backgroundAttachment === 'local' ? fading.slice(-1) : fading
    if (seen.length && seen.every((colour) => colour[3] === 1)) return seen
    const [plain] = coloursIn(backgroundColor)
    const grounds = plain![3] === 1 ? [plain!] : groundsOf(below).map((ground) => over(plain!, ground))
    return seen.length ? grounds.flatMap((ground) => seen.map((colour) => over(colour, ground))) : grounds
  }

  const texts = document.createTreeWalker(page, NodeFilter.SHOW_TEXT)
  const range = document.createRange()
  while (texts.nextNode()) {
    const text = texts.currentNode
    const element = text.parentElement!
    if (!text.nodeValue!.trim() || element.closest('style, [aria-disabled=true], [aria-hidden=true]')) continue
    range.selectNodeContents(text)
    const { left, top, width, height } = range.getBoundingClientRect()
    const layers = document.elementsFromPoint(left + width / 2, top + height / 2)
    if (!layers.includes(element)) continue

    const { fontSize, color } = getComputedStyle(element)
    if (parseFloat(fontSize) < size) faults.add(`${nameOf(element)} has ${fontSize}`)
    for (const ground of groundsOf(layers.slice(layers.indexOf(element)))) {
      const [dark, light] = [lightOf(ground), lightOf(over(coloursIn(color)[0]!, ground))].sort((one, other) => one - other)
      if (light! / dark! < contrast) faults.add(`${nameOf(element)} is too pale`)
    }
  }

  const isWithin = (inner: DOMRect, outer: DOMRect) =>
    inner.left >= outer.left && inner.right <= outer.right && inner.top >= outer.top && inner.bottom <= outer.bottom
  const isSeen = (element: Element) =>
    element.matches('[role], input, textarea') ||
    [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.nodeValue!.trim())

  for (const element of page.querySelectorAll('[role]')) {
    const { content, position, top, bottom } = getComputedStyle(element, '::after')
    if (content === 'none' || position !== 'absolute') continue
    const box = element.getBoundingClientRect()
    // Just inside of what takes the tap beyond the box.
    const edges = [parseFloat(top) < -1 && box.top + parseFloat(top) + 1, parseFloat(bottom) < -1 && box.bottom - parseFloat(bottom) - 1]
    for (const y of edges) {
      for (const x of [box.left + 2, box.left + box.width / 2, box.right - 2]) {
        const [first, ...others] = y ? document.elementsFromPoint(x, y) : []
        if (first !== element) continue
        const below = others.find((other) => !element.contains(other))!
        if (!below.contains(element) && !isWithin(box, below.getBoundingClientRect()) && isSeen(below)) {
          faults.add(`${nameOf(element)} takes taps of ${nameOf(below)}`)
        }
      }
    }
  }

  const large = document.createElement('style')
  large.textContent = `* { text-size-adjust: ${largest} !important }`
  page.append(large)
  for (const element of page.querySelectorAll(':not(input, .uni-input-placeholder)')) {
    const isCut = element.scrollWidth > element.clientWidth && getComputedStyle(element).textOverflow === 'ellipsis'
    if (isCut && element.clientWidth && element.textContent!.trim().length <= short) faults.add(`${nameOf(element)} is cut off`)
  }
  large.remove()
  return [...faults]
}

export const lookOf = (page: { evaluate(run: typeof judge, given: typeof limits): Promise<string[]> }) => page.evaluate(judge, limits)
