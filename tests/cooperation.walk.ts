import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const EMPLOYER = '13800000003'
const SEARCH = 'pages/cooperate/search/index'
const COMPANIES = 'Enterprise/list'

const lastQuery = async (path: string) => (await app.standin.requests(path)).at(-1)!.query
const cards = () => app.page.locator('.company-card').filter({ visible: true })
const menu = (number: number) => app.page.locator(`.menu${number}`)

/** A tree takes no second tap of a double tap. */
async function walkTree(...names: string[]) {
  for (const name of names) {
    await app.tap(name)
    await app.pass(250)
  }
}

async function openSearch() {
  await app.login(EMPLOYER)
  await app.page.evaluate(() => localStorage.setItem('cooperateSearch', 'true'))
  await app.open(SEARCH)
  await cards().first().waitFor()
}

test('companies are found by qualification, region and name together', async () => {
  await openSearch()
  await menu(1).tap()
  await walkTree('专业承包', '钢结构工程', '一级')
  await app.see('专业承包/钢结构工程/一级')
  await app.page.getByRole('dialog').locator('input').fill('钢结构工程/一级')
  await app.page.locator('.hit').first().tap()
  await app.see('该资质已选中！')
  await app.tap('确定')
  await app.see('企业资质·1')

  await menu(4).tap()
  await app.tap('山东省')
  await app.tap('确定')
  await app.type('请输入资质合作的公司名称', '建')
  await app.page.getByLabel('搜索').tap()
  await expect
    .poll(() => lastQuery(COMPANIES))
    .toMatchObject({
      company_name: '建',
      address_: '山东省',
      qualifications: expect.stringMatching(/^\d+$/),
      page: 1,
    })
  await cards().first().waitFor()
})

test('the guide leads a newcomer once', async () => {
  await app.login(EMPLOYER)
  await app.open(SEARCH)
  await app.see('1/6')
  await app.page.locator('.layer .box').tap()
  await app.see('选择资质')
  await app.tap('确定')
  await app.see('2/6')
  await app.tap('退出引导')
  await menu(2).tap()
  await app.tap('近三年')
  await app.tap('确定')
  await expect.poll(() => lastQuery(COMPANIES)).toMatchObject({ pro_min_num: 1, bid_end_time: expect.stringMatching(/^\d{4}-/) })
  await cards().first().waitFor()
  expect(await app.page.locator('.layer .tip').count()).toBe(0)
})

const STEP_1 = 'cooperate/index/index'
const ORDER = 'cooperate/cooperate'
const BARRED = '因黑名单限制，此建企无法资质合作，请选择其他建企'

const field = (placeholder: string) => app.page.locator('uni-input').filter({ hasText: placeholder, visible: true }).locator('input')
const orders = async () => (await app.standin.requests(ORDER)).map(({ query }) => query)
const cooperateWith = (place: number) => cards().nth(place).getByText('去合作').tap()
/** Beside the label of its step. */
const payButton = () => app.page.locator('.wide').filter({ hasText: '支付服务费', visible: true }).last()

async function describeProject() {
  await app.type('请输入投标项目名称', '安置房二期')
  await app.tap('请选择项目地点')
  await walkTree('山东省', '济南市')
  await app.tap(/^选择资质/)
  await walkTree('施工总承包', '建筑工程')
  await app.page.getByRole('dialog').locator('input').fill('施工总承包/建筑工程')
  await app.page.locator('.hit').first().tap()
  await app.tap('确定')
  await app.tap(/^开标日期/)
  await app.tap('待定')
  await app.see('待定')
}

async function photograph(side: string) {
  const chooser = app.page.waitForEvent('filechooser')
  await app.page.getByLabel(`上传${side}`).tap()
  await app.tap('相册选择')
  const buffer = await app.page.screenshot()
  await (await chooser).setFiles({ name: 'card.png', mimeType: 'image/png', buffer })
  await app.page.getByLabel(`上传${side}`).locator('.done').waitFor()
}

test('a project finds its company, and the fee is paid once', async () => {
  await app.login(EMPLOYER)
  await app.open(STEP_1)
  await app.tap('下一步')
  await app.see('请输入项目名称')
  await describeProject()
  await app.tap('下一步')
  await cooperateWith(0)
  await app.see(BARRED)
  await cards().nth(1).locator('.name').tap()
  await app.tap(/联营合作/)
  await photograph('人像面')
  await photograph('国徽面')
  await app.back()
  await app.back()
  await cooperateWith(1)
  await expect.poll(() => app.page.locator('.done').count()).toBe(2)
  await app.shot('order')
  await app.loseAnswer(/cooperate\/cooperate$/)
  await payButton().dblclick()
  await app.see('选择支付方式')
  await app.back()

  // Another company for the same order: what was entered stays, what belongs to the first company goes.
  await app.back()
  await cooperateWith(2)
  await app.see('陈志强')
  await payButton().tap()
  await app.see('选择支付方式')
  const [first, second, ...more] = await orders()
  expect(more).toEqual([])
  expect(first).toMatchObject({ enterprise_bid_id: '', pro_name: '安置房二期', bid_date: '' })
  expect(second).toMatchObject({ enterprise_bid_id: expect.stringMatching(/^\d+$/), personal_name: '陈志强' })
  expect(second!.eid).not.toBe(first!.eid)
  expect(second!.qua_ids).not.toBe(first!.qua_ids)

  await app.tap('确认支付')
  await app.page.frameLocator('iframe').getByText('确认支付').tap()
  await app.tap('完成')
  await app.see('授权中')
  await app.shot('authorisation')
  await app.tap(/更多信息/)
  await app.see('建企信息')
})

test('a project that was put aside is there another day, and each company is asked only for what it holds', async () => {
  await app.login(EMPLOYER)
  await app.open(STEP_1)
  await describeProject()
  await app.tap('暂存')
  await app.see('暂存成功')
  await field('请输入投标项目名称').fill('安置房三期')
  await app.tap('下一步')
  await cards().first().waitFor()

  await openSearch()
  await cooperateWith(0)
  await expect.poll(() => field('请输入投标项目名称').inputValue()).toBe('安置房三期')
  await app.tap('企业项目')
  await app.type('请输入发标企业名称', '宏远置业有限公司')
  await app.tap('请选择项目地点')
  await walkTree('北京市')
  await app.tap('下一步')
  await app.see(BARRED)
  await app.tap('选其他建企')
  await cards().nth(1).getByText('去合作').waitFor()
  await app.back()
  await field('请输入发标企业名称').fill('朗禾置业有限公司')
  await app.tap('下一步')
  await app.see('客户信息')
})

test('a changed order keeps its customer, and is sent again when no answer came', async () => {
  await app.login(EMPLOYER)
  const stored = app.page.waitForResponse((response) => response.url().includes('cooperate/brief_info'))
  await app.open(STEP_1, { bid: 6007, isOrDer: 1 })
  const { enterprise_bid_personal: customer } = (await (await stored).json()).result
  await app.tap('下一步')
  await cooperateWith(0)
  await app.see('客户信息')
  await app.standin.next({ path: ORDER, status: 502 })
  await payButton().tap()
  await app.see('请求失败，请重试')
  await payButton().tap()
  await app.see('选择支付方式')
  const { personal_name, personal_idcard_num } = customer
  expect(await orders()).toMatchObject(Array(2).fill({ enterprise_bid_id: '6007', personal_name, personal_idcard_num }))
})

test('whoever logs in over a project finds nothing of it', async () => {
  await app.login(EMPLOYER)
  await app.open(STEP_1)
  await app.type('请输入投标项目名称', '安置房二期')
  await app.standin.next({ path: 'Users/index', code: 215 })
  await app.openNext('meinfo/update/index/index')
  await app.enterAs('13800000009')
  await app.see('何晓燕')
  // A second tap within half a second counts as a double tap on the way back from the login.
  await app.pass(600)
  await app.back()
  await app.see('请输入投标项目名称')
})

test('a handler pays for the customer who is marked', async () => {
  const customers = app.page.locator('.person')
  const payForThem = () => app.tap('我来帮他付')
  await app.login('13800000009')
  await app.open(STEP_1)
  await describeProject()
  await app.tap('下一步')
  await app.standin.next({ path: 'cooperate/get_order_price', status: 502 })
  await cooperateWith(1)
  await app.text('我来帮他付').tap({ force: true })
  expect(await orders()).toEqual([])
  await app.tap('获取失败，点击重试')
  await app.see(/￥/)
  await payForThem()
  await app.see('选择支付方式')
  await app.back()

  await app.standin.next({ path: ORDER, code: 100, message: '该客户已被限制下单' })
  await customers.nth(1).tap()
  await app.see('该客户已被限制下单')
  await app.standin.next({ path: ORDER, delay: 1500 })
  await customers.nth(0).tap()
  await customers.nth(1).tap()
  const names = await customers.locator('.name').allTextContents()
  await payForThem()
  await app.see('选择支付方式')
  expect((await orders()).map(({ personal_name }) => personal_name)).toEqual([0, 1, 0, 1].map((place) => names[place]))

  await app.back()
  await app.tap('添加客户')
  await photograph('人像面')
  await photograph('国徽面')
  await field('请输入客户手机号码').fill('13912345678')
  await app.standin.next({ path: ORDER, code: 100, message: '身份证号有误' })
  await app.tap('确定')
  await app.see('身份证号有误')
  expect(await field('请输入客户手机号码').inputValue()).toBe('13912345678')
  await app.tap('确定')
  await expect.poll(() => customers.count()).toBe(3)

  const marked = () => app.page.locator('.person.on .name').innerText()
  const customer = await marked()
  await app.page.getByLabel(/^删除/).first().tap()
  await app.tap('确定')
  await app.see('删除成功')
  expect(await marked()).toBe(customer)
})

test('who goes back while a step is under way stays there', async () => {
  await app.login(EMPLOYER)
  await app.open(STEP_1)
  await describeProject()
  await app.tap('下一步')
  await cards().first().waitFor()
  await app.standin.next({ path: 'enterprise/check_ban', delay: 1000 })
  await cooperateWith(1)
  await app.back()
  await app.pass(1000)
  await app.see('暂存')
})

test('a customer pays what was ordered for them', async () => {
  await app.login('13800000009')
  await app.open(STEP_1)
  await describeProject()
  await app.tap('下一步')
  await cooperateWith(1)
  await app.see('代填客户信息')
  const answer = app.page.waitForResponse((response) => response.url().endsWith(ORDER))
  await app.tap('分享给被授权人付款')
  const { id: bid } = (await (await answer).json()).result
  const { eid, personal_name } = (await orders())[0]!

  const customer = await app.anotherPhone()
  await customer.login(EMPLOYER)
  await customer.open('cooperate/nopay/nopay', { id: Number(eid), bid, type: 2, pay_state: 10, share: 1 })
  await customer.see(String(personal_name))
  await customer.page.locator('.wide').filter({ visible: true }).tap()
  await customer.see('选择支付方式')
})
