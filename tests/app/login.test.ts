import { expect, test } from 'vitest'
import { EMPLOYER, WORKER } from '@/testing/visits'
import { cards, expectNoWord, usePhones } from './harness'

const newPhone = usePhones()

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

test('who backs out of the login by Apple reads nothing of it', async () => {
  const phone = await newPhone({ os: 'iOS', turnBack: ['apple'] })
  await phone.open('pages_d/users/login/index')
  await phone.tap('已阅读并同意')
  await phone.tap('通过 Apple 登录')
  await expectNoWord(phone)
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
