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

async function payByAlipay({ again = false } = {}) {
  await app.tap('支付宝支付')
  await app.text('确认支付').dblclick()
  if (again) await app.tap('没有')
  await atAlipay('取消支付').waitFor()
}

test('a pin is sold once, and what was cancelled can be bought after all', async () => {
  await app.login(EMPLOYER)
  await app.open(PROMOTION, { occupationType: 2, id: POST })
  await app.tap('添加更多')
  await app.tap('山东省')
  await app.tap('青岛市')
  await app.tap('市南区')
  await app.tap('确定选择')
  await app.tap('3天')
  await app.tap('确认支付')
  await app.see('浏览器中无法使用微信，请在手机App中操作')
  await app.standin.forgetRequests()

  await payByAlipay()
  await atAlipay('取消支付').tap()
  await app.see('支付未完成')
  await app.tap('确定')
  expect(await count(ORDER)).toBe(1)

  // What is being bought stays chosen.
  await app.standin.next({ path: 'job_order/order_info', delay: 1000 })
  const other = (await app.text('7天').boundingBox())!
  const paying = payByAlipay({ again: true })
  await app.see('正在支付')
  await app.page.touchscreen.tap(other.x, other.y)
  expect(await app.page.getByRole('radio', { name: '3天', checked: true }).count()).toBe(1)
  await paying
  await atAlipay('确认支付').tap()
  await app.see('支付结果')
  await app.see('￥26.00')
  await app.see('附近适合您的工人')
  await app.shot('paid')
  expect(await count(ORDER)).toBe(2)
  // A new order begins with the areas of the last one.
  await app.open(PROMOTION, { occupationType: 2, id: POST })
  await app.see('槐荫区')
  await app.see('市南区')
})

test('a price that has changed since the page opened is shown before anything is ordered', async () => {
  await app.login(EMPLOYER)
  await app.open(PROMOTION, { occupationType: 2, id: POST })
  await app.tap('3天')
  await app.tap('支付宝支付')
  const plan = { top_id: 5, top_price: '31.00', top_underline_price: '59.00', top_duration: 3, show_hour: 0 }
  const body = { code: 200, message: '', result: [plan] }
  await app.standin.next({ path: 'job_order/getTopConfig', body })
  await app.tap('确认支付')
  await app.see('需支付¥31.00，请确认后再付款')
  expect(await count(ORDER)).toBe(0)

  await app.standin.next({ path: 'job_order/getTopConfig', body })
  await app.tap('确认支付')
  await atAlipay('取消支付').waitFor()
  expect(await count(ORDER)).toBe(1)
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

  await app.open(PROMOTION, { occupationType: 2, id: POST, bombType: 2 })
  await app.see('支付成功!')
  await app.see('支付结果')
  await app.see('￥19.90')
})

const MANAGEMENT = 'recruit/positionManagement/index'
const card = (title: RegExp) => app.page.locator('.card').filter({ hasText: title, visible: true })

test('posts are closed and published again, and the board follows', async () => {
  await app.login(EMPLOYER)
  await app.open(MANAGEMENT)
  await app.see('正在招(6)')
  await card(/招木工/)
    .getByText('关闭职位')
    .tap()
  await app.tap('确定')
  await app.see('正在招(5)')
  await app.tap('停止招聘(4)')
  await card(/招木工/)
    .getByText('重新发布')
    .tap()
  await app.tap('确定')
  await app.see('重新发布成功！')
  await app.page.locator('.worker-card').first().waitFor()
  await app.see(/^木工/)
})

test('a free benefit is spent once confirmed, and earned when there is none left', async () => {
  await app.login(EMPLOYER)
  await app.open(MANAGEMENT)
  const refresh = () =>
    card(/招电焊工/)
      .getByText('置顶', { exact: true })
      .tap()
  await refresh()
  await app.tap('取消')
  expect(await count('employer/exposure')).toBe(0)
  await app.standin.next({ path: 'employer/exposure', code: 100, message: '职位已关闭' })
  await refresh()
  await app.tap('确定')
  await app.see('职位已关闭')

  const body = { code: 200, message: '', result: { benefit_3: 0 } }
  await app.standin.next({ path: 'activity_center/my_benefit_count', times: 9, body })
  await app.open(MANAGEMENT)
  await refresh()
  await app.see('您暂未获得此权益，参加活动即可获得')
})

test('an employer sees who looked and who called', async () => {
  await app.login(EMPLOYER)
  await app.open(MANAGEMENT)
  await card(/招木工/)
    .getByText('查看')
    .tap()
  await app.page.locator('.day').first().waitFor()
  await app.shot('viewers')
  await app.tap('联系')
  await app.see(/^\d{3}\*{4}\d{4}$/)
  await app.page.locator('.card').filter({ visible: true }).first().tap()
  await app.see('正在招聘')
  await app.tap('预约置顶')
  await app.see('加急时长')
})
