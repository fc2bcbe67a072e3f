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
    await app.page.waitForTimeout(250)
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
  await expect.poll(() => lastQuery(COMPANIES)).toMatchObject({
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
