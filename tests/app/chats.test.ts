import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { EMPLOYER, ROOM, WORKER } from '../chatRoom'
import { keyboardHeight, size } from './device/modules/hardware'
import { usePhones } from './harness'
import type { AppPhone } from './phone'

const newPhone = usePhones()

async function openRoom(phone: AppPhone) {
  await phone.login(WORKER.phone)
  await phone.open(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await phone.see('好的，到了给您打电话。')
}

/** The server ends the login, and somebody logs in. */
async function changeTo(phone: AppPhone, member: string) {
  await phone.standin.next({ path: 'Users/feedback_type', code: 215 })
  await phone.open('meinfo/feedback/feedback')
  await phone.logInThere(member)
  await phone.see('请输入反馈内容')
}

test('a photo on its way into a chat is sent by its member alone, and its file waits for them', async () => {
  const phone = await newPhone()
  const sent = () => phone.standin.requests('chat/openim.sendmsg')
  await openRoom(phone)
  const release = phone.device.network.holdNext(/gonggong/)
  await phone.page.getByLabel('发送图片').tap()
  await phone.tap('相册选择')
  await phone.page.locator('.sending').waitFor({ state: 'attached' })
  await changeTo(phone, '13800000014')
  release()
  await pause(2000)
  expect(await sent()).toEqual([])

  await changeTo(phone, WORKER.phone)
  await phone.open(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await phone.page.getByLabel('未发送').tap()
  await phone.tap('重新发送')
  await phone.page.getByLabel('未发送').waitFor({ state: 'detached' })
  await expect.poll(sent).toMatchObject([{ query: { To_Account: EMPLOYER.id } }])
})

test('who closes the notice that they are logged in elsewhere by the back key is logged out, too', async () => {
  const phone = await newPhone()
  await openRoom(phone)
  const other = await newPhone()
  await openRoom(other)
  await phone.see('当前账号在其他设备登录，如果不是本人操作，请及时修改密码')
  phone.device.pressBack()
  await phone.see('退出成功')
  expect(phone.device.stored.get('token')).toBeUndefined()
  expect([...phone.device.stored.values()].join()).not.toContain(EMPLOYER.name)
})

test.each(['Android', 'iOS'] as const)('on %s a member writes and shows a picture in a chat, and reads the answer', async (os) => {
  const phone = await newPhone({ os })
  await openRoom(phone)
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
  await phone.standin.write(EMPLOYER.id, WORKER.id, ['看到了'])
  await phone.see('看到了')
  expect(await phone.page.getByLabel('未发送').count()).toBe(0)
})

test('the field of a chat stands above the keyboard', async () => {
  const phone = await newPhone()
  await openRoom(phone)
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
  await openRoom(phone)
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
