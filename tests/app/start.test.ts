import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { cards, expectHandedOver, usePhones } from './harness'

const newPhone = usePhones()

test('a start without a network says so, and the posts come with the network', async () => {
  const phone = await newPhone({ offline: true })
  await phone.open()
  await phone.see('网络连接不可用，请检查网络设置')
  await phone.see('我的')
  expect(await phone.device.screen.page.getByText('系统标签栏').count()).toBe(0)
  phone.device.network.isOff = false
  await cards(phone).first().waitFor()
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

test.each(['Android', 'iOS'] as const)("on %s a link with the app's own scheme opens its post", async (os) => {
  const phone = await newPhone({ os })
  await phone.login(WORKER)
  await phone.open()
  phone.device.openLink('velmora://open?8009')
  await phone.see('免费联系')
})

test('a scanned code leads to its page', async () => {
  const phone = await newPhone()
  phone.device.code = `${phone.device.server}/?pc_myResume`
  await phone.login(WORKER)
  await phone.open('pages/me/me')
  await phone.page.getByLabel('扫码').tap()
  await phone.see('项目经验')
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
