import type { Page } from 'playwright-core'

/** The framework's own: a scroll-view that left its page at once is still scrolled to its start. */
const harmless = /null \(setting 'scroll(Left|Top)'\)/

/** Errors of the app's script and of its pages, missing files and answers, requests to foreign hosts. */
export class Faults {
  readonly found: string[] = []
  /** Paths whose answers the test has disturbed. */
  readonly disturbed: string[] = []
  /** What the app must write to the console in this test. */
  expected?: RegExp

  constructor(readonly server: string) {}

  add = (error: unknown) => {
    const { told, stack, errMsg } = Object(error) as { told?: boolean; stack?: string; errMsg?: string }
    const fault = stack ?? errMsg ?? String(error)
    // The app has told its user of some.
    if (!told && !this.expected?.test(fault)) this.found.push(fault)
  }

  judge(url: string, status: number) {
    if (!url.startsWith(this.server)) this.add(`foreign host: ${url}`)
    else if (status >= 400 && !this.disturbed.some((path) => url.includes(path))) this.add(`${status} ${url}`)
  }

  watch(page: Page) {
    page.on('pageerror', (error) => harmless.test(error.message) || this.add(error))
    page.on('console', (message) => {
      // Missing files and failed answers are judged below.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load')) this.add(message.text())
    })
    page.on('response', (response) => {
      if (response.url().startsWith('http')) this.judge(response.url(), response.status())
    })
    page.on('requestfailed', (request) => {
      // The framework asks for the styles of every page, also of those that have none.
      const isMissing = request.failure()?.errorText === 'net::ERR_FILE_NOT_FOUND' && !request.url().endsWith('.css')
      if (isMissing) this.add(`missing file: ${request.url()}`)
    })
  }
}
