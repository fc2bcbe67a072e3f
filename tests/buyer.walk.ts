import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const BUYER = '13800000002'

test('an address keeps its street, and a pasted one brings its own area', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/users/user_address/index', { id: 301 })
  await app.see('山东省/济南市/历下区/解放路街道')
  const paste = async (words: string) => {
    await app.page.locator('textarea').fill(words)
    await app.tap('识别')
    await app.answered()
  }
  await paste('周建华 13800000002')
  await app.tap('保存')
  await app.see('修改成功')
  const saved = async () => (await app.standin.requests('user/address/save')).at(-1)!.query
  expect(await saved()).toMatchObject({ real_name: '周建华', address: { street: '解放路街道' }, longitude: expect.stringMatching(/^1/) })

  await app.open('pages_d/users/user_address/index', { id: 301 })
  await app.tap('山东省/济南市/历下区/解放路街道')
  await app.shot('address-area')
  await app.page.locator('.area').getByText('历下区').waitFor()
  await app.tap('取消')
  await paste('杭州市西湖区文三路 3号楼')
  await app.see('浙江省/杭州市/西湖区')
  await app.page.waitForFunction(() => [...document.querySelectorAll('input')].some(({ value }) => value === '文三路3号楼'))
  await app.shot('address-pasted')
})

test('codes are bought without an address, and stand in the order', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/goods_list/index', { keyword: '月卡' })
  await app.tap('特种作业模拟考试月卡')
  await app.see('立即下单')
  await app.gone('加入购物车')
  await app.tap('立即下单')
  await app.page.locator('.foot').getByText('立即下单').last().tap()
  await app.see('商品总价')
  await app.shot('codes-confirm')
  await app.gone(/解放路街道/)
  await app.tap('提交订单')
  await app.tap('余额支付')
  await app.tap('确认付款')
  await app.tap('查看订单')
  await app.see(/^KC\d+/)
  await app.tap('查看')
  await app.see(/^\d{8}$/)
  await app.shot('codes')

  // Nobody asks why, and there is nothing to send back.
  await app.tap('申请退款')
  await app.tap('申请退款(1)')
  await app.see('仅退款(无需退货)')
  await app.shot('codes-back')
  await app.tap('申请退款')
  await app.see('售后进度')
})

test('a review is shared with photos alone, and its draw ends with the last day', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/goods_comment_con/index', { unique: 100050, uni: 3006 })
  await app.see('商品质量')
  for (const row of await app.page.locator('.score').all()) await row.locator('.star').last().tap()
  await app.page.locator('textarea').fill('结实，够用一年')
  await app.tap('分享至社区')
  await app.tap('提交')
  await app.see('上传图片后才能分享至社区')
  await app.tap('分享至社区')
  const board = { prize: Array.from({ length: 8 }, () => ({ name: '10积分', image: '', type: 1 })), lottery_num: 1, datatime: 1 }
  await app.standin.next({ path: 'activity/lottery/board', body: { status: 200, msg: '', data: board } })
  await app.tap('提交')
  await app.see('评价完成')
  await app.tap('10积分')
  await app.see('您抽奖的有效时间已到期')
  await app.see('商品排行')
})

test('after the draw for a review the order stands once on the way back', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/order_list/index', { status: 3 })
  await app.page.locator('.order-card').first().tap()
  await app.see('期待您的评价')
  await app.tap('评价')
  await app.see('商品质量')
  for (const row of await app.page.locator('.score').all()) await row.locator('.star').last().tap()
  await app.page.locator('textarea').fill('结实，够用一年')
  await app.tap('提交')
  await app.tap('返回订单')
  await app.gone('返回订单')
  await app.see('已完成')
  await app.back()
  await app.see('我的订单')
})

test('an invoice that came back is asked for anew', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/users/user_invoice_list/index')
  await app.see('已退回')
  await app.shot('invoices')
  await app.tap('重新开票')
  await app.page.locator('.header[role=radio]').first().tap()
  await app.tap('确认提交')
  await app.see('开票中')
})

test('who takes the coupons for newcomers finds them counted at once', async () => {
  await app.login('13800000001', true)
  await app.open('pages_c/index_c/index_c', { pageTo: 'user' })
  await app.tap('一键领取')
  await app.page
    .locator('.figure')
    .filter({ hasText: /^3\s*优惠券$/ })
    .waitFor()
})

test('a message that is on its way to customer service no longer waits in the field', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/goods/order_details/index', { order_id: 3004 })
  await app.openNext('pages_d/extension/customer_list/chat', { orderId: 3004 })
  await app.type('请输入内容', '什么时候到？')
  await app.standin.next({ path: 'service/message_add', delay: 1500 })
  await app.tap('发送')
  await app.page.goBack()
  await app.see('实付款')
  await app.openNext('pages_d/extension/customer_list/chat', { orderId: 3004 })
  await app.see('什么时候到？')
  await app.see('请输入内容')
})
