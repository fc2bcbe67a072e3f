import { test } from 'vitest'
import { MALL_ADMIN, STORE_CLERK, STORE_DRIVER, STORE_MANAGER, WORKER } from '@/testing/visits'
import { useApp } from './harness'

const app = useApp()

/** What the buyer shows at the counter for the first order with these goods. */
async function codeOfBuyer(goods: string | RegExp) {
  const buyer = await app.anotherPhone()
  await buyer.login(WORKER, true)
  await buyer.open('pages_d/goods/order_list/index', { status: 2 })
  await buyer.text(goods).tap()
  const code = (await buyer.text(/^[\d ]{12,}$/).innerText()).replace(/ /g, '')
  return { buyer, code }
}

test('a clerk writes off a part of what was ordered, then the rest, and the buyer sees it', async () => {
  const { buyer, code } = await codeOfBuyer(/共31件/)
  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/order_cancellation/index', { auth: 4 })
  const field = app.page.locator('input')
  await app.tap('查询')
  await app.page.getByRole('alert').getByText('请输入核销码').waitFor()
  await field.fill('99')
  await app.tap('查询')
  await app.see('核销码不存在')
  await field.fill(code)
  await app.tap('查询')
  await app.tap('全选')
  await app.page.getByRole('checkbox').nth(0).tap()
  await app.tap('确认核销(10)')
  await app.tap('确认')
  await app.see('该订单仍有其他待核销商品')
  await app.tap('继续核销')
  await app.tap('一键核销(21)')
  await app.tap('确认')
  await app.see('当前订单已完成核销')
  await app.tap('知道了')
  await app.tap('查询')
  await app.see('该订单已核销')

  await buyer.page.reload()
  await buyer.see('待评价')
  await buyer.gone(/^[\d ]{12,}$/)
})

test('a store manager whose login at the mall has ended comes back as one', async () => {
  await app.login(STORE_MANAGER, true)
  await app.open('pages_d/admin/work/store')
  await app.tap('订单管理')
  await app.page.locator('.order-card').first().waitFor()
  await app.standin.endMallLogin(STORE_MANAGER)
  await app.tap('待收货/核销')
  await app.see('手机号登录')
  await app.enterAs(STORE_MANAGER)
  await app.tap('全部')
  await app.page.locator('.order-card').first().waitFor()
  for (const tab of ['商品', '用户', '工作台']) {
    await app.tap(tab)
    await app.answered()
  }
  await app.see('订单核销')
})

test('who follows a link past the workbench works for their own store', async () => {
  await app.login(STORE_MANAGER, true)
  await app.open('pages_d/admin/orderList/index')
  await app.page.locator('.order-card').first().waitFor()
  await app.tap('工作台')
  await app.see('唐美玲')

  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/reservation_list/index')
  await app.page.getByRole('link').filter({ hasText: '工地配电箱上门检修' }).first().tap()
  await app.see('开始服务')
})

test('a clerk scans a card, and writes off one of its services', async () => {
  const { code } = await codeOfBuyer(/^项目部无忧卡/)
  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/work/store')
  await app.page.getByLabel('扫码核销').tap()
  await app.page.locator('input').fill(code)
  await app.tap('确定')
  await app.see('已核销0/2次，剩余2次')
  await app.page.getByRole('checkbox').nth(1).tap()
  await app.tap('确认核销(1)')
  await app.tap('确认')
  await app.see('该订单仍有其他待核销商品')
  await app.tap('返回首页')
  await app.see('预约管理')
})

test('who looks up a booking can serve it; a clerk opens those of their own store alone', async () => {
  const buyer = await app.anotherPhone()
  await buyer.login(WORKER, true)
  await buyer.open('pages_d/goods/reservation_details/index', { id: 7003 })
  const code = (await buyer.text(/^[\d ]{8,}$/).innerText()).replace(/ /g, '')

  await app.login(MALL_ADMIN, true)
  await app.open('pages_d/admin/order_cancellation/index')
  await app.page.locator('input').fill(code)
  await app.tap('查询')
  await app.tap('开始服务')
  await app.tap('确认')
  await app.see('进行中')

  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/work/store')
  await app.tap('预约管理')
  await app.tap('力匠五金工具店')
  await app.tap('工地配电箱上门检修')
  await app.see('完成服务')
})

test('whoever logs in over a list of orders works on their own side, also after a new start', async () => {
  await app.login(STORE_MANAGER, true)
  await app.open('pages_d/admin/work/store')
  await app.tap('订单管理')
  await app.see('一键改价')
  await app.page.reload()
  await app.openNext('login/login/login')
  await app.enterAs(MALL_ADMIN)
  await app.see('匠安劳保专营店') // only the administrator reads whose order it is
  await app.page.reload()
  await app.see('匠安劳保专营店')
  await app.tap('工作台')
  await app.see('代客下单')
})

test('a driver brings an order, and reports it with a photo', async () => {
  await app.login(STORE_DRIVER, true)
  await app.open('pages_d/admin/distribution/index')
  const waiting = app.page.getByRole('tab', { name: /^待配送/ })
  const before = Number((await waiting.filter({ hasText: /\d/ }).innerText()).replace(/\D/g, ''))
  await app.text(/^配送地址/).tap()
  await app.see('订单信息')
  await app.tap('确认送达')
  await app.tap('提交')
  await app.see('请上传送达凭证')
  const chooser = app.page.waitForEvent('filechooser')
  await app.page.getByLabel('上传').tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'door.png', mimeType: 'image/png', buffer: Buffer.from('door') })
  await app.tap('提交')
  await app.see(`待配送(${before - 1})`)
  await app.tap(/^已配送/)
  await app.page
    .getByText(/^配送地址/)
    .first()
    .tap()
  await app.see('送达凭证')
})
