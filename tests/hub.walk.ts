import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const HEAD = '13800000009'
const SALESMAN = '13800000010'
const REFUSE = 'cooperate/refuseOrder'
const ACCEPT = 'cooperate/accept_bid'
const PAY = 'cooperate/confirm_order_price'

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)

async function openHub(phone = HEAD) {
  await app.login(phone)
  await app.open('service/index/index')
  await app.see('我的项目')
}

test('a centre accepts an order with one of its people, who reports the result and a payment', async () => {
  await openHub()
  await app.see('待接受(3)')
  const order = app.page.locator('.card').filter({ hasText: '接受派单' }).first()
  const project = await order.locator('.value').first().innerText()
  await order.getByText('接受派单').tap()
  await app.tap('罗少华')
  expect(app.calls).toEqual([])
  await app.standin.next({ path: ACCEPT, delay: 500 })
  await app.text('确认接受并指派').dblclick()
  await app.see('指派业务员成功')
  await app.see('待接受(2)')
  expect(await queries(ACCEPT)).toEqual([expect.objectContaining({ tel: SALESMAN })])

  const salesman = await app.anotherPhone()
  await salesman.login(SALESMAN)
  await salesman.open('service/index/index')
  await salesman.type('请输入项目名称搜索', project)
  await salesman.tap('提交中标结果')
  await salesman.tap('提交')
  await salesman.see('请上传施工合同')
  const chooser = salesman.page.waitForEvent('filechooser')
  await salesman.page.getByLabel('上传').tap()
  await salesman.tap('相册选择')
  const buffer = await salesman.page.screenshot()
  await (await chooser).setFiles({ name: 'contract.png', mimeType: 'image/png', buffer })
  await salesman.page.getByLabel('删除').waitFor()
  await salesman.tap('提交')
  await salesman.see('提交成功')

  await salesman.tap(/^打款中/)
  await salesman.type('请输入项目名称搜索', project)
  await salesman.tap('提交打款')
  await salesman.tap('添加打款')
  await salesman.see('请先完善当前打款')
  await salesman.type('请输入实际打款金额', '12000.5')
  await salesman.tap('请选择打款时间')
  await salesman.tap('确定')
  await salesman.tap('提交')
  await salesman.see('平台确认中')
  await salesman.see('12,000.50元')
  await salesman.gone(/预估收益/)
  expect(await queries(PAY)).toEqual([expect.objectContaining({ price_num: 1, price_amount: '12000.5' })])
  await salesman.tap('添加打款')
  await salesman.see('存在平台确认中的打款情况，不允许添加打款')
})

test('a refused order goes to another centre, but not when the login has ended', async () => {
  await openHub()
  await app.tap('拒绝')
  await app.tap('取消')
  expect(await queries(REFUSE)).toEqual([])

  await app.standin.next({ path: REFUSE, code: 215, message: '' })
  await app.tap('拒绝')
  await app.tap('确认拒绝')
  await app.see('未注册的手机号验证后自动创建账户')
  await app.gone('拒绝成功')
  await app.back()

  await app.login(HEAD)
  await app.open('service/index/index')
  await app.see('待接受(3)')
  await app.tap('拒绝')
  await app.tap('确认拒绝')
  await app.see('拒绝成功')
  await app.see('待接受(2)')
})

test('who goes back while an order is being accepted stays there, and sees it gone', async () => {
  await openHub()
  await app.tap('接受派单')
  await app.see('何晓燕')
  await app.standin.next({ path: ACCEPT, delay: 1000 })
  await app.tap('确认接受并指派')
  await expect.poll(() => queries(ACCEPT)).toHaveLength(1)
  await app.back()
  await app.see('指派业务员成功')
  await app.see('待接受(2)')
  await app.pass(2000)
  await app.see('我的项目')
})

test('each store shows what the member is there, and one’s own among the others leads back to it', async () => {
  await openHub()
  await app.see('业务员管理(13)')
  await app.tap('济南历下服务中心')
  await app.tap(/图文制作与装订服务店$/)
  await app.see('待确认(3)')
  await app.gone(/^待接受|^业务员管理/)

  await app.tap('其他店')
  await app.type('请输入中心名称', '济南高新')
  await app.tap('济南高新服务中心')
  await app.see('待接受(1)')

  await app.tap('其他店')
  await app.tap('青岛自营服务中心')
  await app.see('多样服务')
  await app.see(/^店长经理：.\*/)
})

test('income shows by identity, and its orders can be narrowed', async () => {
  await app.login(HEAD)
  await app.open('incomeinfo/income/income')
  await app.see('授权服务费收益')
  await app.tap(/^已中标/)
  await app.tap('筛选')
  await app.type('请输入建企名称', '没有这家')
  await app.tap('确定')
  await app.see('~ 暂无数据 ~')
  await app.tap('筛选')
  await app.tap('重置')
  await app.see('下载施工合同')
  await app.tap('服务中心推荐人')
  await app.see('邀请服务中心带来的总收益')
})

test('who has no part in it is led back', async () => {
  await app.login('13800000002')
  await app.open('incomeinfo/income/income')
  await app.see('身份发生变更')
  await app.see('平台服务')
})
