import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const HEAD = '13800000009'
const OFFICE = '13800000008'
const STAFF = 'meinfo/store/staff/index'
const INCOME = 'meinfo/store/money/index'

const onTop = () => app.page.locator('uni-page').last()
const card = (words: string | RegExp) => onTop().locator('.card').filter({ hasText: words }).first()
const sent = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const yuan = (text: string | null) => Number(text!.replace(/[^\d.]/g, ''))

async function photograph(tap: () => Promise<unknown>) {
  const chooser = app.page.waitForEvent('filechooser')
  await tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'paper.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
}

test('a centre looks up what one salesman has earned in a month, and sends the invoice', async () => {
  await app.login(HEAD)
  await app.open(INCOME, { sign_service_id: 31 })
  await app.see('本服务中心累计收益')
  await photograph(() => card('上传发票').getByText('上传发票').tap())
  await app.see('上传成功')
  const [invoice] = await sent('income/invoice')
  expect(invoice).toMatchObject({ invoice_url: expect.stringMatching(/^http/), invoice_amount: expect.stringMatching(/\.\d\d$/) })
  await app.shot('income')

  const salesman = (await card('业务员').locator('.value').last().textContent())!
  await app.tap('按项目')
  await app.tap('按业务员')
  await app.type('请输入按业务员搜索', salesman)
  await app.tap('搜索')
  await expect.poll(() => onTop().locator('.card').filter({ hasNotText: salesman }).count()).toBe(0)
  await card(salesman).waitFor()
  const amounts = (await onTop().locator('.card .amount').allTextContents()).map(yuan)
  const sum = amounts.reduce((all, amount) => all + Math.round(amount * 100), 0) / 100
  expect(yuan(await onTop().locator('.sum').textContent())).toBe(sum)

  await app.standin.next({ path: 'income/serviceList', status: 500 })
  await app.tap('邀请建企')
  await app.see('请求失败，请重试')
  await app.shot('failed')
  await app.tap('重新加载')
  await card('业务员').waitFor()
  expect(await sent('income/serviceTotal')).toHaveLength(2)
  await app.tap('邀请服务中心')
  await app.see('~ 暂无数据 ~')
  await app.shot('empty')
})

test('a salesman whose card fails is added once, and stands among the staff', async () => {
  await app.login(HEAD)
  await app.open(STAFF, { sign_service_id: 31, phone: HEAD })
  await app.see('13')
  await app.tap('添加员工')
  await app.type('请输入员工手机号码', '1540000123')
  await app.tap('提交')
  await app.see('员工手机号有误')
  await app.type('请输入员工手机号码', '15400001234')
  for (const side of ['上传人像面', '上传国徽面']) {
    await photograph(() => onTop().getByLabel(side).tap())
    await expect.poll(() => onTop().getByLabel('加载中').count()).toBe(0)
  }
  await app.shot('new salesman')
  await app.standin.next({ path: 'member/add_bankcard', code: 100, message: '系统繁忙' })
  await app.tap('提交')
  await app.see('系统繁忙')
  await app.tap('提交')
  await app.see('添加成功')
  await app.see('14')
  expect(await sent('staff_manage/add_staff')).toHaveLength(1)
  expect((await sent('member/add_bankcard'))[1]).toMatchObject({ type: 1, member_id: expect.any(Number) })
  await app.type('请输入姓名查询员工信息', '何晓燕')
  await app.tap('搜索')
  await card('15400001234').waitFor()
})

test('a salesman whose answer got lost is there once, with their cards', async () => {
  await app.login(HEAD)
  await app.open('meinfo/store/add/index', { sign_service_id: 31 })
  await app.type('请输入员工手机号码', '15400001235')
  for (const side of ['上传人像面', '上传国徽面']) {
    await photograph(() => onTop().getByLabel(side).tap())
    await expect.poll(() => onTop().getByLabel('加载中').count()).toBe(0)
  }
  await app.loseAnswer(/add_staff/)
  await app.tap('提交')
  await app.see('请求失败，请重试')
  await app.tap('提交')
  await app.see('添加成功')
  expect(await sent('member/add_bankcard')).toHaveLength(1)
  await app.open(STAFF, { sign_service_id: 31, phone: HEAD })
  await app.see('14')
})

test('a shop owner who hands the store over is warned, and leaves it', async () => {
  await app.login(HEAD)
  await app.open('service/index/index')
  await app.tap('济南历下服务中心')
  await app.tap('济南高新服务中心')
  await app.tap('业务员管理(4)')
  await app.standin.next({ path: 'staff_manage/del_staff', code: 100, message: '该员工有未完成的订单' })
  await card('业务员').getByText('删除').tap()
  await app.tap('删除')
  await app.see('该员工有未完成的订单')
  await app.tap('确定')
  await card('业务员').getByText('切换身份').tap()
  await app.tap('店长')
  await app.see(/^每个门店仅允许存在一个店长.*设为店长？$/)
  await app.shot('warning')
  await app.tap('确定')
  await app.see('设置成功')
  await app.see('待确认(0)')
  await app.gone(/^业务员管理/)
})

test('a centre refuses one company, gives another to a salesman, and follows it', async () => {
  await app.login(HEAD)
  await app.open('incomeinfo/compSettl/compSettl', { eid: 31 })
  const names = onTop().locator('.card .name')
  await names.first().waitFor()
  const [refused, taken] = await names.allTextContents()
  await card(refused!).getByText('拒绝').tap()
  await app.tap('拒绝')
  await card(refused!).waitFor({ state: 'detached' })
  await card(taken!).getByText('接受并指派').tap()
  await app.tap('罗少华')
  await app.tap('确认接受并指派')
  await app.see('接受并指派成功')
  await card(taken!).waitFor({ state: 'detached' })
  await app.tap('已接受')
  await app.shot('accepted')
  await card(taken!).getByText('待完善').waitFor()
  await card(taken!).tap()
  await app.tap('更多信息')
  await app.see('企业邮箱')
  await app.shot('company')
})

test('an inviter comes from a notice to their income, and completes the card that it is paid to', async () => {
  await app.login(OFFICE)
  await app.open('pages/message/index')
  await app.tap('系统消息')
  await app.tap('您的邀请收益已更新')
  await app.see('您的银行卡信息未完善，将无法为您结算')
  await card('建企名称：').waitFor()
  await app.tap('邀请服务中心')
  await card('服务中心：').waitFor()
  expect((await sent('income/getServiceList2'))[0]).toMatchObject({
    eid: 1001,
    sign_service_type: 1,
    month: expect.stringMatching(/^\d\d$/),
  })
  await app.standin.next({ path: 'member/bank_card_complete', body: { code: 200, message: '', result: { check: 1 } } })
  await app.tap('去完善')
  await app.see('实名认证')
  await app.back()
  await app.text('您的银行卡信息未完善，将无法为您结算').waitFor({ state: 'detached' })
})
