import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import vm from 'node:vm'

/** What the oldest phones' script engines lack. */
const missing = [
  'Array.prototype.at',
  'Array.prototype.findLast',
  'Array.prototype.findLastIndex',
  'Array.prototype.toSorted',
  'Array.prototype.toReversed',
  'Array.prototype.toSpliced',
  'Array.prototype.with',
  'String.prototype.at',
  'String.prototype.replaceAll',
  'Object.fromEntries',
  'Object.hasOwn',
  'Object.groupBy',
  'Promise.allSettled',
  'Promise.any',
  'Promise.withResolvers',
  'Intl',
  'WeakRef',
  'FinalizationRegistry',
  'AggregateError',
]

type Task<Values extends unknown[]> = (...values: Values) => void

/** Runs the app's script as a phone does: beside the pages, with timers and what the phone defines, but no browser. */
export class Engine {
  #context: vm.Context
  #isStopped = false
  readonly #read = new Map<string, string>()

  constructor(
    readonly folder: string,
    readonly onError: (error: unknown) => void,
  ) {
    const silent = () => {}
    const error = (...words: unknown[]) => this.fail(words.join(' '))
    this.#context = vm.createContext({
      console: { log: silent, info: silent, debug: silent, warn: silent, error },
      setTimeout: this.#timer(setTimeout),
      setInterval: this.#timer(setInterval),
      clearTimeout,
      clearInterval,
    })
    this.run(missing.map((name) => `delete ${name}`).join('\n'))
    engines.push(this)
  }

  define(globals: object) {
    Object.assign(this.#context, globals)
  }

  /** Reads a script, so that a start is not measured by this machine's disk. */
  read(file: string, change = (code: string) => code) {
    const code = change(readFileSync(join(this.folder, file), 'utf8'))
    this.#read.set(file, code)
    return code
  }

  load(file: string, change?: (code: string) => string) {
    this.run(this.#read.get(file) ?? this.read(file, change), file)
  }

  run(code: string, filename?: string) {
    return vm.runInContext(code, this.#context, { filename })
  }

  /** Calls the app from outside; what goes wrong there is the app's fault. */
  call<Values extends unknown[]>(task: Task<Values>, ...values: Values) {
    if (this.#isStopped) return
    try {
      task(...values)
    } catch (error) {
      this.fail(error)
    }
  }

  fail(error: unknown) {
    if (!this.#isStopped) this.onError(error)
  }

  owns(promise: unknown) {
    return promise instanceof this.run('Promise')
  }

  stop() {
    this.#isStopped = true
  }

  #timer(start: typeof setTimeout | typeof setInterval) {
    return (task: Task<unknown[]>, ms?: number, ...values: unknown[]) => {
      const timer = start(() => {
        if (this.#isStopped) clearInterval(timer)
        else this.call(task, ...values)
      }, ms)
      return Number(timer.unref())
    }
  }
}

const engines: Engine[] = []

/** A promise that the app leaves rejected is no fault of the test's. */
function judgeRejections() {
  const others = process.listeners('unhandledRejection')
  process.removeAllListeners('unhandledRejection')
  process.on('unhandledRejection', (error, promise) => {
    const engine = engines.find((engine) => engine.owns(promise))
    if (engine) return engine.fail(error)
    if (!others.length) throw error
    others.forEach((listener) => listener(error, promise))
  })
}
judgeRejections()
