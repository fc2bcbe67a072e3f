import { expect, test } from 'vitest'
import { useApp } from './harness'
import { writeNote } from './notes'

const app = useApp()
const MEMBER = '13800000002'
const REJECTED_VIDEO = 381

test('a member comments on a note, also when it fails at first, answers themselves and takes it back', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await app.tap('说说你的看法吧～')
  await app.type('说说你的看法吧', '恭喜封顶')
  await app.tap('取消')
  await app.tap('说说你的看法吧～')
  await app.standin.next({ path: 'note/comment_add', status: 500 })
  await app.tap('发送')
  await app.see('没有收到回应，请重试')
  await app.tap('发送')
  await app.see('恭喜封顶')
  await app.tap('回复')
  await app.type('说说你的看法吧', '晚上加餐')
  await app.tap('发送')
  await app.see('晚上加餐')
  await app.tap('收起回复')
  await app.tap('删除')
  await app.text('删除').tap()
  await app.text('恭喜封顶').waitFor({ state: 'detached' })
})

test('a note with a picture is published, and waits for its review', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverCreate/index')
  await writeNote(app, '今天浇筑顺利')
  await app.tap('发布')
  await app.open('pages_d/discover/discoverUser/index', { id: 10002, is_store: 2 })
  await app.see('今天浇筑顺利')
  await app.see('正在审核')
  expect(await app.text('正在审核').count()).toBe(1)
})

test('a half-written note is there again', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverIndex/index')
  await app.openNext('pages_d/discover/discoverCreate/index')
  await app.type('填写标题会有更多赞噢~', '写到一半')
  await app.page.goBack()
  await app.openNext('pages_d/discover/discoverCreate/index')
  await app.see('内容发布')
  await expect.poll(() => app.page.locator('.title input').last().inputValue()).toBe('写到一半')
})

test('a guest is told what a like takes; who follows an author finds their notes', async () => {
  await app.open('pages_d/discover/discoverIndex/index')
  await app.page.getByLabel('点赞').first().tap()
  await app.see('请登录')
  await app.login('13800000001', true)
  await app.open('pages_d/discover/discoverIndex/index')
  await app.tap('关注')
  await app.see('暂无关注内容～')
  const first = app.page.locator('.other').first()
  await first.getByRole('button', { name: '关注' }).tap()
  await first.getByText('已关注').waitFor()
  await app.answered()
  await app.tap('发现')
  await app.tap('关注')
  await app.page.locator('.feed-card').first().waitFor()
})

test('a guest who logs in finds marked what they like', async () => {
  await app.open('pages_d/discover/discoverDetails/index', { id: 7 })
  await app.page.getByLabel('点赞').last().tap()
  await app.enterAs(MEMBER)
  await app.page.locator('.like.on').waitFor()
})

test('a like on the page of an author shows on the page below, too', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverIndex/index')
  const first = () => app.page.locator('.note-card:visible').first()
  const before = Number(await first().getByLabel('点赞').innerText())
  await first().locator('.author').tap()
  await app.see('个人主页')
  await app.page.locator('.note-card:visible').first().getByLabel('点赞').tap()
  await app.page.goBack()
  await app.see('发现')
  expect(await first().getByLabel('点赞').innerText()).toBe(String(before + 1))
})

test('a store with the number of a member is somebody else', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverDetails/index', { id: 11 })
  await app.tap('关注')
  await app.see('已关注')
  await app.tap('泉城建材商行')
  await app.see('ID:10002')
  await app.see('已关注')
})

test('a message about a note that is gone says so, and so does its address', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverUser/index', { id: 10002, is_store: 2 })
  await app.page.locator('.note-card').first().tap()
  await app.tap('管理')
  await app.tap('删除')
  await app.tap('删除')
  await app.see('删除成功')
  await app.open('pages_d/discover/discoverMessage/index')
  await app.page.locator('.message').first().tap()
  await app.see('内容不存在')
  await app.open('pages_d/discover/discoverVideo/app', { id: 9999 })
  await app.see('内容不存在')
})

test("a message about one's own video opens it, also when it was rejected", async () => {
  await app.login(MEMBER, true)
  const message = { id: 1, link_id: REJECTED_VIDEO, content_type: 2, author: '马娟', content: '赞了你的作品' }
  await app.standin.next({ path: 'note/messages', body: { status: 200, data: { list: [message] } } })
  await app.open('pages_d/discover/discoverMessage/index')
  await app.tap('赞了你的作品')
  await app.see('管理')
  await app.see(/图片与内容无关/)
})

test('a guest shares a note and stays on it; without its settings it can be commented on', async () => {
  await app.standin.next({ path: 'note/settings', status: 500 })
  await app.open('pages_d/discover/discoverDetails/index', { id: 7 })
  await app.see('说说你的看法吧～')
  await app.page.getByLabel('分享').tap()
  await app.see('内容已复制')
  await app.answered()
  await app.gone('密码登录')
})

test('stores of a region are found in the list and on the map, and entered from there', async () => {
  await app.open('pages_d/store/list/index')
  await app.tap('全部')
  await app.tap('山东省')
  await app.tap('青岛市')
  await app.tap('确定')
  await app.tap('青岛鲁钢仓储店')
  expect(await app.page.locator('.marked').innerText()).toContain('青岛鲁钢仓储店')
  await app.page.getByLabel('地图').tap()
  await app.see('青岛鲁钢仓储店')
  await app.page.locator('.leaflet-interactive').last().tap()
  await app.see('稳达脚手架租售中心')
  await app.tap('进店选购')
  await app.see('全部商品')
})
