type Handler = (event: object) => void
type Styles = Record<string, string | number>

/** What is drawn of an element. */
export interface Drawn {
  id: number
  type: string
  attr: Record<string, unknown>
  style: Styles
  events: string[]
  children: Drawn[]
}

let count = 0

/** An element of a page that the phone draws itself. The script of the page puts them together; the screen follows. */
export class NativeElement {
  readonly id = ++count
  readonly attr: Record<string, unknown> = {}
  readonly children: NativeElement[] = []
  classList: string[] = []
  styleSheet = {}
  parentNode?: NativeElement
  #style: Styles = {}
  #handlers = new Map<string, Handler>()

  constructor(readonly type: string) {}

  /** Hears of each change below the root of a page. */
  changed() {
    this.parentNode?.changed()
  }

  get nextSibling() {
    return this.parentNode?.children[this.parentNode.children.indexOf(this) + 1]
  }

  appendChild(child: NativeElement) {
    this.insertBefore(child)
  }

  insertBefore(child: NativeElement, next?: NativeElement) {
    child.parentNode?.removeChild(child)
    this.children.splice(next ? this.children.indexOf(next) : this.children.length, 0, child)
    child.parentNode = this
    this.changed()
  }

  removeChild(child: NativeElement) {
    this.children.splice(this.children.indexOf(child), 1)
    child.parentNode = undefined
    this.changed()
  }

  setAttr(name: string, value: unknown) {
    this.attr[name] = value
    this.changed()
  }

  setClassList(names: string[]) {
    this.classList = names
    this.changed()
  }

  setStyleSheet(sheet: object) {
    this.styleSheet = sheet
  }

  setStyles(styles: Styles) {
    Object.assign(this.#style, styles)
    this.changed()
  }

  addEvent(name: string, handler: Handler) {
    this.#handlers.set(name, handler)
  }

  removeEvent(name: string) {
    this.#handlers.delete(name)
  }

  fire(name: string, event: object) {
    this.#handlers.get(name)?.(event)
  }

  find(id: number): NativeElement | undefined {
    if (this.id === id) return this
    for (const child of this.children) {
      const found = child.find(id)
      if (found) return found
    }
  }

  /** `stylesOf` reads the classes, as the framework does. */
  draw(stylesOf: (element: NativeElement) => Styles): Drawn {
    return {
      id: this.id,
      type: this.type,
      attr: this.attr,
      style: { ...stylesOf(this), ...this.#style },
      events: [...this.#handlers.keys()],
      children: this.children.filter(({ type }) => type !== 'nothing').map((child) => child.draw(stylesOf)),
    }
  }
}

/** The framework marks places with texts and comments that nobody sees. */
export const nativeDocument = (newElement: (type: string) => NativeElement) => ({
  createElement: newElement,
  createText: () => newElement('nothing'),
  createComment: () => newElement('nothing'),
})
