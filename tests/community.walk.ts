import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const MEMBER = '13800000002'

test('a member comments on a note, also when it fails at first, answers themselves and takes it back', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await app.tap('说说你的看法吧～')
  await app.type('说说你的看法吧', '恭喜封顶')
  await app.standin.next({ path: 'note/comment_add', status: 500 })
  await app.tap('确定')
  await app.page.getByRole('status').waitFor()
  await app.tap('确定')
  await app.see('恭喜封顶')
  await app.tap('回复')
  await app.type('说说你的看法吧', '晚上加餐')
  await app.tap('确定')
  await app.see('晚上加餐')
  await app.tap('收起回复')
  await app.tap('删除')
  await app.text('确定').tap()
  await app.text('恭喜封顶').waitFor({ state: 'detached' })
})

test('a note with a picture is published, and waits for its review', async () => {
  await app.login(MEMBER, true)
  await app.open('pages_d/discover/discoverCreate/index')
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('添加照片')
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'site.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgo=', 'base64') })
  await app.type('填写标题会有更多赞噢~', '今天浇筑顺利')
  await app.tap('去添加')
  await app.tap('工地日常')
  await app.tap('确定')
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
