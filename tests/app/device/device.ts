import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import type { BrowserContext } from 'playwright-core'
import { installed, serverOfBuild } from '../install'
import { NativeElement, nativeDocument } from './elements'
import { Engine } from './engine'
import { Faults } from './faults'
import { Files } from './files'
import { Listeners } from './listeners'
import { nativeModules, plusModules } from './modules'
import { keyboardHeight, size } from './modules/hardware'
import { systemBars } from './modules/navigator'
import { Network } from './network'
import { installMap } from './pageMap'
import { installPlus } from './pagePlus'
import { Player } from './player'
import { Screen } from './screen'
import { type Consent, type Errand, User } from './user'

export type Failed = (error: { code: number; message: string } | null) => void

export interface Model {
  os: 'Android' | 'iOS'
  refuse: Consent[]
  /** Answered with a "not now", which Android lets the app ask again after. */
  putOff: Consent[]
  /** Where the user changes their mind, and comes back with nothing. */
  turnBack: Errand[]
  /** Whether WeChat is installed. */
  weixin: boolean
  /** The number of its SIM card. Without one no carrier vouches for its user. */
  sim: string
  offline: boolean
  /** It has no room for anything more to be stored. */
  full: boolean
  /** What came with the notice whose tap starts the app. */
  startedBy: string
  /** The folder of the app on it. */
  app: string
}

/** Milliseconds. */
const patience = 30_000

/** Of the app, in the order in which a phone starts them. */
const scripts = ['app-config-service.js', 'framework.js', 'app-service.js']

const oldest = { Android: '9', iOS: '13.0' }

/** An invented phone with the app on it. Its modules answer the app's script, its screen shows the pages. */
export class Device {
  readonly os: Model['os']
  readonly osVersion: string
  readonly bars: { top: number; bottom: number }
  readonly user: User
  readonly faults: Faults
  readonly network: Network
  readonly files: Files
  readonly stored = new Map<string, string>()
  readonly events = new Listeners()
  readonly keys = new Listeners()
  /** What other apps of the phone got from this one. */
  readonly handedOver: { to: string; what: unknown }[] = []
  /** The system's list of open apps gets no picture of the screen. */
  isSecret = false
  /** What the user picks in the file manager. */
  document = { name: '招标文件.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
  /** What the user holds before the scanner. */
  code = ''
  /** The chat user whose notices the phone gets. */
  noticesOf = ''
  readonly startedBy: string
  /** What another app had this one do. */
  link = ''
  /** What the app was packed with. */
  readonly manifest
  readonly hasWeixin: boolean
  readonly sim: string
  readonly isFull: boolean
  screen!: Screen
  #engine: Engine
  #isOff = false

  constructor(
    {
      os = 'Android',
      refuse = [],
      putOff = [],
      turnBack = [],
      weixin = true,
      sim = '',
      offline = false,
      full = false,
      startedBy = '',
      app = installed,
    }: Partial<Model>,
    readonly context: BrowserContext,
    readonly server: string,
  ) {
    this.os = os
    this.osVersion = oldest[os]
    this.bars = systemBars[os]
    this.user = new User(os, refuse, putOff, turnBack)
    this.hasWeixin = weixin
    this.sim = sim
    this.isFull = full
    this.startedBy = startedBy
    this.faults = new Faults(server)
    this.network = new Network(server, this.faults, offline)
    this.files = new Files(app)
    this.manifest = JSON.parse(readFileSync(join(app, 'manifest.json'), 'utf8'))
    this.#engine = new Engine(app, this.faults.add)
  }

  async switchOn() {
    const { context, os, osVersion, files, bars } = this
    await context.exposeBinding('toScript', (_, data) => this.answer(() => this.events.emit('plusMessage', { data })))
    await context.exposeBinding('writeFile', (_, path, base64, at) => files.writeAt(path, Buffer.from(base64, 'base64'), at))
    await context.exposeBinding('raiseKeyboard', (_, isUp) =>
      this.answer(() => this.events.emit('KeyboardHeightChange', { height: isUp ? keyboardHeight : 0 })),
    )
    await context.exposeBinding('pressBack', () => this.answer(() => this.keys.emit('backbutton')))
    await context.exposeBinding('touchNative', (_, page, element, name, details) =>
      this.answer(() => this.run('plus').webview.getWebviewById(page)?.root.find(element)?.fire(name, details)),
    )
    // Functions that are handed to the browser may call this helper of the compiler.
    await context.addInitScript('window.__name = (value) => value')
    await context.addInitScript(installPlus, { os, osVersion, folders: files.folders, size, bars })
    await context.addInitScript(installMap)
    this.screen = await Screen.open(context, bars)
    this.faults.watch(this.screen.page)
    this.screen.page.on('filechooser', (chooser) => this.user.turnsBackFrom('files') || chooser.setFiles(this.document))
    for (const script of scripts) this.#engine.read(script, (code) => code.split(serverOfBuild).join(this.server))
  }

  async startApp() {
    const { google } = this.manifest.plus.distribute
    if (google?.permissionPhoneState?.request !== 'none') this.faults.add('The app asks for the phone state before anybody says why')
    const modules = nativeModules(this)
    const weex = {
      config: { env: { scale: size.scale, deviceWidth: size.width * size.scale } },
      requireModule: (name: string) => modules[name],
      document: nativeDocument((type) => (type === 'u-video' ? new Player(type, this.screen) : new NativeElement(type))),
    }
    const register = (_name: string, { create }: { create(...options: object[]): { instance: object } }) =>
      this.#engine.define(create({}, { weex }).instance)
    this.#engine.define({ plus: plusModules(this), weex, service: { register }, exports: { platform: this.os } })
    for (const script of scripts) this.#engine.load(script)
    this.answer(() => this.events.emit('splashclosed'))
    await this.#mayNavigate()
  }

  /** Opens a page above the first one. */
  async openPage(route: string, search: string) {
    await this.#mayNavigate()
    const { isTabBar } = this.run('__uniRoutes').find(({ path }: { path: string }) => path === `/${route}`).meta
    const move = isTabBar ? 'switchTab' : this.run('getCurrentPages().length') > 1 ? 'redirectTo' : 'navigateTo'
    await this.run(`uni.${move}({ url: ${JSON.stringify(`/${route}?${search}`)} })`)
  }

  /** The framework opens a page only in a web view that it has made ready before. */
  async #mayNavigate() {
    const isReady = 'plus.webview.all().some(({ loaded, __uniapp_route }) => loaded && !__uniapp_route)'
    for (const start = Date.now(); !this.#isOff && !this.run(isReady); await pause(10)) {
      if (Date.now() - start > patience) throw new Error('The framework is not ready to open a page')
    }
  }

  /** Runs a line of script inside the app. */
  run = (code: string) => this.#engine.run(code)

  /** Starts a page that the phone draws itself, by its own file. */
  startPage(file: string) {
    this.#engine.load(file, (code) => `((Vue) => {${code}\n})(NativeVue)`)
  }

  /** What the phone answers comes later, never at once. */
  answer<Values extends unknown[]>(then: (...values: Values) => void, ...values: Values) {
    setImmediate(() => this.#engine.call(then, ...values))
  }

  handOver(to: string, what: unknown = '') {
    this.handedOver.push({ to, what })
  }

  /** Another app opens a link; the system finds whose it is by its scheme. */
  openLink(address: string) {
    const { google, apple } = this.manifest.plus.distribute
    const own = this.os === 'Android' ? google.schemes : apple.urltypes
    if (!address.startsWith(`${own}://`)) throw new Error(`No app opens ${address}`)
    this.link = address
    this.answer(() => this.events.emit('newintent'))
  }

  /** By the phone's own key; an iPhone has none, but closes a page that is swiped from the edge. */
  pressBack() {
    this.answer(() => {
      if (this.os === 'Android') return this.keys.emit('backbutton')
      const view = this.run('plus').webview.currentWebview()
      if (view.getStyle().popGesture === 'none' || this.run('getCurrentPages().length') === 1) return
      view.emit('popGesture', { type: 'end', result: true })
      view.close()
    })
  }

  async switchOff() {
    this.#isOff = true
    this.#engine.stop()
    this.network.hangUp()
    await this.screen.close()
    this.files.remove()
  }
}
