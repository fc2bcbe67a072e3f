import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()

test('a first start shows posts, and asks no foreign host for anything', async () => {
  await app.open('')
  await app.page.locator('.job-card').first().waitFor()
  await app.shot('first-start')
  // The framework's habit is to fetch things after three seconds.
  await app.pass(3500)
})

test('an address that names no page leads to the board, or nowhere once the app runs', async () => {
  await app.open('pages/nowhere/index')
  await app.see('免费联系')
  await app.open('recruit/index')
  await app.see('我要找活')
  await app.page.evaluate(() => (location.hash = '#/pages/nowhere/index'))
  await app.pass(300)
  await app.see('我要找活')
})

test('a notice goes on to the page that follows', async () => {
  await app.login('13800000002')
  await app.open('pages/me/me')
  await app.tap('意见反馈')
  await app.tap('确认提交')
  await app.see('请输入反馈内容')
  await app.back()
  await app.see('我的权益')
  expect(await app.text('请输入反馈内容').count()).toBe(1)
})

test('who goes back while a page is about to lead on stays where they went', async () => {
  await app.login('13800000001')
  await app.open('')
  await app.page.locator('.job-card').first().waitFor()
  await app.standin.next({ path: 'member/bank_card_package', delay: 1000 })
  await app.openNext('meinfo/bindbanklist/bindbanklist')
  await app.see('身份信息')
  await app.page.goBack()
  await app.pass(1500)
  await app.page.locator('.job-card').first().tap()
  await app.see('职位详情')
  await app.back()
  await app.page.locator('.job-card').first().waitFor()
})

test('a page that comes after the one above it asks nothing there, and is what its own address says', async () => {
  await app.login('13800000002')
  await app.open('meinfo/message/room/room', { pageId: 'C2Cim_10003' })
  await app.see('好的，到了给您打电话。')
  await app.openNext('meinfo/setting/setting/index')
  await app.see('退出登录')
  await app.page.goBack()
  await app.see('好的，到了给您打电话。')
  let bring = () => {}
  const isAbove = new Promise<void>((resolve) => (bring = resolve))
  await app.meetNext(/room.room\./, (route) => isAbove.then(() => route.continue()))
  await app.page.reload({ waitUntil: 'commit' })
  await app.page.locator('uni-page').waitFor()
  await app.page.goForward()
  await app.see('退出登录')
  const isLoading = app.page.waitForRequest(/get_relation/)
  bring()
  await isLoading
  await app.tap('退出登录')
  await app.tap('取消')
  await app.page.goBack()
  await app.see('好的，到了给您打电话。')
})

test('a wide window shows a phone in its middle, and keeps sheets and web pages on it', async () => {
  const isOnPhone = async (selector: string) =>
    expect(await app.page.locator(selector).boundingBox()).toMatchObject({ x: 452.5, width: 375 })
  await app.page.setViewportSize({ width: 1280, height: 900 })
  await app.open('recruit/positionManagement/details', { id: 3004, type_id: 8009 })
  await app.page.getByLabel('分享').tap()
  await isOnPhone('[role=dialog]')
  await app.open('pages/webView/index', { name: 'user' })
  await isOnPhone('iframe')
})

test('a page of the web reads no login, leads nobody through the app, and has to be safe on its way', async () => {
  await app.open('pages/webView/index', { name: 'user' })
  const heading = app.page.frameLocator('iframe').locator('h2')
  expect(
    await heading.evaluate(() => {
      try {
        return localStorage.length
      } catch {
        return 'nothing'
      }
    }),
  ).toBe('nothing')
  await heading.evaluate(() => {
    const order = { name: 'navigateTo', arg: { url: '/login/login/login' } }
    parent.postMessage({ type: 'WEB_INVOKE_APPSERVICE', data: order }, '*')
  })
  await app.pass(500)
  expect(app.page.url()).toContain('pages/webView/index')

  await app.open('pages/webView/webView', { url: 'http://web.example/' })
  await app.see('暂时无法打开该页面')
})

test('an address that a link hands over keeps its escapes', async () => {
  await app.open('')
  const url = `${new URL(app.page.url()).origin}/documents/user?done=100%25`
  await app.open('pages_d/annex/web_view/index', { url })
  expect(await app.page.locator('iframe').getAttribute('src')).toBe(url)
})
