import { vi } from 'vitest'
import { createRenderer } from 'vue'
import { pages } from '../uni'
import { app } from './app'
import { answerWith, fateOf, type FateName } from './network'

export type Does = 'sends' | 'changes their mind' | 'looks elsewhere' | 'goes back'
/** What the user does, and what becomes of what is sent meanwhile, and of what the app asks. */
export type Step = [does: Does, sent?: FateName, asked?: FateName]

type Data = Record<string, unknown>

/** Something that counts each time, on a page and at the server. */
export interface Errand {
  name: string
  /** What the server has done. */
  done: string[]
  /** Tells one from the next, where anything does. */
  textOf(n: number): string
  /** What a page sets up. */
  open(user: User): Page
  isSent(url: string): boolean
  /** Does what is asked for, and gives the result. */
  serve(url: string, data: Data, text: string): unknown
  /** Takes the money at the place where the user pays; `tell` runs when the server hears of it. */
  takeMoney?(place: object, tell: (hear: () => void) => void): void
}

interface Page {
  form?: { data: { text: string } }
  send(): unknown
}

export const HOME = 'pages/workList/index'

const times = (texts: string[], text: string) => texts.filter((each) => each === text).length

const { createApp } = createRenderer({ createComment: () => ({}), insert() {}, remove() {}, parentNode() {}, nextSibling() {} } as never)

/** Wants one thing at a time, once, and answers truthfully. */
export class User {
  /** Nothing may be done too often, read as a success that was none, or get lost before it has arrived. */
  complaints: string[] = []
  /** Wanted, and not known to be done. */
  wish?: string
  /** So often it may be done: once more after each true no, since what was sent can still arrive. */
  private meant: string[] = []
  private known: string[] = []
  private typed?: string
  /** What the app has really sent last. */
  private sent = ''

  private step: Step = ['sends']
  private page?: Page
  private closePage = () => {}
  private isPaying = false
  private underWay = 0
  private sentAt?: Step
  /** Comes after the next thing that the user does. */
  private late: (() => void)[] = []

  constructor(readonly errand: Errand) {}

  /** It is done, as the app says, or the user has seen. */
  learn(text = this.wish) {
    if (text === undefined) return
    if (text === this.wish) this.wish = undefined
    this.known.push(text)
    if (times(this.known, text) > times(this.errand.done, text)) this.complaints.push(`“${text}” was no success`)
  }

  read(notice: string) {
    if (/成功/.test(notice) && !/可能|吗/.test(notice)) this.learn()
  }

  /** Nothing from who goes to look first. */
  answer(question: string) {
    if (!question.endsWith('成功了吗？')) return void this.read(question.split('，还要')[0]!)
    if (this.step[0] === 'looks elsewhere') return
    const isDone = times(this.errand.done, this.sent) > times(this.known, this.sent)
    if (isDone) this.learn(this.sent)
    else this.meant.push(this.sent)
    return isDone
  }

  hasNetwork = () => !fateOf(this.step[1]).isOffline

  async request({ url, data }: { url: string; data: Data }) {
    const run = app
    const isSent = this.errand.isSent(url)
    const { works, hears } = fateOf(this.step[isSent ? 1 : 2])
    const text = String(data.text ?? this.wish)
    if (isSent) this.sent = text
    let result: unknown
    const work = () => void (result = this.errand.serve(url, data, text))
    if (works === 'now') work()
    if (works === 'later') this.late.push(work)
    if (hears === 'later') await new Promise<void>((resolve) => this.late.push(resolve))
    // Nobody hears it in the next run.
    if (run !== app) await new Promise(() => {})
    if (typeof hears !== 'object') return answerWith(result)
    if ('errMsg' in hears) throw hears
    return hears
  }

  goToPay(place: object) {
    this.isPaying = true
    if (this.step[0] !== 'sends') return
    const isLate = fateOf(this.step[2]).works === 'later'
    this.errand.takeMoney?.(place, (hear) => (isLate ? this.late.push(hear) : hear()))
  }

  private want() {
    this.wish = this.errand.textOf(this.meant.length)
    this.meant.push(this.wish)
  }

  private type() {
    const form = this.page?.form
    const text = this.wish!
    if (!form) return
    if (this.typed === text && form.data.text !== text && !this.errand.done.includes(text))
      this.complaints.push(`“${text}” was typed in vain`)
    form.data.text = this.typed = text
  }

  /** Something covers the page meanwhile. */
  private async send() {
    this.sentAt = this.step
    this.underWay++
    await this.page!.send()
    this.underWay--
  }

  /** Resolves to whether there is still something to do. */
  private async open() {
    // Until a page has told how it went nobody begins the next one.
    if (this.wish === undefined && !this.underWay) this.want()
    if (this.page) return true
    pages.push(this.errand.name)
    const view = createApp({
      setup: () => {
        this.page = this.errand.open(this)
        return () => null
      },
    })
    view.mount({})
    this.closePage = () => view.unmount()
    await app.runHook('load', {})
    await app.runHook('show')
    await vi.advanceTimersByTimeAsync(1000)
    await this.noteClosed()
    return this.page && this.wish !== undefined
  }

  private async noteClosed() {
    if (!this.page || pages.at(-1) === this.errand.name) return
    await app.runHook('unload')
    this.closePage()
    this.forgetPage()
  }

  private forgetPage() {
    app.clearHooks()
    this.page = undefined
  }

  private acts: Record<Does, () => unknown> = {
    sends: async () => {
      if (!(await this.open()) || this.underWay) return
      this.type()
      // Impatient people tap twice.
      this.send()
      this.send()
    },
    'changes their mind': async () => {
      if (!(await this.open()) || this.underWay) return
      // Who pays turns back at the place where the money would go.
      if (this.errand.takeMoney) return void this.send()
      if (this.page!.form) this.want()
      this.type()
    },
    'looks elsewhere': async () => {
      await app.runHook('hide')
      pages.push(HOME)
      await vi.advanceTimersByTimeAsync(1000)
      pages.pop()
      await app.runHook('show')
    },
    'goes back': async () => {
      if (!this.page || (await app.runHook('backPress')).includes(true)) return
      pages.pop()
      await this.noteClosed()
    },
  }

  async does(step: Step) {
    this.step = step
    const late = this.late.splice(0)
    if (this.isPaying) await app.runHook('show')
    this.isPaying = false
    await this.acts[step[0]]()
    await vi.advanceTimersByTimeAsync(10_000)
    late.forEach((arrive) => arrive())
    await vi.advanceTimersByTimeAsync(1000)
    await this.noteClosed()
    if (this.isPaying) await app.runHook('hide')
    const { done } = this.errand
    const tooOften = done.find((text) => times(done, text) > times(this.meant, text))
    if (tooOften !== undefined) this.complaints.push(`“${tooOften}” was done too often`)
  }

  /** The app ends, and without a word in the middle of a sending. */
  async leaveApp() {
    const isCutOff = this.underWay && this.sentAt === this.step
    if (!this.isPaying && !isCutOff) await app.runHook('hide')
    vi.clearAllTimers()
    this.forgetPage()
    this.isPaying = false
    this.underWay = 0
  }
}
