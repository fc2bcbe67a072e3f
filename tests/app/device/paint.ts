import type { Drawn } from './elements'

interface Painting {
  /** Of the page. */
  id: string
  root: Drawn
  /** The folder that the app's own pictures are in. */
  app: string
}

interface Bridge {
  touchNative(page: string, element: number, event: string, details: object): void
}

/** Draws a page of the phone's own elements; runs in the browser. What is there already stays: a video plays on. */
export function paint({ id, root, app }: Painting) {
  const page = document.querySelector<HTMLIFrameElement>(`#view-${id} iframe`)?.contentDocument
  if (!page) return
  const tags: Record<string, string> = { 'u-video': 'video', 'u-image': 'img', 'u-text': 'uni-text' }
  const bare = new Set(['flex', 'flexGrow', 'flexShrink', 'opacity', 'lines', 'fontWeight'])
  const length = (name: string, value: string | number) =>
    typeof value === 'number' && !bare.has(name)
      ? `${value}px`
      : String(value).replace(/(-?[\d.]+)rpx/g, (_, size) => `${(size * innerWidth) / 750}px`)
  const address = (path: unknown) => (String(path).startsWith('/static/') ? `file://${app}${path}` : String(path ?? ''))

  if (!page.head.querySelector('style')) {
    const look = page.createElement('style')
    look.textContent = `
      * { position: relative; display: flex; flex-direction: column; flex-shrink: 0; min-width: 0; min-height: 0; box-sizing: border-box; margin: 0; border: 0 solid }
      head, style { display: none }
      html, body, body > * { height: 100% }
      uni-text { display: block; white-space: pre-wrap; overflow: hidden; font-size: 16px }
      uni-list { overflow-y: scroll; scrollbar-width: none }
      uni-list[paging] { scroll-snap-type: y mandatory }
      uni-cell { scroll-snap-align: start; scroll-snap-stop: always }
      img, video { display: block }`
    page.head.append(look)
  }

  /** What the phone tells the page's script of an event, in its own words. */
  function details(event: Event, element: HTMLElement) {
    if (event.type === 'scroll') return { contentOffset: { x: 0, y: -element.scrollTop }, isDragging: 'held' in element.dataset }
    if (element instanceof page!.defaultView!.HTMLVideoElement)
      return { detail: { currentTime: element.currentTime, duration: element.duration } }
    const touches = (event as TouchEvent).changedTouches ?? []
    return { changedTouches: Array.from(touches, ({ screenX, screenY }) => ({ screenX, screenY })) }
  }

  function listen(element: HTMLElement, { id: node, events }: Drawn) {
    for (const name of events) {
      element.addEventListener(name, (event) => {
        if (name === 'click') event.stopPropagation()
        ;(window as unknown as Bridge).touchNative(id, node, name, details(event, element))
      })
    }
    if (!events.includes('scroll')) return
    element.addEventListener('touchstart', () => (element.dataset.held = ''))
    // The browser ends the touch itself once it scrolls.
    for (const end of ['touchend', 'touchcancel']) element.addEventListener(end, () => delete element.dataset.held)
  }

  function newElement(node: Drawn) {
    const element = page!.createElement(tags[node.type] ?? `uni-${node.type}`)
    element.id = `native-${node.id}`
    listen(element, node)
    return element
  }

  function draw(node: Drawn): HTMLElement {
    const { attr, style, children } = node
    const element = page!.getElementById(`native-${node.id}`) ?? newElement(node)
    element.removeAttribute('style')
    for (const [name, value] of Object.entries(style)) element.style.setProperty(name.replace(/[A-Z]/g, '-$&'), length(name, value))
    if (style.lines) element.style.whiteSpace = 'nowrap'
    if (attr.ariaLabel) element.setAttribute('aria-label', String(attr.ariaLabel))
    if (attr.pagingEnabled) element.setAttribute('paging', '')
    if (node.type === 'u-text') {
      if (element.textContent !== String(attr.value ?? '')) element.textContent = String(attr.value ?? '')
      return element
    }
    if (node.type === 'u-image' || node.type === 'u-video') {
      if (element.getAttribute('src') !== address(attr.src)) element.setAttribute('src', address(attr.src))
      element.style.objectFit = { aspectFill: 'cover', aspectFit: 'contain' }[String(attr.mode)] ?? String(attr.objectFit ?? 'fill')
      if (element instanceof page!.defaultView!.HTMLVideoElement)
        Object.assign(element, { muted: Boolean(attr.muted), loop: Boolean(attr.loop) })
      return element
    }
    const wanted = children.map(draw)
    for (const child of [...element.children]) if (!wanted.includes(child as HTMLElement)) child.remove()
    wanted.forEach((child, index) => element.children[index] !== child && element.insertBefore(child, element.children[index] ?? null))
    return element
  }

  const drawn = draw(root)
  if (!drawn.parentNode) page.body.append(drawn)
}
