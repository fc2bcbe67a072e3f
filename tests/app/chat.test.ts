import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { keyboardHeight, size } from './device/modules/hardware'
import { usePhones } from './harness'

const newPhone = usePhones()

test.each(['Android', 'iOS'] as const)('on %s a member writes and shows a picture in a chat, and reads the answer', async (os) => {
  const phone = await newPhone({ os })
  await phone.login(WORKER)
  await phone.open('meinfo/message/room/room', { pageId: 'C2Cim_10003' })
  await phone.see('好的，到了给您打电话。')
  await phone.type('请输入聊天内容...', '我在东门')
  await phone.tap('发送')
  await phone.see('我在东门')
  const pictures = phone.page.getByLabel('图片', { exact: true })
  const before = await pictures.count()
  await phone.page.getByLabel('发送图片').tap()
  await phone.tap('相册选择')
  await expect.poll(() => pictures.count()).toBe(before + 1)
  await phone.page.locator('.sending').waitFor({ state: 'detached' })
  const { query } = (await phone.standin.requests('chat/openim.sendmsg')).at(-1)!
  // The client has measured it at its new address.
  const large = { Width: 160, URL: expect.stringMatching(/\.(png|jpg)$/) }
  expect(query.MsgBody).toMatchObject([{ MsgContent: { ImageInfoArray: [large, {}, {}] } }])
  await phone.standin.write('im_10003', 'im_10002', ['看到了'])
  await phone.see('看到了')
  expect(await phone.page.getByLabel('未发送').count()).toBe(0)
})

test('the field of a chat stands above the keyboard', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('meinfo/message/room/room', { pageId: 'C2Cim_10003' })
  await phone.type('请输入聊天内容...', '我在东门')
  const bottom = async () => {
    const { y, height } = (await phone.page.getByText('发送', { exact: true }).boundingBox())!
    return y + height
  }
  await expect.poll(bottom).toBeLessThan(size.height - keyboardHeight)
})

test.each(['Android', 'iOS'] as const)('on %s what is said while a button is held goes off, and can be heard', async (os) => {
  const phone = await newPhone({ os })
  const glass = phone.device.screen.page
  const voices = phone.page.getByLabel(/^语音，/)
  await phone.login(WORKER)
  await phone.open('meinfo/message/room/room', { pageId: 'C2Cim_10003' })
  await phone.page.getByLabel('语音', { exact: true }).tap()
  const { x, y } = (await phone.page.getByText('按住说话').boundingBox())!
  const before = await voices.count()
  const devtools = await glass.context().newCDPSession(glass)
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] })
  await pause(1200)
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await expect.poll(() => voices.count()).toBe(before + 1)
  await expect.poll(() => phone.standin.requests('chat/openim.sendmsg')).toHaveLength(1)
  await voices.last().tap()
  await phone.page.locator('.playing').waitFor()
  await phone.page.locator('.playing').waitFor({ state: 'detached' })
})
