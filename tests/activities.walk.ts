import { expect, test } from 'vitest'
import { EMPLOYER, MALL_ADMIN, WORKER } from '@/testing/visits'
import { useApp } from './harness'
import type { Phone } from './phone'

const app = useApp()
const BARGAIN = 2028
const GROUP_GOODS = 3030

async function payFromBalance(phone: Phone) {
  await phone.tap('提交订单')
  await phone.tap('余额支付')
  await phone.tap('确认付款')
  await phone.see('订单支付成功')
}

test('a friend brings the price down, and who has asked for it buys once at that price', async () => {
  const route = 'pages_d/activity/goods_bargain_details/index'
  await app.context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.login(EMPLOYER, true)
  await app.open(route, { id: BARGAIN })
  await app.tap('立即参与砍价')
  await app.see(/您已砍掉/)
  await app.tap('邀请好友帮忙砍价')
  await app.see('保存海报')
  await app.shot('bargain-share')
  await app.tap('分享给好友')
  const link = await app.page.evaluate(() => navigator.clipboard.readText())

  const friend = await app.anotherPhone()
  await friend.login(WORKER, true)
  await friend.page.goto(link)
  await friend.see(/邀请您帮忙砍价/)
  await friend.tap('帮好友砍一刀')
  await friend.see(/成功帮砍/)
  await friend.page.getByLabel('关闭').tap()
  await friend.see('我也要参与')

  await app.open(route, { id: BARGAIN })
  await app.see('立即支付')
  const price = await app.page.locator('.now .money').innerText()
  await app.tap('立即支付')
  await app.see('商品总价')
  expect(await app.page.locator('.card .money').first().innerText()).toBe(price)
  await payFromBalance(app)
  await app.open(route, { id: BARGAIN })
  await app.see('砍价帮')
  await app.gone('立即支付')
})

test('a buyer completes the group of others, and waits for friends in one of their own', async () => {
  await app.login(EMPLOYER, true)
  await app.open('pages_d/activity/goods_details/index', { id: GROUP_GOODS, type: 3 })
  await app.page.locator('.group').filter({ hasText: '还差1人' }).first().getByText('去拼团').tap()
  await app.tap('立即下单')
  await app.see('商品总价')
  await payFromBalance(app)
  await app.tap('查看拼团')
  await app.see('拼团成功')
  await app.tap('发起拼团')
  await app.tap('立即下单')
  await app.see('商品总价')
  await payFromBalance(app)
  await app.tap('邀请好友参团')
  await app.see('已参团，等待好友')

  await app.open('pages_d/goods/order_list/index')
  await app.page.locator('.order-card').first().tap()
  await app.see('还未成团，成团后发货')
  const seller = await app.anotherPhone()
  await seller.login(MALL_ADMIN, true)
  await seller.open('pages_d/admin/orderList/index', { types: 1 })
  const card = seller.page.locator('.order-card').first()
  await card.getByText('订单备注').waitFor()
  expect(await card.getByText('发送货').count()).toBe(0)
  await app.tap('邀请好友参团')
  await app.see('已参团，等待好友')
})

test('points buy goods, for who has enough of them', async () => {
  await app.login(WORKER, true)
  await app.open('pages_d/activity/points_mall/index')
  await app.page.locator('.grid .points-goods').nth(1).tap()
  await app.see('积分不足')

  await app.login(EMPLOYER, true)
  await app.open('pages_d/activity/points_mall/index')
  const points = async () => Number(await app.page.locator('.sum .number').innerText())
  await app.see('热门推荐')
  const before = await points()
  await app.page.locator('.grid .points-goods').nth(1).tap()
  await app.tap('立即兑换')
  await app.tap('立即下单')
  await app.see('实付积分')
  await payFromBalance(app)
  await app.open('pages_d/activity/points_mall/index')
  await app.see('热门推荐')
  expect(await points()).toBeLessThan(before)
})
