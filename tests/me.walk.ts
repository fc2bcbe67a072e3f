import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const EMPLOYER = '13800000003'
const SIZE_PENDING = '13800000005'
const OFFICE_OWNER = '13800000008'
const PROMOTER = '13800000014'

const tile = (label: string) => app.page.locator('.tile').getByText(label, { exact: true })

test('a guest sees the ways, and logs in to take one', async () => {
  await app.open('pages/me/me')
  await app.see('请登录')
  expect(await app.page.getByLabel('扫码').count()).toBe(0)
  await app.tap('我的权益')
  await app.see('手机号登录')
})

test('who logs in on the way to their income or their identity finds it', async () => {
  const other = await app.anotherPhone()
  for (const [phone, tile, found] of [
    [app, '推广收益', '邀请记录'],
    [other, '实名认证', '添加银行卡'],
  ] as const) {
    await phone.open('pages/me/me')
    await phone.tap(tile)
    await phone.enterAs(PROMOTER)
    await phone.see(found)
  }
})

test('a member finds what is theirs, and nothing of it stays for the next one', async () => {
  await app.login(PROMOTER)
  await app.open('pages/me/me')
  await app.see('郑海霞')
  await app.see('推广员')
  await app.see('我要招人')
  await app.login(WORKER)
  await app.open('pages/me/me')
  await app.see('周建国')
  await app.gone('推广员')
  await app.tap('收藏')
  await app.see('收藏')
})

test.each([
  [SIZE_PENDING, '选择公司规模'],
  [EMPLOYER, '招聘企业信息'],
])('the company of %s leads to "%s"', async (phone, title) => {
  await app.login(phone)
  await app.open('pages/me/me')
  await app.page.locator('.phone').getByText(phone).waitFor()
  await tile('企业信息').tap()
  await app.see(title)
})

test('a code of the web version leads on, and one of others nowhere', async () => {
  await app.login(WORKER)
  await app.open('pages/me/me')
  const scan = async (text: string) => {
    await app.page.getByLabel('扫码').tap()
    await app.type('请输入', text)
    await app.tap('确定')
  }
  await scan('https://somewhere.example/')
  await app.see('扫描失败')
  await scan('https://web.example/?pc_login_code=abc')
  await app.see('Velmora网网页版登录确认')
  await app.text('登录').dblclick()
  await app.see('登录成功')

  // A link with a stranger's code lets nobody in.
  await app.open('pages/me/me')
  await app.see('我要招人')
  await app.openNext('pages/pcLogin/pcLogin', { q: 'https://web.example/?pc_login_code=theirs', code: 'theirs' })
  await app.tap('登录')
  await app.see('扫描失败')
  expect(await app.standin.requests('Login/from_pc')).toMatchObject([{ query: { pc_login_code: 'abc' } }])
})

test('the messages icon opens the chats, and each show of the tab is told once', async () => {
  await app.login(WORKER)
  await app.open('pages/me/me')
  await app.see('周建国')
  await app.tap('消息')
  await app.tap('系统消息')
  await app.tap('我的')
  await app.see('周建国')
  await app.page.getByLabel('消息', { exact: true }).tap()
  await app.see('请输入群名称、联系人搜索')
  const views = async () =>
    (await app.standin.requests('/burial_log/collect/save')).filter(
      ({ query }) => query.event_name === 'page_view' && query.page_name === '我的' && 'loading_time' in query,
    )
  await app.answered()
  expect(await views()).toHaveLength(2)
})

test('a company finds its office there, with what waits in it, also when the login got no answer about it', async () => {
  await app.open('pages/me/me')
  await app.standin.next({ path: 'app_enterprise_empower/index', status: 500 })
  await app.tap('请登录')
  await app.enterAs(OFFICE_OWNER)
  const office = app.page.locator('.tile').filter({ hasText: /智能办公\s*\d+/ })
  await office.tap()
  await app.see('每日更新')
})
