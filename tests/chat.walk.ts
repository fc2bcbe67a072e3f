import { expect, test } from 'vitest'
import { bubble, choosePicture, EMPLOYER, failed, openRoom, ROOM, TAB, WORKER, workerInRoom, write } from './chatRoom'
import { useApp } from './harness'
import type { Phone } from './phone'

const app = useApp()

/** Once the page that shows has taken the place of the one before. */
async function back({ page, pass }: Phone) {
  await pass(300)
  await page.getByLabel('返回').filter({ visible: true }).last().tap()
}

/** What the tab counts as unread: in its title, in the line below, and on all rows together. */
async function unread({ page }: Phone) {
  const numbers = async (selector: string) =>
    (await page.locator(selector).filter({ visible: true }).allTextContents()).map((text) => Number(/\d+/.exec(text)?.[0] ?? 0))
  const sum = (counts: number[]) => counts.reduce((all, count) => all + count, 0)
  return {
    title: sum(await numbers('.title:first-child .badge')),
    line: sum(await numbers('.unread')),
    rows: sum(await numbers('.talk .badge')),
  }
}

async function employerAtTab() {
  const employer = await app.anotherPhone()
  await employer.login(EMPLOYER.phone)
  await employer.open(TAB)
  await employer.see(WORKER.name)
  return employer
}

test('two members write to each other, and every badge knows what was read', async () => {
  const employer = await employerAtTab()
  await workerInRoom(app)
  const before = await unread(employer)
  expect(before).toEqual({ title: before.line, line: before.line, rows: before.line })

  await write(app, '师傅，明天几点开工？')
  await app.see('师傅，明天几点开工？')
  await expect.poll(() => unread(employer)).toEqual({ title: before.line + 1, line: before.line + 1, rows: before.line + 1 })
  await employer.shot('tab')

  await employer.page.getByRole('alert').tap()
  await employer.see('师傅，明天几点开工？')
  await employer.tap('常用语')
  await employer.tap('好的，稍后联系您。')
  await app.see('好的，稍后联系您。')
  // Its name doesn't say that it is a picture.
  await choosePicture(employer, '发送图片', 'site')
  const pictures = app.page.getByLabel('图片', { exact: true })
  await expect.poll(() => pictures.count()).toBe(2)
  // As high as the whole screen that it shows: the client has read the file from its new address.
  expect(Math.round((await pictures.last().boundingBox())!.height)).toBe(217)
  await app.shot('room')

  await back(employer)
  await expect.poll(async () => (await unread(employer)).rows).toBeLessThan(before.line)
  const after = await unread(employer)
  expect(after).toEqual({ title: after.rows, line: after.rows, rows: after.rows })
})

test('a message that is refused keeps its sign, also after a new start, and arrives once when it is sent again', async () => {
  await workerInRoom(app)
  await app.standin.next({ path: 'chat/openim.sendmsg', code: 20004 })
  await write(app, '我在东门')
  await app.see('发送失败，请重试')
  await back(app)
  await app.openNext(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await failed(app).waitFor()
  await openRoom(app)
  await failed(app).tap()
  await app.tap('重新发送')
  await failed(app).waitFor({ state: 'detached' })

  const employer = await employerAtTab()
  await employer.tap(WORKER.name)
  await employer.see('我在东门')
  expect(await bubble(employer, '我在东门').count()).toBe(1)
})

test('a message whose answer got lost is there once, whether it is sent again or found', async () => {
  const lose = async (words: string) => {
    await app.standin.next({ path: 'chat/openim.sendmsg', drop: true })
    await write(app, words)
    // The client waits long, and tries again by itself.
    while (!(await failed(app).count())) await app.pass(5000)
  }
  await workerInRoom(app)
  await lose('我在东门')
  await failed(app).tap()
  await app.tap('重新发送')
  await failed(app).waitFor({ state: 'detached' })
  await lose('我在西门')
  await openRoom(app)
  await failed(app).waitFor({ state: 'detached' })
  for (const words of ['我在东门', '我在西门']) expect(await bubble(app, words).count()).toBe(1)
})

test.each([
  ['含有敏感词，无法发送', '加微信', 80001],
  ['内容过长，无法发送', '长'.repeat(5000), 0],
])('what the service never takes says why, and offers no second try: %s', async (reason, words, code) => {
  await workerInRoom(app)
  if (code) await app.standin.next({ path: 'chat/openim.sendmsg', code })
  await write(app, words)
  await app.see(reason)
  await openRoom(app)
  await failed(app).tap()
  await app.see(reason)
  expect(await app.text('重新发送').count()).toBe(0)
  await app.shot('refused')
  await app.tap('删除')
  await bubble(app, words).waitFor({ state: 'detached' })
})

test('messages wait for their member when the chat login ends while one is sent', async () => {
  const send = async (words: string, code: number) => {
    await app.standin.next({ path: 'chat/openim.sendmsg', code })
    await write(app, words)
    await failed(app).last().waitFor()
  }
  await workerInRoom(app)
  await send('我在东门', 20004)
  await send('我在西门', 70001)
  await app.see('当前身份已过期，请重新登录')
  await app.tap('我知道了')
  await app.see('免费联系')
  await app.openNext('login/login/login')
  await app.enterAs(WORKER.phone)
  await app.see('免费联系')
  await app.openNext(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await expect.poll(() => failed(app).count()).toBe(2)
  for (const left of [1, 0]) {
    await failed(app).first().tap()
    await app.tap('重新发送')
    await expect.poll(() => failed(app).count()).toBe(left)
  }
})

test('a room whose member lacks a part of their chat login can be loaded again', async () => {
  await app.login(WORKER.phone)
  const body = { code: 200, message: '', result: { UserID: WORKER.id } }
  await app.standin.next({ path: 'member_im/get_sig', body, times: 2 })
  await app.open(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await app.tap('重新加载')
  await app.see('好的，到了给您打电话。')
})

test('an impatient finger clears what is unread once', async () => {
  await app.login(WORKER.phone)
  await app.open(TAB)
  await app.see(EMPLOYER.name)
  await app.standin.next({ path: 'chat/openim.read_all_unread_msg', delay: 300 })
  const { x, y } = (await app.text('清除未读').boundingBox())!
  for (const _ of [1, 2, 3]) await app.page.touchscreen.tap(x + 9, y + 9)
  await expect.poll(() => unread(app)).toMatchObject({ rows: 0 })
  await app.pass(500)
  expect(await app.text('请求失败，请重试').count()).toBe(0)
})

test('the list of chats is whole at a slow start, and counts what stands in it', async () => {
  await app.login(WORKER.phone)
  await app.standin.next({ path: 'chat/recentcontact.page_get', delay: 1500 })
  await app.open(TAB)
  await app.see(EMPLOYER.name)
  await expect.poll(() => unread(app)).toMatchObject({ title: 12, line: 12, rows: 12 })
})

test('two tabs of a browser share the chat: it is where the user is, and nobody is logged out', async () => {
  await workerInRoom(app)
  const other = await app.context.newPage()
  await other.goto(app.page.url())
  await other.getByText('好的，到了给您打电话。').waitFor()
  await app.standin.write(EMPLOYER.id, WORKER.id, ['开工了'])
  await other.getByText('开工了').waitFor()
  expect(await app.text('开工了').count()).toBe(0)

  await app.leaveAndReturn()
  await app.see('开工了')
  await write(app, '马上到')
  await other.getByText('马上到').waitFor({ state: 'detached' })
  await other.evaluate(() => dispatchEvent(new Event('focus')))
  await other.getByText('马上到').waitFor()
  for (const tab of [app.page, other]) expect(await tab.getByText(/其他设备登录/).count()).toBe(0)
})

test.each([
  [EMPLOYER.name, EMPLOYER.id, WORKER.id],
  ['京津冀木工交流群', 'im_10099', 'group_1001'],
])('a message that was taken back can be read neither in the list nor in the room of %s', async (name, from, to) => {
  await app.login(WORKER.phone)
  await app.open(TAB)
  await app.see(name)
  await app.standin.write(from, to, ['明天不用来了'])
  await app.see(/明天不用来了/)
  await app.standin.recall(from, to)
  await app.see('消息已撤回')
  await app.tap(name)
  await app.see('消息已撤回')
  await app.gone(/明天不用来了/)
  await app.standin.write(from, to, ['后天也不用'])
  await app.see('后天也不用')
  await app.standin.recall(from, to)
  await app.gone('后天也不用')
})

test('somebody who is no friend yet gets a name, and keeps it', async () => {
  await workerInRoom(app)
  await app.page.getByLabel('聊天设置').tap()
  await app.type(EMPLOYER.name, '陈工')
  await app.tap('确定')
  await app.see('修改成功')
  await app.open(TAB)
  await app.see('陈工')
})

test('messages that came without a network are counted once there is one', async () => {
  const employer = await employerAtTab()
  const { line } = await unread(employer)
  await workerInRoom(app)
  await employer.context.setOffline(true)
  await write(app, '我到门口了')
  await expect.poll(() => unread(employer)).not.toMatchObject({ line })
  await employer.context.setOffline(false)
  await expect.poll(() => unread(employer)).toMatchObject({ title: line + 1, line: line + 1 })
})

test('another member who logs in over a room sees nothing of what was said there, however late the first one leaves', async () => {
  await app.standin.next({ path: 'member_im/quick_list', code: 215, delay: 2500 })
  await app.standin.next({ path: 'chat/im_open_status.wslogout', delay: 3000 })
  await workerInRoom(app)
  await app.enterAs('13800000014')
  await write(app, '您好')
  await app.see('您好')
  expect(await app.page.getByText('好的，到了给您打电话。').count()).toBe(0)
})

test.each([
  ['an open private chat', EMPLOYER.id, WORKER.id, `C2C${EMPLOYER.id}`, true],
  ['an open group', 'im_10099', 'group_1001', 'GROUPgroup_1001', true],
  ['a group that opens again', 'im_10099', 'group_1001', 'GROUPgroup_1001', false],
])('the newest of 350 messages that came during a cut stand in %s, and the others above', async (_, from, to, pageId, staysOpen) => {
  const texts = Array.from({ length: 350 }, (_, index) => `第${index + 1}条`)
  await app.login(WORKER.phone)
  await app.open(TAB)
  await app.openNext(ROOM, { pageId })
  await app.standin.write(from, to, ['开工了'])
  await bubble(app, '开工了').waitFor()
  if (!staysOpen) await back(app)
  await app.context.setOffline(true)
  await app.standin.write(from, to, texts)
  await app.context.setOffline(false)
  if (!staysOpen) {
    await app.see('99+')
    await app.openNext(ROOM, { pageId })
  }
  await bubble(app, '第350条').waitFor()
  await bubble(app, '开工了').waitFor({ state: 'detached' })
  const read = new Set<string>()
  await app.page.locator('.list').filter({ visible: true }).hover()
  while (!read.has('开工了')) {
    for (const text of await app.page.locator('.bubble').allTextContents()) read.add(text)
    await app.page.mouse.wheel(0, -1500)
  }
  expect(texts.filter((text) => !read.has(text))).toEqual([])
  await back(app)
  await app.gone('99+')
})

/** Gives the phone a tone in place of its microphone. */
const hum = () => {
  navigator.mediaDevices.getUserMedia = async () => {
    const context = new AudioContext()
    const { stream } = context.createMediaStreamDestination()
    return stream
  }
}

test('a held button records a voice, unless the finger slides up', async () => {
  await workerInRoom(app)
  await app.page.evaluate(hum)
  const voices = app.page.getByLabel(/^语音，/)
  const before = await voices.count()
  await app.page.getByLabel('语音', { exact: true }).tap()
  const { x, y } = (await app.text('按住说话').boundingBox())!
  const devtools = await app.context.newCDPSession(app.page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', up = 0) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x: x + 5, y: y + 5 - up }] })

  const hold = async (up = 0) => {
    await touch('touchStart')
    await app.see('松手发送，上移取消')
    await app.pass(1200)
    await touch('touchMove', up)
    await touch('touchEnd')
    await app.see('按住说话')
  }

  await hold(250)
  await hold()
  await expect.poll(() => app.standin.requests('chat/openim.sendmsg')).toHaveLength(1)
  expect(await voices.count()).toBe(before + 1)
})

test('who joins a group reads its notice and talks there until it is dissolved', async () => {
  const employer = await employerAtTab()
  await employer.tap('创建群聊(管理员可见)')
  await employer.type('请输入群名称', '奥体中路班组')
  await employer.type('请输入群公告', '早上七点点名')
  await employer.tap('确认创建')
  await employer.see('请上传群头像')
  await choosePicture(employer, '上传', 'sign.png')
  await employer.page.getByLabel('删除').waitFor()
  await employer.tap('确认创建')
  await employer.see(`${EMPLOYER.name}: 奥体中路班组`)

  await app.login(WORKER.phone)
  await app.open(TAB)
  await app.page.locator('.talk', { hasText: '奥体中路班组' }).getByRole('button').tap()
  await app.see('早上七点点名')
  await app.page.getByLabel('关闭', { exact: true }).tap()
  await app.tap('设置')
  await app.tap('我的昵称')
  await app.type('请输入昵称', '木工老周')
  await app.tap('保存')
  await app.see('退出群聊')
  await back(app)
  await app.tap('@群管理员')
  await app.see('木工老周')

  await employer.tap('奥体中路班组')
  await employer.see('@群管理员')
  await employer.see('木工老周')
  await employer.see(`${WORKER.name} 加入群聊`)
  await employer.tap('设置')
  await employer.tap('解散群聊')
  await employer.tap('解散')
  await employer.see('解散成功')
  await app.see('群组被解散')
  await app.page.getByText('查看群成员').waitFor({ state: 'detached' })
  await app.shot('dissolved')
  await employer.see(WORKER.name)
  await expect.poll(() => employer.page.getByText('奥体中路班组').filter({ visible: true }).count()).toBe(0)
})

test.each(['roomInfo', 'setting'])("a group's %s, opened by its address, tells whose it is", async (page) => {
  await app.login(WORKER.phone)
  await app.open(`meinfo/message/room/${page}`, { pageId: 'group_1001' })
  await app.see(/^京津冀木工交流群\(\d+\)$/)
})

test('a notice opens the room it names, also in place of another one and at a cold start', async () => {
  const tapNotice = (pageId: string) =>
    app.page.evaluate((url) => {
      window.dispatchEvent(new CustomEvent('notice-tapped', { detail: { data: JSON.stringify({ url }) } }))
    }, `/${ROOM}?pageId=${pageId}`)
  await workerInRoom(app)
  await tapNotice('GROUPgroup_1001')
  await app.see(/^京津冀木工交流群/)
  await tapNotice(`C2C${EMPLOYER.id}`)
  await app.see('好的，到了给您打电话。')
  await back(app)
  await app.page.locator('.job-card').first().waitFor()
})

/** The employer writes into the room of both, without an app. */
const flood = (count: number) =>
  app.standin.write(
    EMPLOYER.id,
    WORKER.id,
    Array.from({ length: count }, (_, index) => `第${index + 1}条`),
  )

test('who left the app from a room is told of what is written there later', async () => {
  await workerInRoom(app)
  await app.standin.forgetRequests()
  await app.open('')
  await expect.poll(() => app.standin.requests('chat/openim.getmsg')).toHaveLength(1)
  await flood(1)
  await app.page.getByRole('alert').waitFor()
})

test('older messages load above without moving what is read, and a visit elsewhere keeps the place', async () => {
  await app.login(WORKER.phone)
  await flood(120)
  await app.open(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await app.see('第120条')
  const place = async (words: string) => Math.round((await app.text(words).boundingBox())!.y)
  const list = app.page.locator('.list')
  await list.hover()
  await app.page.mouse.wheel(0, -1200)
  await app.see('第101条')
  await app.pass(100)
  const before = await place('第101条')
  await app.pass(1000)
  expect(await place('第101条')).toBe(before)

  while (!(await app.page.getByText('第50条', { exact: true }).count())) await app.page.mouse.wheel(0, -1500)
  await app.pass(1000)
  const farther = await place('第50条')
  await app.page.locator('.about').tap()
  await app.see('职位详情')
  await back(app)
  await app.see('第50条')
  await app.pass(1000)
  expect(await place('第50条')).toBe(farther)
  while (!(await app.page.getByText('第1条', { exact: true }).count())) await app.page.mouse.wheel(0, -1500)
  await app.see('第1条')
})

test('a room that could not be opened gets its name and what it is about together with its messages', async () => {
  await app.login(WORKER.phone)
  await app.open(TAB)
  await app.see(EMPLOYER.name)
  await app.standin.next({ path: 'chat/openim.getroammsg', code: 20004 })
  await app.standin.next({ path: 'member_im/get_relation', status: 500 })
  await app.openNext(ROOM, { pageId: `C2C${EMPLOYER.id}` })
  await app.tap('重新加载')
  await app.see('好的，到了给您打电话。')
  await app.see(EMPLOYER.name)
  await app.see('拨打电话')
  await app.tap('举报')
  await app.tap('虚假信息')
  await app.tap('职位不存在')
  await app.type('请完整描述需要投诉的事件过程，并提供相关证据，以便为您尽快核实处理', '工地上没有这个项目')
  await app.tap('提交')
  await app.see('提交成功')
  const { query } = (await app.standin.requests('complaint/add'))[0]!
  expect(query).toMatchObject({ source_type: 1, source_id: expect.any(Number), source_name: expect.stringContaining('木工') })
})

test('who has no chats yet finds the groups to join, also when they did not come at first', async () => {
  await app.login('13800000001')
  await app.standin.next({ path: 'member_im/get_all_group_not_in', status: 500 })
  await app.open(TAB)
  await app.tap('重新加载')
  await app.see('装修师傅接活群')
})
