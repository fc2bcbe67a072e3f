import { pathToFileURL } from 'node:url'
import type { Device } from '../device'
import { NativeElement } from '../elements'
import { Listeners } from '../listeners'
import { paint } from '../paint'
import { measure } from './ruler'

interface TitleBar {
  titleText?: string
  titleColor?: string
  backgroundColor?: string
  autoBackButton?: boolean
}

interface Style {
  background?: string
  titleNView?: TitleBar
  /** The phone draws the page itself: one of the app's or of the framework's own. */
  uniNView?: { path: string }
}

/** `plus.webview`: each page of the app is drawn by a web view of its own. */
export function webview(device: Device) {
  const all = new Map<string, Webview>()
  /** From bottom to top. */
  let shown: Webview[] = []
  const see = (order: Webview[]) => {
    shown = order
    // What lies below a page that can be seen through is in sight, too.
    const seen: string[] = []
    for (const view of [...order].reverse()) {
      seen.unshift(view.id)
      if (view.getStyle().background !== 'transparent') break
    }
    return device.screen.draw(showTop, seen)
  }

  class Webview extends Listeners {
    #style: Style = {}
    #loaded: Promise<unknown>

    constructor(
      readonly id: string,
      file = '_www/__uniappview.html',
    ) {
      super()
      all.set(id, this)
      const url = file && pathToFileURL(device.files.locate(file)).href
      this.#loaded = device.screen.draw(addView, { id, url })
    }

    async evalJS(code: string) {
      await this.#loaded
      await device.screen.draw(runInView, { id: this.id, code })
    }

    evalJSSync = measure

    getStyle = () => this.#style

    setStyle(style: Style) {
      const titleNView = style.titleNView && { ...this.#style.titleNView, ...style.titleNView }
      Object.assign(this.#style, style, titleNView && { titleNView })
      if (titleNView) device.screen.draw(drawTitleBar, { id: this.id, bar: titleNView })
    }

    async show(_animation: string, _ms: number, then = () => {}) {
      // A page may have left before it was shown.
      if (all.has(this.id)) await see([...shown.filter((view) => view !== this), this])
      device.answer(then)
    }

    async close() {
      all.delete(this.id)
      await see(shown.filter((view) => view !== this))
      await device.screen.draw(removeView, this.id)
      device.answer(() => this.emit('close'))
    }

    getSafeAreaInsets = () => ({ ...device.bars, left: 0, right: 0, deviceBottom: device.bars.bottom })
    getURL = () => '_www/__uniappview.html'
    children = () => []
  }

  /** The phone draws the page itself: its script puts elements together under the root. */
  class NativePage extends Webview {
    readonly root = new NativeElement('root')
    #isStale = false

    constructor(id: string, file: string, extras?: object) {
      super(id, '')
      Object.assign(this, extras)
      this.root.changed = () => {
        if (!this.#isStale) device.answer(() => this.#draw())
        this.#isStale = true
      }
      device.answer(() => {
        starting = all.get(id)
        device.startPage(file)
        starting = undefined
      })
    }

    #draw() {
      this.#isStale = false
      const root = this.root.draw(device.run('NativeVue.parseClassStyles'))
      device.screen.draw(paint, { id: this.id, root, app: device.files.folders._www! })
    }
  }
  /** Until its script has run it is the current one. */
  let starting: Webview | undefined

  /** The framework draws its map and its scanner without a web view; here they note what they would show, and read what lies before the camera. */
  class FrameworkPage extends Listeners {
    constructor(
      readonly id: string,
      readonly path: string,
      readonly extras: unknown,
    ) {
      super()
    }

    show() {
      device.handOver(this.path, this.extras)
      if (!this.path.includes('scan') || !device.code) return
      const data = { event: 'marked', detail: { scanType: 'QR_CODE', result: device.code, charSet: 'utf8', path: '' } }
      device.answer(() => device.events.emit('plusMessage', { data: { __message: { __page: this.id, data } } }))
    }

    close = () => device.answer(() => this.emit('close'))
  }

  // The system opens the first one before the app's script runs.
  const first = new Webview('1')

  return {
    create(_url: string, id: string, style: Style, extras?: object) {
      const file = style.uniNView?.path
      if (file?.startsWith('/__uniapp')) return new FrameworkPage(id, file, extras)
      const view = file ? new NativePage(id, `${file}.js`, extras) : new Webview(id)
      view.setStyle(style)
      return view
    },
    currentWebview: () => starting ?? shown.at(-1),
    getWebviewById: (id: string) => all.get(id),
    getLaunchWebview: () => first,
    all: () => [...all.values()],
  }
}

function addView({ id, url }: { id: string; url: string }) {
  const section = document.createElement('section')
  const frame = document.createElement('iframe')
  section.id = `view-${id}`
  frame.name = id
  frame.src = url || 'about:blank'
  section.append(frame)
  // An empty frame has loaded as soon as it is in the page.
  const loaded = new Promise<void>((resolve) => frame.addEventListener('load', () => resolve()))
  document.body.append(section)
  return loaded
}

function runInView({ id, code }: { id: string; code: string }) {
  const frame = document.querySelector<HTMLIFrameElement>(`#view-${id} iframe`)
  const view = frame?.contentWindow as unknown as typeof globalThis | undefined
  view?.eval(code)
}

function showTop(ids: string[]) {
  for (const view of document.querySelectorAll('section')) {
    const place = ids.indexOf(view.id.replace('view-', ''))
    view.classList.toggle('seen', place >= 0)
    view.classList.toggle('top', place >= 0 && place === ids.length - 1)
    view.style.zIndex = String(place)
  }
}

function removeView(id: string) {
  document.getElementById(`view-${id}`)!.remove()
}

function drawTitleBar({ id, bar }: { id: string; bar: TitleBar }) {
  const view = document.getElementById(`view-${id}`)!
  const header = view.querySelector('header') ?? document.createElement('header')
  header.textContent = bar.titleText ?? ''
  header.style.color = bar.titleColor ?? ''
  header.style.background = bar.backgroundColor ?? ''
  if (bar.autoBackButton) {
    const back = document.createElement('button')
    back.textContent = '‹'
    back.setAttribute('aria-label', '返回')
    back.addEventListener('click', () => (window as unknown as { pressBack(): void }).pressBack())
    header.append(back)
  }
  view.prepend(header)
}
