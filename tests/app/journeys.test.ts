import { readdirSync } from 'node:fs'
import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { OFFICE } from '@/testing/visits'
import { swipeUp } from '../phone'
import { usePhones } from './harness'
import type { AppPhone } from './phone'

const newPhone = usePhones()
const WORKER = '13800000002'
const EMPLOYER = '13800000003'

const cards = (phone: AppPhone) => phone.page.locator('.job-card')
const expectHandedOver = (phone: AppPhone, expected: object[]) => expect.poll(() => phone.device.handedOver).toMatchObject(expected)

/** The clips that play, on whatever page. */
const playing = ({ device }: AppPhone) =>
  Promise.all(
    device.screen.page
      .frames()
      .map((frame) =>
        frame.evaluate(() =>
          [...document.querySelectorAll('video')].filter(({ paused }) => !paused).map(({ src }) => src.split('/').pop()),
        ),
      ),
  ).then((names) => names.flat())
const expectPlayingOn = (phone: AppPhone, clips: string[]) => expect.poll(() => playing(phone)).toEqual(clips)

test.each(['Android', 'iOS'] as const)('on %s a guest scrolls on and logs in', async (os) => {
  const phone = await newPhone({ os })
  await phone.open()
  await cards(phone).nth(9).scrollIntoViewIfNeeded()
  await cards(phone).nth(12).waitFor()

  await phone.tap('消息')
  await phone.type('请输入手机号', WORKER)
  await phone.tap('获取短信验证码')
  await phone.see(/^\d+S$/)
  await phone.type('请输入6位数字的验证码', await phone.standin.smsCode(WORKER))
  await phone.tap('登录')
  await phone.tap('同意并登录')
  await phone.see('登录成功')
  await cards(phone).first().waitFor()
  expect(phone.device.stored.get('token')).toBeTruthy()
})

test('a start without a network says so, and the posts come with the network', async () => {
  const phone = await newPhone({ offline: true })
  await phone.open()
  await phone.see('网络连接不可用，请检查网络设置')
  await phone.see('我的')
  expect(await phone.device.screen.page.getByText('系统标签栏').count()).toBe(0)
  phone.device.network.isOff = false
  await cards(phone).first().waitFor()
})

test('a worker adds a project with a photo', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('recruit/myResume/index')
  await phone.tap('项目经验')
  await phone.tap('添加项目经验')
  await phone.type('请输入团队人员介绍、优势特长、工作成绩等', '老旧小区改造')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await phone.page.getByLabel('删除').waitFor()
  await phone.tap('确认保存')
  await phone.see('提交成功')
  await phone.see('老旧小区改造')
})

test.each([
  ['Android', WORKER, 'meinfo/bindbanklist/bindbanklist', /^身份证号/],
  ['iOS', WORKER, 'meinfo/bindbanklist/bindbanklist', /^身份证号/],
  ['Android', OFFICE, 'office/coopDetails/coopDetails', '联营合作人身份证'],
  ['Android', OFFICE, 'office/membermenu/legalRisk/index', '身份证/代码'],
  ['Android', OFFICE, 'office/membermenu/legalRisk/hearingNotice', '身份证'],
] as const)('on %s the list of open apps shows %s none of the numbers of %s', async (os, member, route, label) => {
  const phone = await newPhone({ os })
  const isHidden = () => phone.device.isSecret
  await phone.login(member)
  await phone.open(route, { eid: 1001, bid: 6010 })
  await phone.see(label)
  await expect.poll(isHidden).toBe(true)
  await phone.page.getByLabel('返回').tap()
  await expect.poll(isHidden).toBe(false)
})

test('a form is empty for whoever logs in over it', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('meinfo/feedback/feedback')
  await phone.type('请输入反馈内容', '登录老是失效')
  await phone.standin.next({ path: 'Users/feedback', code: 215 })
  await phone.tap('确认提交')
  await phone.logInThere(EMPLOYER)
  await phone.see('请输入反馈内容')
})

test('a logout leaves no photo and no paper on the phone', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('recruit/projectIntroduction/index')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await phone.page.getByLabel('删除').waitFor()
  const folder = phone.device.files.folders._doc!
  expect(readdirSync(folder)).not.toEqual([])
  await phone.open('meinfo/setting/setting/index')
  await phone.tap('退出登录')
  await phone.tap('退出登录')
  await phone.see('退出成功')
  expect(readdirSync(folder)).toEqual([])
})

test('an impatient finger leaves one page', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('recruit/myResume/index')
  await phone.tap('项目经验')
  await phone.see('添加项目经验')
  await phone.page.getByLabel('返回').dblclick({ delay: 60 })
  await phone.see('项目经验')
  await pause(600)
  await phone.see('项目经验')
  expect(await phone.page.getByText('添加项目经验').count()).toBe(0)
})

test('the back key closes what lies over the page, then leaves it', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open('pages/me/me')
  await phone.tap('意见反馈')
  await phone.page.getByLabel('上传').tap()
  await phone.see('拍照')
  phone.device.pressBack()
  await phone.page.getByText('拍照').waitFor({ state: 'detached' })
  await phone.see('反馈内容')
  phone.device.pressBack()
  await phone.see('我的权益')
})

test('the back key leaves the app where there is no way past a notice', async () => {
  const phone = await newPhone()
  await phone.login('13800000013')
  await phone.open()
  await phone.see('您已被拉入黑名单，无法查看平台的内容')
  phone.device.pressBack()
  await phone.see('再按一次退出应用')
  phone.device.pressBack()
  await expectHandedOver(phone, [{ to: 'home' }])
})

test('who refuses the camera or the position is shown the way to the settings', async () => {
  const phone = await newPhone({ refuse: ['camera', 'position'] })
  await phone.login(WORKER)
  await phone.open()
  await phone.tap('开启')
  await phone.see('还没有该权限，立即去设置开启？')
  await phone.tap('取消')

  await phone.open('recruit/projectIntroduction/index')
  await phone.page.getByLabel('上传').tap()
  await phone.tap('拍照')
  await phone.tap('去设置')
  await expectHandedOver(phone, [{ to: 'settings' }])
})

test('who puts off a question of the system goes on, and without WeChat the link is copied', async () => {
  const phone = await newPhone({ putOff: ['position'], weixin: false })
  await phone.login(WORKER)
  await phone.open()
  await phone.tap('开启')
  await cards(phone).first().tap()
  await phone.page.getByLabel('分享').tap()
  await phone.tap('微信好友')
  await phone.see('内容已复制')
})

test('a picture that the album of an iPhone refuses leads to the settings', async () => {
  const phone = await newPhone({ os: 'iOS', refuse: ['album'] })
  await phone.open('pages/gzh/gzh')
  await phone.tap('保存二维码')
  await phone.tap('去设置')
  await phone.see('保存失败')
  await expectHandedOver(phone, [{ to: 'settings' }])
})

test('a call is placed, and asked about on the way back', async () => {
  const phone = await newPhone({ refuse: ['calls'] })
  await phone.login(WORKER)
  await phone.open()
  await cards(phone).first().tap()
  await phone.tap('免费联系')
  await phone.tap('加密呼叫')
  await phone.tap('呼叫')
  await expectHandedOver(phone, [{ to: 'calls' }])
  phone.device.events.emit('pause')
  phone.device.events.emit('resume')
  await phone.see('合作结果')
})

test('a pin that was paid in WeChat is known on the way back', async () => {
  const phone = await newPhone()
  await phone.login(EMPLOYER)
  await phone.open('recruit/publishPay/index', { occupationType: 2, id: 4501 })
  await phone.tap('确认支付')
  const path = expect.stringMatching(/^pages\/appPay\/appPay\?id=\d+&tk=\w+&type=2$/)
  await expectHandedOver(phone, [{ to: 'weixin', what: { path } }])
  phone.device.events.emit('pause')
  await phone.standin.pay(`promotion/${/id=(\d+)/.exec(JSON.stringify(phone.device.handedOver))![1]}`)
  phone.device.events.emit('resume')
  await phone.see('支付结果')
})

test("WeChat's payment page learns which site leads there, and WeChat itself gets an order that is for it", async () => {
  const phone = await newPhone()
  await phone.login(WORKER, true)
  await phone.open('pages_d/goods/cashier/index', { order_id: 3001 })
  const jsConfig = { prepayid: 'wx7' }
  await phone.standin.next({ path: 'order/payment', body: { status: 200, data: { status: 'WECHAT_PAY', result: { jsConfig } } } })
  await phone.tap('确认付款')
  await expectHandedOver(phone, [{ to: 'wxpay', what: jsConfig }])
  await phone.see('支付未完成')
  await phone.tap('确定')
  await phone.tap('确认付款')
  await expect.poll(() => phone.page.locator('iframe').getAttribute('data-referer')).toBe(`${phone.device.server}/`)
})

test('a post goes to a friend with its picture', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open()
  await cards(phone).first().tap()
  await phone.page.getByLabel('分享').tap()
  await phone.tap('微信好友')
  const pictures = [expect.stringMatching(/^file:.*\.jpg$/)]
  await expectHandedOver(phone, [{ to: 'weixin', what: { pictures } }])
})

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

test.each(['Android', 'iOS'] as const)('on %s a tapped notice opens its tab, also when it starts the app', async (os) => {
  const toTab = (url: string) => JSON.stringify({ url })
  const phone = await newPhone({ os, startedBy: toTab('/pages/message/index') })
  await phone.login(WORKER)
  await phone.open()
  await phone.see(/^系统消息/)
  phone.device.events.emit('notification_clicked', { data: toTab('/pages/me/me') })
  await phone.see('我的权益')
})

test.each(['Android', 'iOS'] as const)('on %s the messages ask for notices until they come', async (os) => {
  const phone = await newPhone({ os, refuse: ['notices'] })
  await phone.login(WORKER)
  await phone.open('pages/message/index')
  await phone.tap('去开启')
  await expectHandedOver(phone, [{ to: 'settings' }])
  phone.device.events.emit('pause')
  phone.device.user.refused.pop()
  phone.device.user.allows('notices')
  phone.device.events.emit('resume')
  await phone.page.getByText('开启消息通知').waitFor({ state: 'detached' })
  await expect.poll(() => phone.device.noticesOf).toMatch(/^im_/)
})

test.each(['Android', 'iOS'] as const)("on %s a link with the app's own scheme opens its post", async (os) => {
  const phone = await newPhone({ os })
  await phone.login(WORKER)
  await phone.open()
  phone.device.openLink('velmora://open?8009')
  await phone.see('免费联系')
})

test.each([
  ['Android', '微信登录'],
  ['iOS', '通过 Apple 登录'],
] as const)('on %s another account tells the mall who its user is: %s', async (os, login) => {
  const phone = await newPhone({ os })
  await phone.open('pages_d/users/login/index')
  await phone.tap('已阅读并同意')
  await phone.tap(login)
  await phone.see('请绑定手机号后，继续操作')
})

test('a phone without WeChat offers no login by it', async () => {
  const phone = await newPhone({ os: 'iOS', weixin: false })
  await phone.open('pages_d/users/login/index')
  await phone.see('通过 Apple 登录')
  expect(await phone.page.getByText('微信登录').count()).toBe(0)
})

test('a page of the web gets nothing of the phone', async () => {
  const phone = await newPhone()
  await phone.open('pages/webView/webView', { url: `${phone.device.server}/documents/html/vlh_user.html` })
  const heading = phone.page.frameLocator('iframe').locator('h2')
  expect(await heading.evaluate(() => 'plus' in window)).toBe(false)
})

test.each([
  ['a newer version is fetched and installed', 'app.apk', [{ to: 'installer' }]],
  ['script in place of a newer version is not', 'app.wgt', []],
])('%s', async (_, file, handedOver) => {
  const phone = await newPhone()
  const result = { app_version: 9999, app_url: `${phone.device.server}/documents/${file}`, update_log: '更快', must: 0 }
  await phone.standin.next({ path: 'app_version/get_version', body: { code: 200, message: '', result } })
  await phone.open()
  await phone.tap('立即更新')
  if (!handedOver.length) await phone.see('安装失败')
  await expectHandedOver(phone, handedOver)
})

test('the system lays its map over the page, but not over what the page asks', async () => {
  const phone = await newPhone()
  await phone.login(EMPLOYER)
  await phone.open('recruit/hireEmployees/hireSelectmap/selectmap')
  const map = phone.page.getByText('地图', { exact: true })
  await map.waitFor()
  await phone.tap('东城区')
  await phone.see('请选择省市')
  await map.waitFor({ state: 'hidden' })
  await phone.tap('取消')
  await map.waitFor()
})

test('a tap on the map of a store leads there', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/store/info/index', { id: 1 })
  await phone.page.getByLabel('地图').tap()
  await expectHandedOver(phone, [{ to: '/__uniappopenlocation.js' }])
})

test('a share from the board is rewarded with a draw, whose cash waits in WeChat', async () => {
  const phone = await newPhone()
  await phone.login('13800000015')
  await phone.open()
  await phone.tap('分享给工友')
  await phone.tap('抽奖')
  await phone.page.getByText('恭喜获得现金奖励').waitFor({ timeout: 25_000 })
  await phone.tap('立即领取')
  await phone.tap('确定')
  await expectHandedOver(phone, [{ to: 'weixin', what: { type: 'miniProgram' } }, { to: 'weixin' }])
})

test('the phone draws the short videos: one is heard, also under its comments, and none under another page', async () => {
  const phone = await newPhone()
  await phone.login(WORKER, true)
  await phone.open('pages_d/short_video/appSwiper/index')
  const glass = phone.device.screen.page
  const expectPlaying = (...clips: string[]) => expectPlayingOn(phone, clips)
  await expectPlaying('1.mp4')
  // A player shows its first picture only once it has played.
  const next = phone.page.locator('video').nth(1)
  await expect.poll(() => next.evaluate((film: HTMLVideoElement) => film.played.length && film.paused)).toBe(true)

  await swipeUp(glass)
  await expectPlaying('2.mp4')
  const second = phone.page.locator('uni-cell').nth(1)
  const countOf = async (name: string) => Number(await second.getByLabel(name).innerText())
  const likes = await countOf('点赞')
  // Sent together, or a busy machine makes two taps of it.
  await Promise.all([1, 2].map(() => glass.touchscreen.tap(150, 300)))
  await expect.poll(() => countOf('点赞')).toBe(likes + 1)
  await expectPlaying('2.mp4')

  const comments = await countOf('评论')
  const { x, y } = (await second.getByLabel('评论').boundingBox())!
  // The second tap of an impatient finger is none on what has opened.
  for (const _ of 'ab') {
    await glass.touchscreen.tap(x + 10, y + 10)
    await pause(90)
  }
  await phone.see(`评论 ${comments}`)
  await expectPlaying('2.mp4')
  await phone.tap('说说你的看法吧～')
  await phone.type('说说你的看法吧', '转给班组看看')
  await phone.tap('发送')
  await phone.see('转给班组看看')
  phone.device.pressBack()
  await expect.poll(() => countOf('评论')).toBe(comments + 1)

  await glass.touchscreen.tap(150, 300)
  await expectPlaying()
  await phone.tap('最新')
  await expectPlaying('12.mp4')
  await phone.open('pages_d/users/visit_list/index')
  await expectPlaying()
})

test('a short video that does not load comes at a tap', async () => {
  const phone = await newPhone()
  await phone.standin.next({ path: 'clips/1.mp4', status: 500, times: 1 })
  await phone.open('pages_d/short_video/appSwiper/index')
  await phone.see('视频加载失败，点按重试')
  await phone.device.screen.page.touchscreen.tap(150, 300)
  const plays = () =>
    phone.page
      .locator('video')
      .first()
      .evaluate((film: HTMLVideoElement) => film.currentTime > 0)
  await expect.poll(plays).toBe(true)
})

test('a short video that a call has stopped goes on at a tap; beyond the last one a swipe asks for more', async () => {
  const phone = await newPhone()
  const glass = phone.device.screen.page
  await phone.open('pages_d/short_video/appSwiper/index')
  await expectPlayingOn(phone, ['1.mp4'])
  await phone.page
    .locator('video')
    .first()
    .evaluate((film: HTMLVideoElement) => film.pause())
  await phone.page.locator('img[src$="play.png"]').waitFor()
  await glass.touchscreen.tap(150, 300)
  await expectPlayingOn(phone, ['1.mp4'])

  await phone.standin.next({ path: 'video/feed', status: 500, times: 3 })
  for (const clip of [2, 3, 4, 5, 6]) {
    await swipeUp(glass)
    await expectPlayingOn(phone, [`${clip}.mp4`])
  }
  await phone.see('请求失败，请重试')
  const cells = phone.page.locator('uni-cell')
  await expect.poll(() => swipeUp(glass).then(() => cells.count()), { interval: 500 }).toBe(12)
})

test.each([
  ['pages_d/short_video/appSwiper/index', 'video/feed'],
  ['pages_d/discover/discoverVideo/app', 'note/list'],
])('videos of %s that come after the user has left play on the way back', async (route, path) => {
  const phone = await newPhone()
  await phone.standin.next({ path, delay: 2000, times: 1 })
  await phone.open(route)
  phone.device.run("uni.navigateTo({ url: '/pages/gzh/gzh' })")
  await phone.see('保存二维码')
  await pause(3000)
  expect(await playing(phone)).toEqual([])
  phone.device.pressBack()
  await expectPlayingOn(phone, ['1.mp4'])
})

test('a guest who logs in over a short video comes back to it', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/short_video/appSwiper/index')
  await expectPlayingOn(phone, ['1.mp4'])
  await swipeUp(phone.device.screen.page)
  await expectPlayingOn(phone, ['2.mp4'])
  await phone.page.locator('uni-cell').nth(1).getByLabel('点赞').tap()
  await phone.logInThere(WORKER)
  await phone.see('登录成功')
  await expectPlayingOn(phone, ['2.mp4'])
})

test('a note gets a video from the album; who refuses the camera is shown the way to the settings', async () => {
  const phone = await newPhone({ refuse: ['camera'] })
  await phone.login(WORKER, true)
  await phone.open('pages_d/discover/discoverCreate/index')
  await phone.tap('添加视频')
  await phone.tap('拍摄')
  await phone.tap('去设置')
  await expectHandedOver(phone, [{ to: 'settings' }])

  await phone.standin.next({ path: 'upload/video', delay: 1500 })
  await phone.tap('添加视频')
  await phone.tap('从相册选择')
  await phone.see('上传中')
  phone.device.pressBack()
  await phone.see('内容尚未保存，确定要离开吗？')
  phone.device.pressBack()
  await phone.see('点击可预览视频')
})
