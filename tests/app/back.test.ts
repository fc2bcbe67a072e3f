import { setTimeout as pause } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { expectHandedOver, usePhones } from './harness'

const newPhone = usePhones()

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
