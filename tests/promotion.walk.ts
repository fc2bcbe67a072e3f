import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const EMPLOYER = '13800000003'
const POST = 4501
const PROMOTION = 'recruit/publishPay/index'
const ORDER = 'job_order/create_order'

const count = async (path: string) => (await app.standin.requests(path)).length
/** A button of the payment service's page. */
const atAlipay = (button: string) => app.page.frameLocator('iframe').getByText(button)

async function payByAlipay() {
  await app.tap('支付宝支付')
  await app.text('确认支付').dblclick()
  await atAlipay('取消支付').waitFor()
}

test('a pin is sold once, and what was cancelled can be bought after all', async () => {
  await app.login(EMPLOYER)
  await app.open(PROMOTION, { occupationType: 2, id: POST })
  await app.tap('3天')
  await app.tap('确认支付')
  await app.see('浏览器中无法使用微信，请在手机App中操作')
  await app.standin.forgetRequests()

  await payByAlipay()
  await atAlipay('取消支付').tap()
  await app.see('支付未完成')
  await app.tap('确定')
  expect(await count(ORDER)).toBe(1)

  await payByAlipay()
  await atAlipay('确认支付').tap()
  await app.see('支付结果')
  await app.see('￥26.00')
  await app.see('附近适合您的工人')
  await app.shot('paid')
  expect(await count(ORDER)).toBe(2)
})

test('a payment that ends while the app is closed counts at its next start', async () => {
  await app.login(EMPLOYER)
  await app.open(PROMOTION, { occupationType: 2, id: POST, bombType: 2 })
  await app.see(/^您好，济南市.*招木工/)
  await payByAlipay()
  const alipay = await app.context.newPage()
  await alipay.goto((await app.page.locator('iframe').getAttribute('src'))!)
  await alipay.getByText('确认支付').tap()
  await alipay.getByText('支付成功').waitFor()

  await app.open(PROMOTION, { occupationType: 2, id: POST })
  await app.see('支付成功!')
  await app.see('支付结果')
  await app.see('￥19.90')
})
