import { describe, expect, test } from 'vitest'
import { choosePicture, EMPLOYER as OTHER, failed, ROOM, workerInRoom } from './chatRoom'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const PROMOTER = '13800000014'
const FEEDBACK = 'meinfo/feedback/feedback'
const STORE = 'settle/addcompany/addcompany'
const EMPLOYER = '13800000003'
const PROMOTION = { route: 'recruit/publishPay/index', query: { occupationType: 2, id: 4501 } }

type Query = Record<string, string | number>

const written = () => app.page.locator('textarea').filter({ visible: true }).inputValue()
const storeName = () => app.page.locator('uni-page').last().locator('input').first()

async function logOut() {
  await app.openNext('meinfo/setting/setting/index')
  await app.tap('退出登录')
  await app.tap('退出登录')
  await app.see('免费联系')
}

async function comeBackAs(phone: string, route: string, query?: Query) {
  await app.openNext('login/login/login')
  await app.enterAs(phone)
  await app.see('免费联系')
  await app.openNext(route, query)
}

/** The worker's login ends with the text that they have written. */
async function loseLoginOverForm() {
  await app.login(WORKER)
  await app.open(FEEDBACK)
  await app.page.locator('textarea').fill('登录老是失效')
  await app.standin.next({ path: 'Users/feedback', code: 215 })
  await app.tap('确认提交')
}

test('a form is empty for whoever logs in over it, and as it was for its member', async () => {
  await loseLoginOverForm()
  await app.enterAs(PROMOTER)
  await app.see('反馈内容')
  await expect.poll(written).toBe('')

  await logOut()
  await comeBackAs(WORKER, FEEDBACK)
  await expect.poll(written).toBe('登录老是失效')
})

test('a form opens anew for whoever logs in over it, also when they are back before the login is', async () => {
  await loseLoginOverForm()
  await app.tap('密码登录')
  await app.type('请输入手机号', PROMOTER)
  await app.type('请输入您的登录密码', 'abc123456')
  await app.standin.next({ path: 'Login/index', delay: 1500 })
  await app.tap('登录')
  await app.tap('同意并登录')
  await app.see('提交中')
  await app.page.goBack()
  await app.see('登录成功')
  await expect.poll(written).toBe('')
})

test('what was put aside survives the logout, for its member alone', async () => {
  await app.login(WORKER)
  await app.open(STORE, { sign_service_type: 2 })
  await app.type('请输入门店名称', '建国图文店')
  await app.tap('暂存')
  await app.see('暂存成功')
  await logOut()
  await comeBackAs(PROMOTER, STORE, { sign_service_type: 2 })
  await app.see('请输入门店名称')
  await logOut()
  await comeBackAs(WORKER, STORE, { sign_service_type: 2 })
  await expect.poll(() => storeName().inputValue()).toBe('建国图文店')
})

test('a number that stood in a form, and that nobody has typed, goes with the login', async () => {
  const NEW = '13800000001'
  await app.login(NEW)
  await app.open('recruit/publishResume/index')
  await expect.poll(() => app.page.locator('uni-input input').first().inputValue()).toBe(NEW)
  await app.leaveAndReturn()
  await logOut()
  expect(await app.page.evaluate(() => JSON.stringify(localStorage))).not.toContain(NEW)
})

test('a message that was begun, and a first resume, are there when the app starts anew', async () => {
  const ROOM = { pageId: 'C2Cim_10003' }
  await app.login(WORKER)
  await app.open('meinfo/message/room/room', ROOM)
  await app.type('请输入聊天内容...', '我在东门')
  await app.openNext('recruit/publishResume/index')
  await app.type('请输入您的姓名', '周建国')
  await app.open('meinfo/message/room/room', ROOM)
  await app.see('好的，到了给您打电话。')
  await expect.poll(written).toBe('我在东门')
  await app.openNext('recruit/publishResume/index')
  await expect.poll(() => app.page.locator('uni-page').last().locator('input').nth(1).inputValue()).toBe('周建国')
})

test('a message and a first resume that were begun outlast a logout and a new start', async () => {
  const room = { pageId: `C2C${OTHER.id}` }
  await app.login(WORKER)
  await app.open(ROOM, room)
  await app.type('请输入聊天内容...', '我在东门')
  await app.openNext('recruit/publishResume/index')
  await app.type('请输入您的姓名', '周建国')
  await logOut()
  await app.open('login/login/login')
  await app.enterAs(WORKER)
  await app.see('免费联系')
  await app.openNext(ROOM, room)
  await expect.poll(written).toBe('我在东门')
  await app.openNext('recruit/publishResume/index')
  await expect.poll(() => app.page.locator('uni-page').last().locator('input').nth(1).inputValue()).toBe('周建国')
})

test("a logout leaves nothing of the member's chats on the phone", async () => {
  await workerInRoom(app)
  const stored = () => app.page.evaluate(() => JSON.stringify(localStorage))
  // The chat client writes down every now and then what it knows.
  await app.pass(30_000)
  await logOut()
  await app.pass(30_000)
  for (const trace of [OTHER.name, OTHER.id, '好的，到了给您打电话。']) expect(await stored()).not.toContain(trace)

  // Older versions did.
  await app.page.evaluate((name) => localStorage.setItem('TIM_1_im_7_conversationMap', name), OTHER.name)
  await app.open('')
  await expect.poll(stored).not.toContain(OTHER.name)
})

test('an answer to the member before tells the next one nothing', async () => {
  await app.login(WORKER)
  await app.open('pages/me/me')
  await app.see('周建国')
  const release = await app.holdNext(/Users\/index/)
  await app.standin.next({ path: 'Users/feedback_type', code: 215 })
  await app.openNext('meinfo/update/index/index')
  await app.see('个人信息')
  await app.openNext(FEEDBACK)
  await app.enterAs(PROMOTER)
  await app.see('反馈内容')
  await app.page.clock.runFor(600)
  await app.back()
  await app.see('郑海霞')
  release()
  await app.answered()
  expect(await app.text('周建国').count()).toBe(0)
})

test('a page that opens anew for another member is about the same', async () => {
  await app.login(WORKER)
  await app.open('search/workSearch/index')
  await app.page.locator('input').fill('幕墙')
  await app.tap('搜索')
  await app.standin.next({ path: 'job_mark/mark_favorite', code: 215 })
  await app.page.locator('.job-card').first().tap()
  await app.tap('收藏')
  await app.enterAs(PROMOTER)
  await app.see('免费联系')
  await app.back()
  await app.see('幕墙')
  await app.page.locator('.job-card').filter({ visible: true }).first().waitFor()
})

const handovers = {
  'has logged out': async (route: string, query?: Query) => {
    await logOut()
    await comeBackAs(PROMOTER, route, query)
  },
  'was logged out by the server': async () => {
    await app.standin.next({ path: 'Users/feedback_type', code: 215 })
    await app.openNext(FEEDBACK)
    await app.enterAs(PROMOTER)
    await app.see('反馈内容')
    await app.page.goBack()
  },
}

describe.each(Object.entries(handovers))('who takes the phone over from a member who %s', (_, handOver) => {
  test('lands on no payment of theirs, which counts when they are back', async () => {
    await app.login(EMPLOYER)
    await app.open(PROMOTION.route, PROMOTION.query)
    await app.tap('支付宝支付')
    await app.tap('确认支付')
    const [, order = ''] = /pay\/(.*)/.exec((await app.page.locator('iframe').getAttribute('src')) ?? '') ?? []
    await handOver(PROMOTION.route, PROMOTION.query)
    await app.see('职位不存在')
    expect(await app.page.locator('iframe').count()).toBe(0)

    await app.standin.pay(order)
    await app.leaveAndReturn()
    await app.gone('支付成功!')
    await logOut()
    await comeBackAs(EMPLOYER, PROMOTION.route, PROMOTION.query)
    await app.see('支付成功!')
  })

  test('gets no picture that was still on its way', async () => {
    const PROFILE = 'meinfo/update/index/index'
    await app.login(WORKER)
    await app.open(PROFILE)
    const chooser = app.page.waitForEvent('filechooser')
    await app.tap('头像')
    await app.tap('相册选择')
    const release = await app.holdNext(/uplodeing/)
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
    await app.see('上传中')
    await handOver(PROFILE)
    await app.see('个人信息')
    release()
    await app.answered()
    expect(await app.standin.requests('Users/personal')).toEqual([])
  })

  test('sends no photo of theirs that was on its way into a chat, and that waits for them', async () => {
    const room = { pageId: `C2C${OTHER.id}` }
    await workerInRoom(app)
    const release = await app.holdNext(/gonggong/)
    await choosePicture(app, '发送图片', 'site.png')
    await handOver(ROOM, room)
    await app.see('常用语')
    release()
    await app.pass(20_000)
    expect(await app.standin.requests('chat/openim.sendmsg')).toEqual([])

    await logOut()
    await comeBackAs(WORKER, ROOM, room)
    await failed(app).tap()
    await app.tap('重新发送')
    await failed(app).waitFor({ state: 'detached' })
    await expect.poll(() => app.standin.requests('chat/openim.sendmsg')).toMatchObject([{ query: { To_Account: OTHER.id } }])
  })

  test('sends no message of theirs, which waits for them', async () => {
    const ROOM = { pageId: 'C2Cim_10003' }
    await app.login(WORKER)
    await app.open('meinfo/message/room/room', ROOM)
    await app.standin.next({ path: 'chat/openim.sendmsg', code: 20004 })
    await app.type('请输入聊天内容...', '我在东门')
    await app.tap('发送')
    await app.see('发送失败，请重试')
    await app.type('请输入聊天内容...', '马上进场')
    await handOver('meinfo/message/room/room', ROOM)
    await expect.poll(written).toBe('')
    await app.gone('我在东门')

    await logOut()
    await comeBackAs(WORKER, 'meinfo/message/room/room', ROOM)
    await app.see('我在东门')
    await expect.poll(written).toBe('马上进场')
    expect(await app.standin.requests('chat/openim.sendmsg')).toHaveLength(1)
  })
})

test('a tab of the browser whose member has changed in another one sends nothing in the name of the new one', async () => {
  await app.login(WORKER)
  await app.open(FEEDBACK)
  await app.page.locator('textarea').fill('登录老是失效')
  const other = await app.context.newPage()
  await app.login(PROMOTER, false, other)
  await app.tap('确认提交')
  await expect.poll(written).toBe('')
  expect(await app.standin.requests('Users/feedback')).toEqual([])

  await logOut()
  await comeBackAs(WORKER, FEEDBACK)
  await expect.poll(written).toBe('登录老是失效')
})
