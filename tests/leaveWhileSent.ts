import type { Phone } from './phone'

/** Leaves a form while it is on its way to `path`, and opens it again before the answer comes. */
export async function leaveWhileSent({ page, holdNext, tap, see }: Phone, path: RegExp, button: string, form: string) {
  const arrive = await holdNext(path)
  const sent = page.waitForRequest(path)
  await tap(button)
  await sent
  await page.goBack()
  await tap(form)
  await see('提交中')
  arrive()
  await see('上次提交已成功')
}
