import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { cards, expectHandedOver, usePhones } from './harness'

const newPhone = usePhones()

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
