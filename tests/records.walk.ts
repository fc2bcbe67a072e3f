import { beforeEach, expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const MENU = 'office/membermenu'
const own = { eid: 1001 }

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const card = (heading: string) => app.page.locator('.record').filter({ hasText: heading, visible: true })
const cell = (label: string) => app.page.locator('.cell').filter({ hasText: label, visible: true })

async function pickDay(label: string) {
  await cell(label).tap()
  await app.page.locator('.wheel .on').first().waitFor()
  await app.tap('确定')
  await cell(label).getByText(/^\d{4}-\d\d-\d\d$/).waitFor()
}

beforeEach(() => app.login('13800000008'))

test('a company adds a shareholder once, changes it and deletes it', async () => {
  await app.open(`${MENU}/enterpriseShareholders/index`, own)
  await app.tap('新增股东')
  await app.tap('保存')
  await app.see('股东名称不能为空')
  await app.type('请输入股东名称', '孟岳 & 合伙人 #1')
  await app.type('请输入出资金额', '500')
  await app.type('请输入出资占比', '150')
  await pickDay('出资时间')
  await app.shot('shareholder')
  await app.text('保存').dblclick()

  await card('孟岳 & 合伙人 #1').getByText('100%').waitFor()
  expect(await queries('enapi/enterprise_shareholder/add')).toMatchObject([{ amomon: '500万元人民币', percent: '100%' }])

  await card('孟岳').getByText('修改').tap()
  expect(await cell('出资金额').locator('input').inputValue()).toBe('500')
  await cell('出资金额').locator('input').fill('800')
  await app.standin.next({ path: 'enapi/enterprise_shareholder/edit', status: 500 })
  await app.tap('保存')
  await app.page.waitForTimeout(1000)
  expect(await cell('出资金额').locator('input').inputValue()).toBe('800')
  await app.tap('保存')
  await card('孟岳').getByText('800万元人民币').waitFor()

  await card('孟岳').getByText('删除').tap()
  await app.see('请确认是否删除此股东？')
  await app.tap('确定')
  await app.see('删除成功！')
  await card('孟岳').waitFor({ state: 'detached' })
})

test('a record that has not loaded can not be saved', async () => {
  await app.open(`${MENU}/constructionQualification/index`, own)
  await app.standin.next({ path: 'enapi/enterprise_qua/info', status: 500 })
  await card('').first().getByText('修改').tap()
  await app.see('重新加载')
  expect(await app.text('保存').count()).toBe(0)
  await app.tap('重新加载')
  await app.see('保存')
  await app.shot('certificate')
})

test('both kinds of legal risk stay apart, and a hearing names its parties', async () => {
  await app.open(`${MENU}/legalRisk/index`, own)
  await card('被执行人').first().waitFor()
  await app.standin.next({ path: 'enapi/enterprise_ktannouncement/index', delay: 1500 })
  await app.tap('开庭公告')
  await card('被执行人').first().waitFor({ state: 'detached', timeout: 1200 })
  await card('原告').first().getByText('删除').tap()
  await app.tap('确定')
  await app.see('删除成功！')
  expect(await queries('enapi/enterprise_judicial/delete')).toEqual([])

  await card('原告').first().getByText('修改').tap()
  await app.tap('添加被告')
  await app.shot('hearing')
  await app.tap('保存')
  await app.see('被告2的公司名称不能为空')
})

test('a filing place is picked from the regions', async () => {
  await app.open(`${MENU}/recordLocation/details`, own)
  await cell('备案地').first().tap()
  await app.tap('山东省')
  // The tree takes a tap only when its level has settled.
  await app.page.waitForTimeout(300)
  await app.shot('region')
  await app.tap('济南市')
  await app.see('山东省-济南市')
  await pickDay('备案日期')
  await app.tap('保存')
  await app.see('保存成功')
  expect(await queries('enapi/enterprise_filings/add')).toMatchObject([{ pro: '山东省', city: '济南市' }])
})

test('the company changes what its profile begins with', async () => {
  await app.open(`${MENU}/basicInformation/index`, own)
  await app.see('经营地址')
  await app.shot('company')
  await cell('企业简称').locator('input').fill('岳峙')
  await app.tap('保存')
  await app.see('保存成功')
  expect(await queries('enapi/enterprise/edit')).toMatchObject([{ alias_name: '岳峙', legal_mobile: '13800000008' }])
})
