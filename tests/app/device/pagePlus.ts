/** What every page's view layer gets of the phone. */
interface PageFacts {
  os: string
  osVersion: string
  folders: Record<string, string>
  size: { width: number; height: number; scale: number }
  bars: { top: number; bottom: number }
}

/** What the system draws inside a page. */
interface PagePart {
  frame: HTMLElement
}

interface WebPageStyle {
  plusrequire?: string
  disablePlus?: boolean
  additionalHttpHeaders?: { Referer?: string }
}

interface Bridge {
  /** Reaches the app's script. */
  toScript(message: object): void
  /** Writes from a place in the file on; gives the file's size. */
  writeFile(path: string, base64: string, at: number): Promise<number>
  raiseKeyboard(isUp: boolean): void
}

/** `plus` beside a page: runs in the page's frame before anything else does. */
export function installPlus({ os, osVersion, folders, size, bars }: PageFacts) {
  if (window === top || window.name === 'without plus') return
  const bridge = window as unknown as Bridge
  const style = {}
  const page = {
    id: window.name,
    getStyle: () => style,
    setStyle: (changes: object) => Object.assign(style, changes),
    setSoftinputTemporary() {},
    setPullToRefresh() {},
    getTitleNView() {},
    append: (part: PagePart) => document.body.append(part.frame),
    remove: (part: PagePart) => part.frame.remove(),
  }

  /** A page of the web inside one of the app's. */
  class WebPage implements PagePart {
    frame = document.createElement('iframe')

    constructor(address: string, { plusrequire, disablePlus, additionalHttpHeaders }: WebPageStyle) {
      this.frame.dataset.referer = additionalHttpHeaders?.Referer
      if (plusrequire === 'none' && disablePlus) this.frame.name = 'without plus'
      this.frame.src = address
      this.frame.style.cssText = 'position: fixed; top: 0; width: 100%; height: 100%; border: 0'
    }

    loadURL(address: string) {
      this.frame.src = address
    }

    close() {}
  }

  /** Pages write files by themselves: the pictures of a canvas, and what their fields were given. */
  const folder = (path: string) => ({
    getDirectory: (name: string, _options: object, then: (found: object) => void) => then(folder(`${path}/${name}`)),
    getFile: (name: string, _options: object, then: (found: object) => void) => then(file(`${path}/${name}`)),
  })
  function file(path: string) {
    let size = 0
    function newWriter() {
      let length = size
      let position = 0
      const writer = {
        onwrite() {},
        seek: (to: number) => void (position = Math.min(to, length)),
        async writeAsBinary(base64: string) {
          size = await bridge.writeFile(path, base64, position)
          // It may count the letters that it was given.
          position = length += base64.length
          writer.onwrite()
        },
      }
      return writer
    }
    return {
      createWriter: (then: (made: object) => void) => then(newWriter()),
      getMetadata: (then: (about: object) => void) => then({ size }),
    }
  }

  /** The keyboard rises over the page, which may have to make room by itself. */
  for (const [event, isUp] of [
    ['focusin', true],
    ['focusout', false],
  ] as const) {
    addEventListener(event, ({ target }) => (target as Element).matches('input, textarea') && bridge.raiseKeyboard(isUp))
  }

  const plus = {
    os: { name: os, version: osVersion },
    screen: { scale: size.scale, getCurrentSize: () => ({ resolutionWidth: size.width, resolutionHeight: size.height }) },
    navigator: {
      getUIStyle: () => 'light',
      isImmersedStatusbar: () => true,
      getStatusbarHeight: () => bars.top,
      getSafeAreaInsets: () => bars,
    },
    key: { showSoftKeybord() {} },
    io: {
      convertLocalFileSystemURL: (path: string) => path.replace(/^_\w+/, (name) => folders[name] ?? name),
      resolveLocalFileSystemURL: (path: string, then: (found: object) => void) => then(folder(path)),
    },
    webview: {
      create: (address: string, _id: string, style: WebPageStyle) => new WebPage(address, style),
      currentWebview: () => page,
      postMessageToUniNView: (message: object) => bridge.toScript(message),
    },
  }
  Object.assign(window, { plus })
}
