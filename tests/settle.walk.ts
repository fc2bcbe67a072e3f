import { expect, test } from 'vitest'
import { useApp } from './harness'
import { leaveWhileSent } from './leaveWhileSent'

const app = useApp()
const NEWCOMER = '13800000001'
const WORKER = '13800000002'
const IN_REVIEW = '13800000021'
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
  await expect.poll(() => onTop().getByLabel('加载中').count()).toBe(0)
}

async function pickPlace() {
  await app.locate([117.12, 36.67])
  await app.tap('请选择门店经营地点')
  await onTop().locator('.place').first().tap()
  await app.tap('确定')
  await expect.poll(() => onTop().getByText('请选择门店经营地点').count()).toBe(0)
}

async function pickTime(label: string, hour: string) {
  await onTop().getByLabel(label).tap()
  await onTop().getByRole('option', { name: hour }).tap()
  await onTop().locator('.on').getByText(hour).waitFor()
  await app.tap('确定')
}

test('a person settles in with a service centre once, and finds it under review', async () => {
  await app.login(WORKER)
  await app.open(ENTRY)
  await app.tap('城市合伙人入驻')
  await app.tap('提交审核')
  await app.see('请输入门店名称')
  await pickPlace()
  await pickTime('开始时间', '09时')
  await pickTime('结束时间', '08时')
  await app.see('结束时间必须大于开始时间')
  await app.tap('清空')
  await app.type('请输入姓名', '周建国')
  await app.shot('person')
  await app.standin.next({ path: 'settled/sign_service_settled_personal', code: 100, message: '系统繁忙' })
  await app.tap('提交审核')
  await app.see('系统繁忙')
  await app.text('提交审核').dblclick()
  await app.see('提交成功')
  await app.see('平台审核中')
  expect(await app.standin.requests('settled/sign_service_settled_personal')).toHaveLength(2)
})

test('a store whose form was left while it was sent is stored once', async () => {
  await app.login(WORKER)
  await app.open(ENTRY)
  await app.tap('城市合伙人入驻')
  await pickPlace()
  await app.type('请输入姓名', '周建国')
  await leaveWhileSent(app, /settled_personal/, '提交审核', '城市合伙人入驻')
  await app.tap('城市合伙人入驻')
  await app.see('平台审核中')
  expect(await app.standin.requests('settled/sign_service_settled_personal')).toHaveLength(1)
})

test("a person's store becomes a company's with papers that are read, once the bank knows its legal person", async () => {
  await app.login(SIGNED)
  await app.open(STORES)
  const store = onTop().locator('.store').first()
  const name = await store.locator('.title').textContent()
  await store.getByText('升级为企业版').tap()
  await app.see('城市合伙企业入驻')
  await photograph('上传营业执照')
  await photograph('上传人像面')
  await photograph('上传国徽面')
  await photograph('拍摄银行卡')
  await photograph('拍摄银行卡', 1)
  await app.type('请输入法人常用手机号码', SIGNED)
  await app.type('请输入您的银行卡预留号码', SIGNED)
  await app.tap('提交审核')
  await app.tap('确定')
  await app.see('请输入开户名称')
  await app.type('请输入开户名称', '济南新城建设有限公司')
  await app.shot('company')

  await app.standin.next({
    path: 'Bank_meta_verify/main',
    body: { code: 200, message: '', result: { subCode: '103', subText: '银行卡号有误' } },
  })
  await app.tap('提交审核')
  await app.tap('确定')
  await app.see('银行卡号有误')
  expect(await app.standin.requests('settled/sign_service_settled')).toHaveLength(0)
  await app.tap('提交审核')
  await app.tap('确定')
  await app.see('平台审核中')
  await app.see(name!)

  const told = JSON.stringify(await app.standin.requests('/burial_log/collect/save'))
  expect(told).toContain('apply_success')
  const { query } = (await app.standin.requests('settled/sign_service_settled'))[0]!
  for (const secret of ['id_card_num', 'legal_card_number', 'bank_account_number', 'id_card_a']) {
    expect(String(query[secret])).not.toBe('')
    expect(told).not.toContain(String(query[secret]))
  }
})

test('a licence of somebody else is noticed at once', async () => {
  await app.login(NEWCOMER)
  await app.open(FORM, { isCom: 1 })
  await photograph('上传营业执照')
  await photograph('上传人像面')
  await app.see('营业执照的法人与上传的法人身份信息不一致，请检查并重新上传')
})

test('a form that was put aside comes back', async () => {
  await app.login(WORKER)
  await app.open(FORM, { sign_service_type: 2 })
  await app.type('请输入门店名称', '建国图文店')
  await app.tap('暂存')
  await app.see('暂存成功')
  await app.open(FORM, { sign_service_type: 2 })
  await app.see(/^已恢复暂存内容/)
  await expect.poll(() => onTop().locator('input').first().inputValue()).toBe('建国图文店')
})

test('an invitation leads a guest through the login into its flow, and names who invited', async () => {
  await app.open(ENTRY, { inviter_tel: '13905310022', type: 4, sign_service_id: 31 })
  await app.type('请输入手机号', WORKER)
  await app.tap('获取短信验证码')
  await app.see(/^\d+S$/)
  await app.type('请输入6位数字的验证码', await app.standin.smsCode(WORKER))
  await app.page
    .getByRole('checkbox')
    .filter({ visible: true })
    .tap({ position: { x: 10, y: 20 } })
  await app.tap('登录')
  await app.type('请输入门店名称', '建国图文店')
  await pickPlace()
  await app.type('请输入姓名', '周建国')
  await app.tap('提交审核')
  await app.see('平台审核中')
  const { query } = (await app.standin.requests('settled/sign_service_settled_personal'))[0]!
  expect(query).toMatchObject({ partner_tel: '13905310022', partner_sign_service_id: '31' })
})

test('a contract is signed once a bank card is on file', async () => {
  await app.login(TO_SIGN)
  await app.open(STORES)
  await app.tap('签合同')
  await app.see('需完善身份证和银行卡信息才可进行合同签署')
  await app.tap('确定')
  await photograph('拍摄银行卡')
  await onTop().getByText('请输入您的银行卡号').waitFor({ state: 'hidden' })
  await app.back()
  await app.see('内容尚未保存，确定要离开吗？')
  await app.tap('取消')
  await app.type('请输入您的银行卡预留号码', TO_SIGN)
  await app.tap('提交信息')
  await app.see('签署成功')
  await app.open(STORES)
  await app.tap('查看合同')
  await app.see('下载列表')
})

test('a construction company leaves its name, and sees how its application stands', async () => {
  await app.login(WORKER)
  await app.open(ENTRY)
  await app.tap('建筑企业入驻')
  await app.type('请填写您的企业名称', '新城3局')
  await app.tap('提交审核')
  await app.see('企业名称有误')
  await onTop().locator('input').first().fill('济南新城建设有限公司')
  await app.tap('提交审核')
  await app.see('恭喜入驻成功！')
  await app.tap('完成')
  await app.open('settle/companyts/companyts', { type: 1 })
  await app.see('平台审核中')

  await app.login(REFUSED)
  await app.open('settle/result/result', { type: 1 })
  await app.see('驳回原因：企业名称与营业执照不一致')
  await app.tap('重新申请入驻')
  await expect.poll(() => onTop().locator('input').first().inputValue()).toBe('山东泰岳建设集团有限公司')
})

test('an agreement that waits is signed from the list of applications', async () => {
  await app.login(TO_SIGN)
  await app.open('settle/apply/apply')
  await app.tap('建设企业入驻')
  await app.page.frameLocator('iframe').getByText('同意并签署').tap()
  await app.page.frameLocator('iframe').getByText('签署成功').waitFor()
  await app.open('settle/apply/apply')
  await app.see('审核通过')
})

test('stores load page by page, and a failure can be tried again', async () => {
  await app.login(SIGNED)
  await app.standin.next({ path: 'settled/get_my_sign_service_list', status: 500 })
  await app.open(STORES)
  await app.tap('重新加载')
  await expect.poll(() => onTop().locator('.store').count()).toBe(10)
  await onTop().locator('.store').last().scrollIntoViewIfNeeded()
  await expect.poll(() => onTop().locator('.store').count()).toBe(12)
  await app.login(IN_REVIEW)
  await app.open(STORES, { type: 1 })
  await app.see('~ 暂无数据 ~')
})

test('who goes back before the answer to a tap stays there', async () => {
  await app.login(SIGNED)
  await app.open('pages/me/me')
  await app.tap('入驻平台')
  await app.standin.next({ path: 'settled/get_my_sign_service_list', delay: 1500 })
  await app.tap('城市合伙人入驻')
  await app.back()
  await app.see('平台服务')
  await app.answered()
  await app.see('平台服务')
})
