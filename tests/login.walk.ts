import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const BY_CODE = 'Login/phone'
const COMPANIES = 'job_company_check_in/get_company_info'

/** From the job board, as a guest who wants to see messages. */
async function openLogin() {
  await app.open('')
  await app.tap('消息')
  await app.see('手机号登录')
}

async function askForCode(phone = WORKER) {
  await app.type('请输入手机号', phone)
  await app.tap('获取短信验证码')
  await app.see(/^\d+S$/)
  await app.type('请输入6位数字的验证码', await app.standin.smsCode(phone))
}

const agree = () =>
  app.page
    .getByRole('checkbox')
    .filter({ visible: true })
    .tap({ position: { x: 10, y: 20 } })
const isBackOnBoard = () => app.see('免费联系')
const token = () => app.page.evaluate(() => localStorage.getItem('token'))

test('a guest logs in by a code and is back where they were', async () => {
  await openLogin()
  await app.tap('获取短信验证码')
  await app.see('请输入手机号')
  await app.type('请输入手机号', '1380000')
  await app.tap('获取短信验证码')
  await app.see('请输入正确的手机号')
  await app.shot('login')

  await askForCode()
  await app.tap('登录')
  await app.see('温馨提示')
  await app.shot('login-agreement')
  await app.tap('同意并登录')
  await app.see('登录成功')
  await isBackOnBoard()
  expect(await token()).toBeTruthy()
  expect(await app.standin.requests(BY_CODE)).toHaveLength(1)
})

test('a wrong code and a lost network keep what was typed, and the next try works', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.standin.next({ path: BY_CODE, code: 100, message: '验证码错误' })
  await app.tap('登录')
  await app.see('验证码错误')
  await app.context.setOffline(true)
  await app.tap('登录')
  await app.see('请求失败，请重试')
  await app.context.setOffline(false)
  await app.tap('登录')
  await isBackOnBoard()
})

test('a code whose login got lost is used up: another one is offered', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.loseAnswer(/Login\/phone/)
  await app.tap('登录')
  await app.see('没有收到回应，验证码可能已失效，请重新获取')
  await app.shot('login-lost')
  await app.tap('重新获取')
  await app.see(/^\d+S$/)
  await app.page
    .locator('input')
    .last()
    .fill(await app.standin.smsCode(WORKER))
  await app.tap('登录')
  await isBackOnBoard()
})

test('success without a login, or without its member, is none', async () => {
  const nothing = { code: 200, message: '', result: null }
  await openLogin()
  await agree()
  await app.tap('密码登录')
  await app.type('请输入手机号', WORKER)
  await app.type('请输入您的登录密码', 'abc123456')
  for (const path of ['Login/index', 'Users/index']) {
    await app.standin.next({ path, body: nothing })
    await app.tap('登录')
    await app.see('请求失败，请重试')
    expect(await token()).toBeNull()
    await app.text('请求失败，请重试').waitFor({ state: 'hidden' })
  }
  await app.tap('登录')
  await isBackOnBoard()
})

test('impatient taps send one code and one login', async () => {
  await openLogin()
  await agree()
  await app.type('请输入手机号', WORKER)
  await app.standin.next({ path: 'Login/get_captcha', delay: 800 })
  const ask = app.text('获取短信验证码')
  await ask.tap()
  await ask.tap({ force: true })
  await app.see(/^\d+S$/)
  expect(await app.standin.requests('Login/get_captcha')).toHaveLength(1)

  await app.type('请输入6位数字的验证码', await app.standin.smsCode(WORKER))
  await app.standin.next({ path: BY_CODE, delay: 800 })
  await app.tap('登录')
  await app.page.keyboard.press('Enter')
  await isBackOnBoard()
  expect(await app.standin.requests(BY_CODE)).toHaveLength(1)
})

test('who leaves right after the login is not sent anywhere else', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.tap('登录')
  await app.see('登录成功')
  await app.back()
  await isBackOnBoard()
  await app.pass(1500)
  await isBackOnBoard()
})

test('who leaves before the answer comes stays where they went', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.standin.next({ path: BY_CODE, delay: 1000 })
  await app.tap('登录')
  await app.see('提交中')
  await app.page.goBack()
  await app.tap('搜索职位')
  await app.see('登录成功')
  await app.pass(1500)
  expect(app.page.url()).toContain('search/workSearch')
})

test('who logs in as somebody else meanwhile is not taken back by a slow login', async () => {
  await openLogin()
  await agree()
  await askForCode()
  const release = await app.holdNext(/Login\/phone/)
  const answer = app.page.waitForResponse((response) => response.url().endsWith(BY_CODE))
  await app.tap('登录')
  await app.see('提交中')
  await app.page.goBack()
  await app.tap('我的')
  await app.tap('请登录')
  await app.enterAs('13800000014')
  release()
  await answer
  await app.pass(1000)
  await app.see('郑海霞')
})

test('nobody is kept by a slow network after the login', async () => {
  await openLogin()
  await agree()
  await askForCode()
  // Where the member belongs would be known in half a minute.
  await app.standin.next({ path: COMPANIES, delay: 30_000 })
  await app.tap('登录')
  await app.see('登录成功')
  await isBackOnBoard()
})

test('an agreement that was opened during the login leads back to where the member was', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.standin.next({ path: COMPANIES, delay: 1500 })
  await app.tap('登录')
  await app.see('登录成功')
  await app.tap('《用户协议》')
  await app.answered()
  await app.tap('确认')
  await isBackOnBoard()
})

test('mall, office, chat and company requests that fail hold nobody up', async () => {
  await openLogin()
  await agree()
  await askForCode()
  const token = (await app.standin.login(WORKER)).token
  await app.standin.next({ path: BY_CODE, body: { code: 200, message: '', result: { token, jcmall_res: { status: 400 } } } })
  await app.standin.next({ path: 'app_enterprise_empower/index', status: 500 })
  await app.standin.next({ path: COMPANIES, status: 500 })
  await app.standin.next({ path: 'member_im/get_sig', status: 500 })
  await app.tap('登录')
  await isBackOnBoard()
  await app.page.locator('.tab-bar .badge').waitFor()
})

/** With the code that proves whose phone it is. */
async function enterPassword(phone: string, password: string, repeated = password) {
  await app.type('请输入手机号', phone)
  await app.tap('获取验证码')
  await app.see(/^\d+S$/)
  await app.type('请输入验证码', await app.standin.smsCode(phone))
  await app.type('请输入密码', password)
  await app.type('请确认密码', repeated)
}

test('a new account is registered and logged in; its password can be replaced', async () => {
  const phone = '13912345678'
  await app.open('login/register/register')
  await enterPassword(phone, ' geheim12 ', 'geheim')
  await app.tap('注册并登录')
  await app.see('两次密码输入不一致')
  await app.type('请确认密码', 'geheim12')
  await app.tap('注册并登录')
  await app.see('请阅读协议')
  await agree()
  await app.shot('register')
  await app.standin.next({ path: 'Login/index', status: 500 })
  await app.tap('注册并登录')
  await app.see('请求失败，请重试')
  await app.tap('注册并登录')
  await isBackOnBoard()
  expect(await token()).toBeTruthy()

  await app.page.evaluate(() => localStorage.clear())
  await app.open('login/forget/forget')
  await enterPassword(phone, 'neues123')
  await app.shot('forget')
  await app.tap('确认提交')
  await isBackOnBoard()

  await app.tap('消息')
  await app.tap('密码登录')
  await agree()
  await app.type('请输入手机号', phone)
  await app.type('请输入您的登录密码', 'neues123')
  await app.shot('login-password')
  await app.tap('登录')
  await app.see('登录成功')
})

test.each([
  { page: 'login/register/register', path: /Login\/register/, phone: '13912345678', button: '注册并登录' },
  { page: 'login/forget/forget', path: /forget_pwd/, phone: WORKER, button: '确认提交' },
])('a new password whose answer got lost has arrived once: $page', async ({ page, path, phone, button }) => {
  await app.open(page)
  await enterPassword(phone, 'neues123')
  if (await app.page.getByRole('checkbox').count()) await agree()
  await app.loseAnswer(path)
  await app.tap(button)
  await isBackOnBoard()
})

test('an agreement opens from its link without being agreed to', async () => {
  await openLogin()
  await app.tap('《用户协议》')
  await app.see('确认')
  await app.shot('agreement')
  await app.tap('确认')
  await app.see('手机号登录')
  await app.tap('密码登录')
  await app.tap('登录')
  await app.see('温馨提示')
})

test('who goes back before a slow login is answered finds their own tabs on the board then', async () => {
  await openLogin()
  await agree()
  await askForCode()
  await app.standin.next({ path: BY_CODE, delay: 1500 })
  await app.tap('登录')
  await expect.poll(() => app.standin.requests(BY_CODE)).toHaveLength(1)
  await app.back()
  await app.tap('找活')
  await app.page.getByRole('tab', { name: '瓦工' }).waitFor()
})
