import type { Phone } from '../../tests/phone'
import { ratio } from './numbers'
import { amount } from './options'
import { openFastPhone } from './phones'

const visits = amount(50, 10)

/** Gives what counts the objects alive: the heap's size would hold compiled code and the browser's own records, too. */
export async function objectCounter({ page, context }: Pick<Phone, 'page' | 'context'>) {
  const devtools = await context.newCDPSession(page)
  return async () => {
    const { result } = await devtools.send('Runtime.evaluate', { expression: 'Object.prototype' })
    const { objects } = await devtools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId!, objectGroup: 'all' })
    const count = { objectId: objects.objectId!, functionDeclaration: 'function () { return this.length }' }
    const {
      result: { value },
    } = await devtools.send('Runtime.callFunctionOn', count)
    await devtools.send('Runtime.releaseObjectGroup', { objectGroup: 'all' })
    return value as number
  }
}

/** Opens a post and goes back, again and again; answers the objects alive after the first visits and after all. */
async function measureMemory() {
  const phone = await openFastPhone()
  const { page, context, open, answered } = phone
  const countObjects = await objectCounter(phone)
  /** A page that still waits for an answer is held by it, though the user has left. */
  const countSettled = async () => {
    await answered()
    return countObjects()
  }
  await open('')
  const card = page.locator('.job-card').first()
  let early = 0
  for (let visit = 1; visit <= visits; visit++) {
    await card.tap()
    await page.waitForURL(/details/)
    await page.goBack()
    await card.waitFor()
    if (visit === visits / 10) early = await countSettled()
  }
  const late = await countSettled()
  await context.close()
  return { early, late }
}

export async function reportMemory() {
  const { early, late } = await measureMemory()
  return `Objects in memory after ${visits} visits to a post, against ${visits / 10}: ${ratio(late, early)}
  ${late}, ${early}; goal: 1`
}
