import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { OFFICE, WORKER } from '@/testing/visits'
import { usePhones } from './harness'

const newPhone = usePhones()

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

test('a page of the web gets nothing of the phone', async () => {
  const phone = await newPhone()
  await phone.open('pages/webView/webView', { url: `${phone.device.server}/documents/html/vlh_user.html` })
  const heading = phone.page.frameLocator('iframe').locator('h2')
  expect(await heading.evaluate(() => 'plus' in window)).toBe(false)
})
