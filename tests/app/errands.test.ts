import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { keyboardHeight, size } from './device/modules/hardware'
import { usePhones } from './harness'
import type { AppPhone } from './phone'

const newPhone = usePhones()
const WORKER = '13800000002'
const EMPLOYER = '13800000003'

const expectNoWord = async (phone: AppPhone) => {
  await pause(500)
  expect(await phone.page.getByRole('status').allInnerTexts()).toEqual([])
}

test.each(['Android', 'iOS'] as const)('on %s who comes back from the camera without a picture reads nothing of it', async (os) => {
  const phone = await newPhone({ os, turnBack: ['camera'] })
  await phone.login(WORKER, true)
  await phone.open('recruit/projectIntroduction/index')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await expectNoWord(phone)
  await phone.open('pages_d/discover/discoverCreate/index')
  await phone.tap('添加视频')
  await phone.tap('拍摄')
  await expectNoWord(phone)
})

test('who backs out of the login by Apple reads nothing of it', async () => {
  const phone = await newPhone({ os: 'iOS', turnBack: ['apple'] })
  await phone.open('pages_d/users/login/index')
  await phone.tap('已阅读并同意')
  await phone.tap('通过 Apple 登录')
  await expectNoWord(phone)
})

test.each(['Android', 'iOS'] as const)('on %s a large document comes whole from the file manager', async (os) => {
  const phone = await newPhone({ os })
  phone.device.document.buffer = Buffer.alloc(7_000_000, '0123456789')
  await phone.login(EMPLOYER)
  await phone.open('cooperate/index/index')
  await phone.tap('请上传招标文件')
  await phone.tap('系统文件')
  await phone.see('文件')
  const { _doc } = phone.device.files.folders
  const [copy] = readdirSync(_doc!, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('招标文件.pdf'))
  expect(readFileSync(join(_doc!, copy!)).equals(phone.device.document.buffer)).toBe(true)
})

test.each(['Android', 'iOS'] as const)('on %s a contract can be read before it is signed', async (os) => {
  const phone = await newPhone({ os })
  await phone.login(EMPLOYER)
  await phone.open('meinfo/orderlist/orderlist')
  await phone.tap('合同')
  await phone.tap('合同签约')
  await phone.tap('去签约')
  await phone.tap('预览')
  await expect.poll(() => phone.device.handedOver).toMatchObject([{ to: 'reader', what: expect.stringMatching(/\.doc$/) }])
})

test('who is offered an empty document picks another one', async () => {
  const phone = await newPhone()
  phone.device.document.buffer = Buffer.alloc(0)
  await phone.login(EMPLOYER)
  await phone.open('cooperate/index/index')
  await phone.tap('请上传招标文件')
  await phone.tap('系统文件')
  await phone.see('无法读取该文件，请选择其他文件')
  phone.device.document.buffer = Buffer.from('%PDF-1.4')
  await phone.page.getByLabel('选择文件').tap()
  await phone.see('文件')
})

test('a scanned code leads to its page', async () => {
  const phone = await newPhone()
  phone.device.code = `${phone.device.server}/?pc_myResume`
  await phone.login(WORKER)
  await phone.open('pages/me/me')
  await phone.page.getByLabel('扫码').tap()
  await phone.see('项目经验')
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

test('a note goes to a friend with a photo that WeChat takes', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await phone.page.getByLabel('分享').tap()
  await expect.poll(() => phone.device.handedOver).toMatchObject([{ to: 'weixin', what: { type: 'web' } }])
})

test('on an iPhone a swipe from the edge leaves a page, unless something lies over it', async () => {
  const phone = await newPhone({ os: 'iOS' })
  await phone.login(WORKER)
  await phone.open()
  const cards = phone.page.locator('.job-card')
  await cards.first().tap()
  await phone.page.getByLabel('分享').tap()
  await phone.see('微信好友')
  phone.device.pressBack()
  await pause(300)
  await phone.tap('取消')
  await phone.page.getByText('微信好友').waitFor({ state: 'detached' })
  phone.device.pressBack()
  await cards.first().waitFor()
})

test('who pays without WeChat on the phone reads what is missing', async () => {
  const phone = await newPhone({ weixin: false })
  await phone.login(WORKER, true)
  await phone.open('pages_d/goods/cashier/index', { order_id: 3001 })
  const jsConfig = { prepayid: 'wx7' }
  await phone.standin.next({ path: 'order/payment', body: { status: 200, data: { status: 'WECHAT_PAY', result: { jsConfig } } } })
  await phone.tap('确认付款')
  await phone.see('请安装微信，请重试')
})

test('who has a SIM card logs in with one tap, once they want to', async () => {
  const phone = await newPhone({ sim: WORKER })
  await phone.open()
  await phone.tap('消息')
  await phone.tap('关闭')
  await phone.tap('一键登录')
  await phone.tap('本机号码一键登录')
  await phone.see('登录成功')
  await phone.tap('我的')
  await phone.see('周建国')
})

test('a login holds on a phone that has no room to store it', async () => {
  const phone = await newPhone({ full: true })
  phone.device.faults.expected = /^文件缓存保存失败/
  await phone.open()
  await phone.tap('消息')
  await phone.logInThere(WORKER)
  await phone.see('登录成功')
  await phone.tap('我的')
  await phone.see('周建国')
})
