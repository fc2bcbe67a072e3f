import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const OWNER = '13800000008'
const own = { eid: 1001 }

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const seen = (selector: string) => app.page.locator(selector).filter({ visible: true })
const card = (text: string | RegExp) => seen('.card').filter({ hasText: text })
const field = (label: string) => seen('.cell').filter({ hasText: label }).locator('input')
const tab = (name: RegExp) => seen('.tab').filter({ hasText: name })

test('the office opens from a notice, with what the member may do for each company', async () => {
  await app.login(OWNER)
  await app.open('pages/message/index')
  await app.tap('系统消息')
  await app.tap('有新的联营合作申请')
  await app.see('资费调整')
  await app.shot('office')

  await app.tap('切换')
  await app.tap(/沐川/)
  await card('资费调整').waitFor({ state: 'detached' })
  await app.tap('联营合作')
  await tab(/待授权\(4\)/).waitFor()
  expect((await queries('app_enterprise_empower/get_bid_list')).at(-1)).toMatchObject({ eid: 1002, use_state: 0 })
  await app.page.goBack()
  await app.see(/沐川/)

  await app.tap('切换')
  await app.answered()
  await app.standin.next({ path: 'app_enterprise_empower/get_menu_list', status: 500 })
  await app.tap(/岳峙/)
  await app.see('请求失败，请重试')
  await app.see(/岳峙/)
})

test('a company that is renamed has its new name in the office', async () => {
  await app.login(OWNER)
  await app.open('office/office/office')
  await app.tap('切换')
  await app.tap(/沐川/)
  await app.tap('基本信息')
  await field('企业全称').fill('重庆沐川发展有限公司')
  await app.tap('保存')
  await seen('.company').getByText('重庆沐川发展有限公司').waitFor()
})

test('a request is answered once, with a reason or with staff', async () => {
  await app.login(OWNER)
  await app.open('office/cooperate/index', own)
  const name = (await card('').first().locator('.name').textContent())!
  await card(name).getByText('拒绝授权').tap()
  await app.tap('确定')
  await app.see('请输入拒绝原因')
  await app.type('请输入拒绝原因', '人员均有在建工程')
  await app.standin.next({ path: 'app_enterprise_empower/bidSave', status: 500 })
  await app.tap('确定')
  await app.see(/可能已经成功/)
  await app.tap('确定')
  await card(name).getByText('拒绝授权').tap()
  await app.text('确定').dblclick()
  await app.tap('没有')
  await card(name).waitFor({ state: 'detached' })
  expect(await queries('app_enterprise_empower/bidSave')).toMatchObject([
    { is_use: 1, refuse_msg: '人员均有在建工程' },
    { is_use: 1, refuse_msg: '人员均有在建工程' },
  ])

  await card('1/2').first().tap()
  await app.tap('所需资质')
  await seen('.person').getByText('指派', { exact: true }).first().tap()
  await seen('.person').getByText('指派', { exact: true }).tap()
  await app.shot('request')
  await app.standin.next({ path: 'app_enterprise_empower/bidSave', status: 500 })
  await app.tap('同意授权')
  await app.tap('确定')
  await app.see(/可能已经成功/)
  await app.tap('确定')
  await app.tap('同意授权')
  await app.tap('确定')
  await app.tap('没有')
  await app.see('授权成功')
  await seen('.foot').waitFor({ state: 'detached' })
  expect((await queries('app_enterprise_empower/bidSave')).at(-1)).toMatchObject({
    is_use: 2,
    zhipairenyaun: expect.stringMatching(/^\d+,\d+$/),
  })
})

test('a request that is granted after the user has gone back leaves the list, too', async () => {
  await app.login(OWNER)
  await app.open('office/cooperate/index', own)
  const name = (await card('').first().locator('.name').textContent())!
  await card(name).tap()
  await app.standin.next({ path: 'app_enterprise_empower/bidSave', delay: 1500 })
  await app.tap('同意授权')
  await app.tap('确定')
  await app.see('提交中')
  await seen('.back').tap()
  await card(name).waitFor()
  await card(name).waitFor({ state: 'detached' })
})

test('a letter goes to the customer who waits for it, as a file or on paper', async () => {
  await app.login(OWNER)
  await app.open('office/cooperate/index', { ...own, pageIndex: 1, tabindex: 1 })
  await seen('.kind').tap()
  await app.tap('电子')
  const waiting = card('提交授权书').first()
  const name = (await waiting.locator('.name').textContent())!
  const chooser = app.page.waitForEvent('filechooser')
  await waiting.getByText('提交授权书').tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'letter.png', mimeType: 'image/png', buffer: await app.page.screenshot() })
  await app.see('提交成功')
  await card(name).waitFor({ state: 'detached' })

  await seen('.kind').tap()
  await app.tap('原版')
  await card('提交授权书').first().getByText('提交授权书').tap()
  await app.tap('确定')
  await app.see('请输入物流公司')
  await app.type('请输入物流公司', '顺丰速运')
  await app.type('请输入物流单号', 'SF1409287716326')
  await app.shot('courier')
  await app.tap('确定')
  await app.see('提交成功')
  const [file, paper] = await queries('app_enterprise_empower/submit_empower')
  expect(file).toMatchObject({ empower: expect.stringContaining('/uploads/'), express_no: '' })
  expect(paper).toMatchObject({ empower: '', express_no: 'SF1409287716326' })
})

test('the fee ladder grows, shrinks and is never left with a hole', async () => {
  const SAVE = 'enapi/partner/project_fee_save'
  await app.login(OWNER)
  await app.open('office/projectFee/projectFeeList/index', own)
  await app.tap('新增阶梯')
  await app.see('第三阶梯填写区间金额')
  await field('区间金额').fill('80000000')
  await app.tap('下一步')
  await card('第四阶梯').getByText('80,000,000元').waitFor()
  await app.tap('保存')
  await app.see('第四阶梯填写资质合作收费比例')
  expect(await queries(SAVE)).toEqual([])
  await field('工程管理费比例').fill('2')
  await card('第四阶梯').getByText('0.40 %').waitFor()
  await app.shot('ladder')
  await app.tap('保存')
  await app.see('保存成功')

  await card('第二阶梯').getByText('删除').tap()
  await app.tap('删除')
  await app.see('删除成功')
  await card('第四阶梯').waitFor({ state: 'detached' })
  const bounds = (await queries(SAVE)).map(({ tableData }) =>
    (tableData as Record<string, string>[]).map(({ startAmount, endAmount }) => `${startAmount}-${endAmount}`),
  )
  expect(bounds).toEqual([
    ['0-5000000', '5000000-20000000', '20000000-80000000', '80000000-'],
    ['0-5000000', '5000000-80000000', '80000000-'],
  ])
  await app.tap('查看调整记录')
  await app.see('第四阶梯')
})

test('the fee of a qualification changes, and the log tells from what to what', async () => {
  await app.login(OWNER)
  await app.open('office/expensesAdjust/aptitude/index', own)
  await app.type('请输入资质名称搜索', '施工劳务')
  await app.tap('搜索')
  await card('施工劳务').getByText('修改').tap()
  await field('资质授权费').fill('1234.567')
  await app.tap('保存')
  await card('施工劳务').getByText('1,234.56元').waitFor()
  await app.tap('查看调整记录')
  await seen('.change').first().getByText('1,234.56元').waitFor()
})

test('an invoice is written once, and settlements are found by their project', async () => {
  await app.login(OWNER)
  await app.open('office/invoice/index', own)
  const name = (await card('').first().locator('.name').textContent())!
  await card(name).getByText('开票', { exact: true }).tap()
  await app.text('确定').dblclick()
  await card(name).waitFor({ state: 'detached' })
  await tab(/已开票/).tap()
  await card(name).getByText('开票时间').waitFor()
  expect(await queries('app_invoice/update')).toHaveLength(1)

  await app.open('office/manage/index', own)
  await tab(/未结算 \(\d+\)/).waitFor()
  const won = (await card('').first().locator('.name').textContent())!
  await app.type('请输入项目名称搜索', won)
  await app.tap('搜索')
  await expect.poll(() => card('').count()).toBe(1)
})

test('each block of the compass has its own dates, and the newest choice wins', async () => {
  await app.login(OWNER)
  await app.open('office/luopan/luopan', own)
  await app.see('近7天中标金额')
  await card('企业中标数量分析').locator('canvas').waitFor()
  await app.shot('compass')

  const chooseYear = async (year: number) => {
    await seen('.button').first().tap()
    await seen('.wheel .on').waitFor()
    await app.tap(`${year}年`)
    await app.tap('确定')
  }
  await app.standin.next({ path: 'enterprise_compass/topStat', delay: 1500 })
  const thisYear = new Date().getFullYear()
  await chooseYear(thisYear - 1)
  await chooseYear(thisYear - 2)
  await app.see(`${thisYear - 2}年中标金额`)
  await app.answered()
  await app.see(`${thisYear - 2}年中标金额`)
  expect(await queries('enterprise_compass/secondStat')).toHaveLength(1)
})
