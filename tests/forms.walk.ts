import { expect, test } from 'vitest'
import { WORKER } from '@/testing/visits'
import { useApp } from './harness'
import { visits } from './visits'

const app = useApp()

const onTop = () => app.page.locator('uni-page').last()
const cell = (label: string) => onTop().locator('.cell, .spec').filter({ hasText: label }).first()
const field = (label: string) => cell(label).locator('input, textarea').first()

async function start() {
  await app.open('meinfo/setting/setting/index')
  await app.see('退出登录')
}

interface Push {
  path: string
  query: object
  state: { __id__: number; __type__: string }
}
type App = HTMLElement & { __vue_app__: { config: { globalProperties: { $router: { push: (page: Push) => Promise<unknown> } } } } }

let opened = 1000

/** As a tap in the app does: only so does the browser know the way back. */
const openAbove = (route: string, query = {}) =>
  app.page.evaluate(
    (page) =>
      document
        .querySelector<App>('#app')!
        .__vue_app__.config.globalProperties.$router.push(page)
        .then(() => {}),
    { path: `/${route}`, query, state: { __id__: ++opened, __type__: 'navigateTo' } },
  )

/** By the browser's own way back, which asks nothing. */
async function leave() {
  await app.page.goBack()
  await app.see('退出登录')
  expect(await app.page.locator('uni-page').count()).toBe(1)
}

async function expectTyped(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) await expect.poll(() => field(label).inputValue(), { message: label }).toBe(text)
}

interface Form {
  /** In place of what the page's visits have. */
  by?: string
  query?: Record<string, string | number>
  /** First, for all fields to show. */
  tapped?: string
  typed: Record<string, string>
  /** Numbers that never reach the phone's storage. */
  secret?: Record<string, string>
  /** An ID card's, which stays off the storage, too. */
  photo?: string
  /** Leads to a choice of areas. */
  area?: string
}

async function photograph(label: string) {
  const chooser = app.page.waitForEvent('filechooser')
  await onTop().getByLabel(label).tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'paper.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await photos().waitFor()
}
const photos = () => onTop().locator('.side .photo')

const card = { 银行卡号: '6227000000000077' }

const forms: Record<string, Form> = {
  'cooperate/index/index': { typed: { 项目名称: '安置房二期' } },
  'office/membermenu/legalRisk/executionCase': {
    typed: { 案号: '鲁0102执77号', 被执行人: '马娟' },
    secret: { '身份证/组织机构': '370102198806140021' },
  },
  'office/expensesAdjust/aptitudeForm/index': { typed: { 证书编号: 'D237000077' } },
  'incomeinfo/detail/detail': { query: { id: 7017, type: 1 }, typed: { 实际打款金额: '850' } },
  'meinfo/store/add/index': { typed: { 手机号码: '13900000077', 开户银行: '建设银行' }, secret: card, photo: '上传人像面' },
  'meinfo/bindbankcard/bindbankcard': { query: { pageType: 1 }, typed: { 开户银行: '建设银行' }, secret: card },
  'meinfo/setting/addaddress/addaddress': { typed: { 门牌号: '77号', 联系人: '马娟' } },
  'meinfo/invoice/addinvoice/addinvoice': { typed: { 公司抬头: '济南新城建设有限公司' }, secret: { 开户账号: '37001618808050770077' } },
  'meinfo/message/creatGroup/creatGroup': { typed: { 群名称: '三号楼木工', 群公告: '七点开工' } },
  'meinfo/information/index': { typed: { 公司介绍: '专做钢结构' } },
  'meinfo/update/updateinfo/updateinfo': { typed: { 昵称: '老周' } },
  'recruit/authorize/index': { typed: { 法人姓名: '马娟' }, secret: { 法人身份证号码: '370102198806140021' } },
  'settle/companyts/companyts': { by: WORKER, typed: { 企业名称: '济南新城建设有限公司' } },
  'settle/addcompany/addcompany': {
    query: { isCom: 1 },
    typed: { 公司名称: '济南新城建设有限公司', 法人电话: '13900000077' },
    secret: card,
    photo: '上传人像面',
  },
  'pages_d/users/user_address/index': { typed: { 收货人: '马娟', 详细地址: '经十路77号' }, area: '所在地区' },
  'pages_d/users/user_invoice_form/index': {
    query: { specialInvoice: 1 },
    tapped: '专用发票',
    typed: { 发票抬头: '济南新城建设有限公司', 开户银行: '建设银行' },
    secret: { 银行账号: '37001618808050770077' },
  },
  'pages_d/users/user_info/index': { typed: { 昵称: '老周' } },
  'pages_d/users/franchisees/index': { typed: { 门店名称: '建国建材' }, area: '门店地址' },
  'pages_d/users/distributor/apply': { typed: { 姓名: '周建国' }, secret: { 验证码: '775577' } },
  'pages_d/goods/goods_return/index': { typed: { 申请说明: '尺寸不对' } },
  'pages_d/goods/order_refund_goods/index': { typed: { 退货说明: '尺寸不对' } },
  'pages_d/admin/goods/specs': { typed: { 库存: '77.5' } },
  'pages_d/admin/delivery/index': { typed: { 快递单号: 'SF7700077' } },
  'pages_d/admin/delivery_confirm/index': { typed: { 送达凭证: '放在门卫处' } },
}

test.each(Object.entries(forms))('what was typed in %s waits for its member', async (route, form) => {
  const { withMall, ...visit } = visits.find((each) => each.route === route)!
  const { by = visit.member, query = visit.query, tapped, typed, secret = {}, photo, area } = form
  await app.login(by, withMall)
  await start()
  await openAbove(route, query)
  if (tapped) await app.tap(tapped)
  for (const [label, text] of Object.entries({ ...typed, ...secret })) await field(label).fill(text)
  if (photo) await photograph(photo)
  if (area) {
    await cell(area).tap()
    await app.pass(400)
    await app.tap('确定')
    await app.answered()
  }
  const chosen = area && (await cell(area).innerText())
  await app.answered()
  await leave()

  await openAbove(route, query)
  await expectTyped({ ...typed, ...secret })
  if (photo) await photos().waitFor()
  await app.open(route, query)
  await expectTyped({ ...typed, ...Object.fromEntries(Object.keys(secret).map((label) => [label, ''])) })
  if (area) await expect.poll(() => cell(area).innerText()).toBe(chosen)
  if (photo) expect(await photos().count()).toBe(0)
  const stored = await app.page.evaluate(() => JSON.stringify(localStorage))
  for (const text of Object.values(secret)) expect(stored).not.toContain(text)
})

test('nothing typed for one record stands in another, nor comes back once it was sent', async () => {
  const PAGE = 'pages_d/users/user_address/index'
  await app.login(WORKER, true)
  await start()
  await openAbove(PAGE, { id: 301 })
  await field('收货人').fill('马娟')
  await leave()
  await openAbove(PAGE, { id: 302 })
  await expectTyped({ 收货人: '周建国' })
  await leave()

  await openAbove(PAGE, { id: 301 })
  await expectTyped({ 收货人: '马娟' })
  await app.standin.next({ path: 'user/address/save', delay: 1500 })
  await app.tap('保存')
  await app.see('保存中')
  await leave()
  await app.answered()
  await openAbove(PAGE, { id: 301 })
  await expectTyped({ 收货人: '马娟' })
  await app.back()
  await app.see('退出登录')
})
