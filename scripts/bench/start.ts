import { cpSync } from 'node:fs'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { serveApp } from '../../server/serve'
import { Device } from '../../tests/app/device/device'
import { installApp, installed } from '../../tests/app/install'
import { launchBrowser, phoneLook } from '../../tests/phone'
import { buildBlankPage } from './blankPage'
import { ratio } from './numbers'
import { amount } from './options'

const starts = amount(20, 1)

/** Milliseconds from the start of an app on the test phone to the frame that shows the first of these elements. */
async function measureStart(browser: Browser, server: string, app: string, selector: string) {
  const device = new Device({ app }, await browser.newContext(phoneLook), server)
  await device.switchOn()
  const start = performance.now()
  device.startApp()
  await device.screen.draw(whenPainted, selector)
  const time = performance.now() - start
  await device.switchOff()
  return time
}

const whenPainted = (selector: string) =>
  new Promise<void>((resolve) => {
    const look = () => {
      const page = document.querySelector<HTMLIFrameElement>('section.top iframe')?.contentDocument
      // What a frame finds is painted right after it.
      if (page?.querySelector(selector)) setTimeout(resolve)
      else requestAnimationFrame(look)
    }
    look()
  })

export async function reportStart() {
  await installApp()
  const blankPage = buildBlankPage('app')
  cpSync(join(installed, 'framework.js'), join(blankPage, 'framework.js'))
  const server = await serveApp({ root: installed })
  const browser = await launchBrowser('--allow-file-access-from-files')
  const apps: number[] = []
  const blanks: number[] = []
  // What else the machine does only adds, so the fastest counts.
  for (let run = 0; run < starts; run++) {
    blanks.push(await measureStart(browser, server.address, blankPage, '.blank'))
    apps.push(await measureStart(browser, server.address, installed, '.job-card'))
  }
  await browser.close()
  server.close()
  const [app, blank] = [Math.min(...apps), Math.min(...blanks)]
  return `On a phone, the first post after the start, against the page of an empty app: ${ratio(app, blank)}
  ${Math.round(app)} ms, ${Math.round(blank)} ms; goal: at most 1.1`
}
