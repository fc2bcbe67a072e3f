import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const BUYER = '13800000002'
const HELMET = 1001

test('a foreman orders helmets, pays from the balance, and sees the order', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/goods_search/index')
  await app.type('搜索商品', '安全帽')
  await app.tap('搜索')
  await app.text(/ABS安全帽 透气加厚款/).tap()
  await app.see(/已售/)
  await app.tap('立即下单')
  await app.tap('标准型')
  await app.page.getByLabel('增加').last().tap()
  await app.text('立即下单').tap()

  await app.see('商品总价')
  await app.shot('order-confirm')
  await app.tap('提交订单')
  await app.tap('余额支付')
  await app.tap('确认付款')
  await app.see('订单支付成功')
  await app.tap('查看订单')
  await app.see('待发货')
  await app.see(/标准型/)
  await app.see('x2')
})

test('the cart keeps its numbers, and settles what is ticked', async () => {
  await app.login(BUYER, true)
  await app.open('pages_c/index_c/index_c', { pageTo: 'cart' })
  await app.see('购物车')
  const first = app.page.locator('.line').first()
  await first.getByRole('checkbox').tap()
  const before = Number(await first.getByLabel('数量').locator('input').inputValue())
  await first.getByLabel('增加').tap()
  await first.getByLabel('增加').tap()
  await app.tap('结算(1)')
  await app.see('商品总价')
  await app.see(`x${before + 2}`)
  await app.page.goBack()
  expect(Number(await first.getByLabel('数量').locator('input').inputValue())).toBe(before + 2)
})

test("the mall's login ends alone: the page asks once, and who goes back sees it with a way in", async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/goods_search/index')
  await app.see('热门搜索')
  await app.standin.endMallLogin(BUYER)
  await app.openNext('pages_d/goods/order_list/index')
  await app.see('手机号登录')
  await app.page.goBack()
  await app.see('去登录')
  expect(await app.page.evaluate(() => localStorage.token)).toBeTruthy()
})

test('a visitor looks around, and is asked for a login at the first purchase', async () => {
  await app.open('pages_c/goods_details/index', { id: HELMET })
  await app.tap('加入购物车')
  await app.text('加入购物车').tap()
  await app.see('手机号登录')
})

test('a new phone number logs in at the mall alone, past the words that are to be tapped', async () => {
  const phone = '13911112222'
  await app.open('pages_d/users/login/index')
  await app.type('请输入手机号码', phone)
  await app.tap('获取验证码')
  await app.see('请先阅读并同意协议')
  await app.page.getByRole('checkbox').tap({ position: { x: 10, y: 20 } })
  await app.tap('获取验证码')

  await app.shot('mall-words')
  const picture = app.page.locator('.picture')
  await picture.waitFor()
  const svg = decodeURIComponent((await picture.locator('img').getAttribute('src'))!)
  const { width } = (await picture.boundingBox())!
  for (const word of await app.page.locator('.word').allInnerTexts()) {
    const [, x, y] = new RegExp(`x="(\\d+)" y="(\\d+)"[^>]*>${word}<`).exec(svg)!
    await app.page.locator('.place').tap({ position: { x: (Number(x) * width) / 330, y: (Number(y) * width) / 330 } })
  }
  await app.see('发送成功')
  await app.type('请输入验证码', await app.standin.smsCode(phone))
  await app.tap('立即登录')
  await app.see('首页')
})

test('a recharge adds to the balance', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/users/user_payment/index')
  const balance = async () => Number((await app.page.locator('.balance').innerText()).replace(/[^\d.]/g, ''))
  await app.see('充值金额')
  const before = await balance()
  await app.tap('200元')
  await app.tap('立即充值')
  await app.tap('支付宝支付')
  await app.tap('确认付款')
  await app.page.frameLocator('iframe').getByText('确认支付').tap()
  await app.see('订单支付成功')
  await app.open('pages_d/users/user_payment/index')
  await app.see('充值金额')
  expect(await balance()).toBe(before + 200)
})

test('a sum without an order costs what the mall asks for it, and is paid once the mall has taken it', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/annex/offline_pay/index')
  await app.tap('余额支付')
  await app.standin.next({ path: 'offline_pay/price', delay: 2000 })
  await app.type('0.00', '100')
  await expect.poll(async () => (await app.standin.requests('offline_pay/price')).length).toBe(1)
  await app.type('0.00', '50')
  await app.standin.next({ path: 'offline_pay/create', body: { status: 200, data: { status: 'PAY_ERROR', msg: '支付通道繁忙' } } })
  await app.tap('确认支付')
  await app.see('支付通道繁忙')
  await app.tap('确认支付')
  await app.see('支付成功')
  const paid = await app.standin.requests('offline_pay/create')
  expect(paid.map(({ query: { money, price } }) => [money, price])).toEqual([['50', '49.00'], ['50', '49.00']])
})

test('goods that came are sent back: asked for, and followed from the order', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/order_details/index', { order_id: 3004 })
  await app.tap('申请退款')
  await app.page.locator('.line[role=checkbox]').first().tap()
  await app.tap('申请退款(1)')
  await app.tap('仅退款')
  await app.tap('退货退款(快递退回)')
  await app.tap('请选择')
  await app.tap('质量问题')
  await app.tap('申请退款')
  await app.tap('售后进度')
  await app.see('申请中')
  await app.see('质量问题')
})

test('a service that was paid for is booked for a day', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/users/user_card/index', { id: 3028 })
  await app.text('去预约').tap()
  await app.see('确认预约')
  await app.text('明天').locator('..').tap()
  await app.tap('10:00-12:00')
  await app.shot('booking')
  await app.tap('确认预约')
  await app.see('预约成功')
  await app.tap('预约详情')
  await app.see(/10:00~12:00/)
})
