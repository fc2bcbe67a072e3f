import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const MEMBER = '13800000002'
const COMPANY = { id: 1001 }

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const lastQuery = async (path: string) => (await queries(path)).at(-1)
const total = () => app.page.locator('.total').filter({ visible: true })

test('a member finds a company, reads its profile, follows it and begins an order with it', async () => {
  await app.login(MEMBER)
  // The tab's guide has been seen.
  await app.page.evaluate(() => localStorage.setItem('cooperateSearch', 'true'))
  await app.open('pages/cooperate/search/index')
  await app.page.locator('.company-card .name').first().tap()
  await app.see('经营概况')
  await app.see('合作金额区间')
  await app.shot('company')

  await app.tap('关注')
  await app.see('已关注')
  await app.tap('企业资质')
  await expect.poll(() => total().textContent()).toMatch(/共[1-9]\d*条/)
  await app.page.goBack()
  await app.see('经营概况')
  await app.page.goBack()
  await app.page.getByLabel('取消关注').first().waitFor()

  await app.page.locator('.company-card .name').first().tap()
  await app.tap(/联营合作/)
  await app.see('必填项')
})

test('a guest reads a shared profile and logs in for the fees', async () => {
  await app.open('company/info/info', { ...COMPANY, isShare: 1 })
  await app.see('未注册的手机号验证后自动创建账户')
  await app.back()
  await app.see('经营概况')
  await app.see('登录后查看')
  await app.page.getByLabel('首页').tap()
  await app.page.waitForURL(/#\/(pages\/workList\/index)?$/)
})

test('won bids are narrowed by name, manager and sum together', async () => {
  await app.login(MEMBER)
  await app.open('company/zb/zb', COMPANY)
  await expect.poll(() => total().textContent()).toMatch(/共[1-9]\d*条/)
  const all = (await total().textContent())!
  await app.type('输入项目名称搜索', '工程')
  await app.tap('按项目经理、中标日期、中标金额筛选')
  await app.type('请输入中标最小金额', '20000000')
  await app.page.getByLabel('关闭').filter({ visible: true }).tap()
  await app.tap('按项目经理、中标日期、中标金额筛选')
  await app.tap('确定')
  await app.see('20000000~不限元')
  expect(await lastQuery('Enterprise/zb_list')).toMatchObject({ pro_name: '工程', pro_start: '20000000', page: 1 })
  await app.page.getByLabel('清除').tap()
  await app.type('输入项目名称搜索', '')
  await expect.poll(() => total().textContent()).toBe(all)
})

test('staff are narrowed by certificate, taxes by grade', async () => {
  await app.login(MEMBER)
  await app.open('company/xinyong/xinyong', COMPANY)
  await app.tap('请选择纳税等级')
  await app.page.getByRole('dialog').getByText('A', { exact: true }).tap()
  await expect.poll(() => lastQuery('Enterprise/tax_list')).toMatchObject({ grade: 'A' })

  await app.openNext('company/renyuan/renyuan', COMPANY)
  await app.tap('请选择人员资格证书')
  for (const name of ['注册建造师', '建筑工程', '一级']) {
    await app.tap(name)
    // A tree takes no second tap of a double tap.
    await app.pass(250)
  }
  await app.see('一级 建筑工程 注册建造师')
  await app.see('（ 共1条 ）')
  await app.see('注册建造师/建筑工程/一级')
})

test('an honour opens with its picture, and a failed page loads again', async () => {
  await app.login(MEMBER)
  await app.standin.next({ path: 'Enterprise/ryxx_list', status: 500 })
  await app.open('company/rongyu/rongyu', COMPANY)
  await app.tap(/重试|重新加载/)
  await app.page.locator('.record').first().tap()
  await app.see('荣誉快照')
  await app.see('相关工程')
})

test('the registration shows its four lists after one request', async () => {
  await app.login(MEMBER)
  await app.open('company/gongshang/index', COMPANY)
  await app.see('持股比例')
  for (const [tab, words] of [
    ['分支结构', '分子公司'],
    ['对外投资', /被投资法人|暂无数据/],
    ['变更信息', /变更日期|暂无数据/],
  ] as const) {
    await app.tap(tab)
    await app.page.getByText(words).filter({ visible: true }).first().waitFor()
  }
  expect(await queries('Enterprise/gs_list')).toHaveLength(1)
})
