import type { Locator } from 'playwright-core'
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
  await cell(label)
    .getByText(/^\d{4}-\d\d-\d\d$/)
    .waitFor()
}

const onTop = () => app.page.locator('uni-page').last()
const sheet = () => onTop().getByRole('dialog')
/** A sheet takes no second tap of a double tap, and a field shows a moment later what of the typed text may stand. */
const settle = () => app.pass(300)

async function upload(field: Locator) {
  const chooser = app.page.waitForEvent('filechooser')
  await field.getByLabel('上传').tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'paper.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await field.getByLabel('删除').waitFor()
}

/** Answers the wheels, the choice of a few or the tree that a field has opened. */
async function choose() {
  const options = sheet().locator('.item, .node')
  await sheet().locator('.wheels, .item, .node').first().waitFor()
  await settle()
  if (await sheet().locator('.wheels').count()) return app.tap('确定')
  const province = options.filter({ hasText: '山东省' })
  if (await province.count()) await province.tap()
  const chosen = sheet().locator('.path')
  while ((await settle(), await options.count())) {
    if (await chosen.count()) return app.tap('确定')
    await options.first().tap()
  }
}

/** Fills in every field that the form shows, by what it looks like. */
async function fillIn() {
  for (const field of await onTop().locator('.cell').all()) {
    const typed = field.locator('input, textarea')
    if (await typed.count()) {
      const isSum = await field.locator('.amount').count()
      await typed.fill(isSum ? '87.5' : `A1${await field.locator('.label').innerText()}`)
    } else if (await field.getByLabel('上传').count()) {
      await upload(field)
    } else if (await field.locator('.arrow').count()) {
      await field.tap()
      await choose()
    }
  }
}

/** An earlier notice may still stand there: the answer tells. */
async function save() {
  const answer = app.page.waitForResponse(/\/(add|edit)(\?|$)/)
  await app.tap('保存')
  const { code } = await (await answer).json()
  expect(Number(code)).toBe(200)
  await app.see('保存成功')
}

/** What the form holds. */
const contents = () =>
  onTop()
    .locator('.cell')
    .evaluateAll((fields) =>
      fields.map((field) => [
        field.textContent,
        ...[...field.querySelectorAll('input, textarea')].map((input) => (input as HTMLInputElement).value),
        ...[...field.querySelectorAll('img')].map(({ src }) => src),
      ]),
    )

beforeEach(() => app.login('13800000008'))

test.each([
  ['中标业绩', 'biddingPerformance'],
  ['建筑资质', 'constructionQualification'],
  ['人员资质', 'personnelQualification'],
  ['企业股东', 'enterpriseShareholders'],
  ['政府黑名单', 'governmentBlacklist'],
  ['企业黑名单', 'enterpriseBlacklist'],
  ['对外投资', 'externalInvestment'],
  ['分支机构', 'branches_'],
  ['变更记录', 'changeRecords'],
  ['税务评级', 'taxRating'],
  ['诚信记录', 'creditRecord'],
  ['工程荣誉', 'engineeringHonor'],
  ['备案地', 'recordLocation'],
  ['被执行案件', 'legalRisk'],
  ['开庭公告', 'legalRisk'],
])('%s: a record comes back as it was filled in, and goes', async (kind, folder) => {
  await app.open(`${MENU}/${folder}/index`, own)
  if (kind === '开庭公告') await app.tap(kind)
  const newest = () => card('').first().textContent()
  const before = await newest()
  await app.tap(/^新增/)
  await app.see('保存')
  await fillIn()
  await settle()
  const filled = await contents()
  await save()
  await app.page.goBack()

  await expect.poll(newest).not.toBe(before)
  await card('').first().getByText('修改').tap()
  await expect.poll(contents).toEqual(filled)
  await save()
  await app.page.goBack()
  await card('').first().getByText('删除').tap()
  await app.tap('删除')
  await app.see('删除成功！')
})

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
  await app.answered()
  expect(await cell('出资金额').locator('input').inputValue()).toBe('800')
  await app.tap('保存')
  await card('孟岳').getByText('800万元人民币').waitFor()

  await card('孟岳').getByText('删除').tap()
  await app.see('请确认是否删除此股东？')
  await app.tap('删除')
  await app.see('删除成功！')
  await card('孟岳').waitFor({ state: 'detached' })
})

test('a record that has not loaded can not be saved', async () => {
  await app.open(`${MENU}/constructionQualification/index`, own)
  await app.standin.next({ path: 'enapi/enterprise_qua/info', status: 500 })
  await card('').first().getByText('修改').tap()
  await app.see('重新加载')
  await app.gone('保存')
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
  await app.tap('删除')
  await app.see('删除成功！')
  expect(await queries('enapi/enterprise_judicial/delete')).toEqual([])

  await card('原告').first().getByText('修改').tap()
  await app.tap('添加被告')
  await app.shot('hearing')
  await app.tap('保存')
  await app.see('被告2的公司名称不能为空')
})

test('a province that has cities is no city', async () => {
  await app.open(`${MENU}/biddingPerformance/details`, own)
  await cell('城市').tap()
  await choose()
  await cell('城市').getByText('济南市').tap()
  await app.tap('山东省')
  await settle()
  await app.tap('河北省')
  await settle()
  await app.tap('确定')
  await cell('城市').getByText('请选择城市').waitFor()
})

test('the company changes what its profile begins with', async () => {
  await app.open(`${MENU}/basicInformation/index`, own)
  await app.see('经营地址')
  await app.shot('company')
  await cell('企业照片').getByLabel('删除').tap()
  await app.tap('保存')
  await app.see('请上传企业照片')
  await upload(cell('企业照片'))
  await cell('企业简称').locator('input').fill('  ')
  await app.tap('保存')
  await app.see('请填写企业简称')
  await cell('企业简称').locator('input').fill('岳峙')

  await cell('经营地址').tap()
  await onTop().locator('.place').nth(1).tap()
  const street = (await onTop().locator('.place').nth(1).textContent())!.match(/[^区]+号$/)![0]
  await app.tap('确定')
  await cell('经营地址').getByText(street).waitFor()
  await app.tap('保存')
  await app.see('保存成功')
  const [sent] = await queries('enapi/enterprise/edit')
  expect(sent).toMatchObject({ alias_name: '岳峙', legal_mobile: '13800000008', images: expect.stringContaining('/uploads/') })
  expect(sent!.company_address).toContain(street)
})
