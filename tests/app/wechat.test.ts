import { expect, test } from 'vitest'
import { EMPLOYER, WORKER } from '@/testing/visits'
import { cards, expectHandedOver, usePhones } from './harness'

const newPhone = usePhones()

test('a pin that was paid in WeChat is known on the way back', async () => {
  const phone = await newPhone()
  await phone.login(EMPLOYER)
  await phone.open('recruit/publishPay/index', { occupationType: 2, id: 4501 })
  await phone.tap('确认支付')
  const path = expect.stringMatching(/^pages\/appPay\/appPay\?id=\d+&tk=\w+&type=2$/)
  await expectHandedOver(phone, [{ to: 'weixin', what: { path } }])
  phone.device.events.emit('pause')
  await phone.standin.pay(`promotion/${/id=(\d+)/.exec(JSON.stringify(phone.device.handedOver))![1]}`)
  phone.device.events.emit('resume')
  await phone.see('支付结果')
})

test("WeChat's payment page learns which site leads there, and WeChat itself gets an order that is for it", async () => {
  const phone = await newPhone()
  await phone.login(WORKER, true)
  await phone.open('pages_d/goods/cashier/index', { order_id: 3001 })
  const jsConfig = { prepayid: 'wx7' }
  await phone.standin.next({ path: 'order/payment', body: { status: 200, data: { status: 'WECHAT_PAY', result: { jsConfig } } } })
  await phone.tap('确认付款')
  await expectHandedOver(phone, [{ to: 'wxpay', what: jsConfig }])
  await phone.see('支付未完成')
  await phone.tap('确定')
  await phone.tap('确认付款')
  await phone.tap('没有')
  await expect.poll(() => phone.page.locator('iframe').getAttribute('data-referer')).toBe(`${phone.device.server}/`)
})

test('a post goes to a friend with its picture', async () => {
  const phone = await newPhone()
  await phone.login(WORKER)
  await phone.open()
  await cards(phone).first().tap()
  await phone.page.getByLabel('分享').tap()
  await phone.tap('微信好友')
  const pictures = [expect.stringMatching(/^file:.*\.jpg$/)]
  await expectHandedOver(phone, [{ to: 'weixin', what: { pictures } }])
})

test('a share from the board is rewarded with a draw, whose cash waits in WeChat', async () => {
  const phone = await newPhone()
  await phone.login('13800000015')
  await phone.open()
  await phone.tap('分享给工友')
  await phone.tap('抽奖')
  await phone.page.getByText('恭喜获得现金奖励').waitFor({ timeout: 25_000 })
  await phone.tap('立即领取')
  await phone.tap('确定')
  await expectHandedOver(phone, [{ to: 'weixin', what: { type: 'miniProgram' } }, { to: 'weixin' }])
})

test('a note goes to a friend with a photo that WeChat takes', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await phone.page.getByLabel('分享').tap()
  await expect.poll(() => phone.device.handedOver).toMatchObject([{ to: 'weixin', what: { type: 'web' } }])
})

test('who pays without WeChat on the phone reads what is missing', async () => {
  const phone = await newPhone({ weixin: false })
  await phone.login(WORKER, true)
  await phone.open('pages_d/goods/cashier/index', { order_id: 3001 })
  const jsConfig = { prepayid: 'wx7' }
  await phone.standin.next({ path: 'order/payment', body: { status: 200, data: { status: 'WECHAT_PAY', result: { jsConfig } } } })
  await phone.tap('确认付款')
  await phone.see('请安装微信，请重试')
})
