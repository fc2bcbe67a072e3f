import { pathToFileURL } from 'node:url'
import type { Device } from '../device'
import { Listeners } from '../listeners'
import { safeArea } from './navigator'
import { measure } from './ruler'

interface TitleBar {
  titleText?: string
  titleColor?: string
  backgroundColor?: string
  autoBackButton?: boolean
}

interface Style {
  titleNView?: TitleBar
  /** Names a page of the framework's own. */
  uniNView?: { path: string }
}

/** `plus.webview`: each page of the app is drawn by a web view of its own. */
export function webview(device: Device) {
  const all = new Map<string, Webview>()
  /** From bottom to top. */
  let shown: Webview[] = []
  const see = (order: Webview[]) => {
    shown = order
    return device.screen.draw(showTop, order.at(-1)?.id)
  }

  class Webview extends Listeners {
    #style: Style = {}
    #loaded: Promise<unknown>

    constructor(readonly id: string) {
      super()
      all.set(id, this)
      const url = pathToFileURL(device.files.locate('_www/__uniappview.html')).href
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

    getSafeAreaInsets = () => safeArea
    getURL = () => '_www/__uniappview.html'
    children = () => []
  }

  /** The framework draws its map and its scanner without a web view; here they only note what they would show. */
  class FrameworkPage extends Listeners {
    constructor(readonly path: string, readonly extras: unknown) {
      super()
    }

    show = () => device.handOver(this.path, this.extras)
    close = () => device.answer(() => this.emit('close'))
  }

  // The system opens the first one before the app's script runs.
  const first = new Webview('1')

  return {
    create(_url: string, id: string, style: Style, extras?: object) {
      if (style.uniNView) return new FrameworkPage(style.uniNView.path, extras)
      const view = new Webview(id)
      view.setStyle(style)
      return view
    },
    currentWebview: () => shown.at(-1),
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
  frame.src = url
  section.append(frame)
  document.body.append(section)
  return new Promise<void>((resolve) => frame.addEventListener('load', () => resolve()))
}

function runInView({ id, code }: { id: string; code: string }) {
  const frame = document.querySelector<HTMLIFrameElement>(`#view-${id} iframe`)
  const view = frame?.contentWindow as unknown as typeof globalThis | undefined
  view?.eval(code)
}

function showTop(id?: string) {
  document.querySelectorAll('section').forEach((view) => view.classList.toggle('top', view.id === `view-${id}`))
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
