import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const NEWCOMER = '13800000001'
const WORKER = '13800000002'
const REFUSED = '13800000022'
const TO_SIGN = '13800000023'
const SIGNED = '13800000024'
const ENTRY = 'settle/settlelist/settlelist'
const FORM = 'settle/addcompany/addcompany'
const STORES = 'settle/partner/partner'

const onTop = () => app.page.locator('uni-page').last()

async function photograph(label: string, order = 0) {
  const chooser = app.page.waitForEvent('filechooser')
  await onTop().getByLabel(label).nth(order).tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'paper.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
}

async function pickPlace() {
  await app.tap('请选择门店经营地点')
  await onTop().locator('.place').first().tap()
  await app.tap('确定')
  await app.see(/服务中心$|图文店$/)
}

/** The wheels open at the hour that it is; one turn of the first leads to another one. */
async function pickHours() {
  for (const [label, notch] of [['开始时间', 1], ['结束时间', 20]] as const) {
    await onTop().getByLabel(label).tap()
    await app.see('时' === label ? label : label)
    await onTop().locator('.column').first().evaluate((wheel, notch) => (wheel.scrollTop = notch * 44), notch)
    await app.tap('确定')
  }
}

test('a person settles in with a service centre once, and finds it under review', async () => {
  await app.login(WORKER)
  await app.open(ENTRY)
  await app.tap('城市合伙人入驻')
  await app.tap('提交审核')
  await app.see('请输入门店名称')
  await pickPlace()
  await app.type('请输入姓名', '周建国')
  await app.standin.next({ path: 'settled/sign_service_settled_personal', code: 100, message: '系统繁忙' })
  await app.tap('提交审核')
  await app.see('系统繁忙')
  await app.text('提交审核').dblclick()
  await app.see('提交成功')
  await app.see('平台审核中')
  expect(await app.standin.requests('settled/sign_service_settled_personal')).toHaveLength(2)
})
