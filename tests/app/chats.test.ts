import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { EMPLOYER, ROOM, WORKER } from '../chatRoom'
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
