import { pathToFileURL } from 'node:url'
import type { BrowserContext, Page } from 'playwright-core'

/** What the phone shows: the app's pages, each in a frame, and above them what the system draws. */
export class Screen {
  #isOff = false

  private constructor(readonly page: Page) {}

  static async open(context: BrowserContext, { top, bottom }: { top: number; bottom: number }) {
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } })
    await page.goto(pathToFileURL('tests/app/device/screen.html').href)
    return new Screen(page)
  }

  /** Runs in the browser; nobody hears again of what was on its way to a screen that went off. */
  async draw<Value, Result>(draw: (value: Value) => Result | Promise<Result>, value: Value): Promise<Result> {
    try {
      return await this.page.evaluate(draw as never, value)
    } catch (error) {
      if (this.#isOff) return new Promise(() => {})
      throw error
    }
  }

  async close() {
    this.#isOff = true
    await this.page.context().close()
  }
}
