import { expect, test } from 'vitest'
import { useApp } from './harness'
import { leaveWhileSent } from './leaveWhileSent'

const app = useApp()
const INDUSTRY_PENDING = '13800000004'
const IDENTITY_PENDING = '13800000006'
const EMPLOYER = '13800000003'
const NEWCOMER = '13800000001'

const onTop = () => app.page.locator('uni-page').last()

/** By a code, as after a while away: the login page leads on to where the company stands. */
async function logIn(phone: string) {
  await app.open('login/login/login')
  await app.type('请输入手机号', phone)
  await app.tap('获取短信验证码')
  await app.see(/^\d+S$/)
  await app.type('请输入6位数字的验证码', await app.standin.smsCode(phone))
  await app.page
    .getByRole('checkbox')
    .filter({ visible: true })
    .tap({ position: { x: 10, y: 20 } })
  await app.tap('登录')
}

async function openLicence() {
  await app.login(NEWCOMER)
  await app.locate([117.12, 36.65])
  await app.open('pages/me/me')
  await app.tap('企业信息')
}

/** The licence and the office. */
async function fillIn() {
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('识别营业执照')
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'licence.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await expect.poll(() => onTop().locator('input').first().inputValue()).not.toBe('')
  await app.tap('请选择办公地点')
  await onTop().locator('.place').first().tap()
  await app.tap('确定')
}

test('a company begins with its licence and its office', async () => {
  await openLicence()
  await app.tap('下一步')
  await app.see('请识别营业执照')
  await fillIn()
  await app.tap('下一步')
  await app.see('选择公司行业')
})

const begun = () => app.standin.requests('job_company_check_in/check_in_step1')

test('a company goes on though nobody heard that it has begun', async () => {
  await openLicence()
  await fillIn()
  await app.loseAnswer(/check_in_step1/)
  await app.tap('下一步')
  await app.see('选择公司行业')
  expect(await begun()).toHaveLength(1)
})

test('a company whose first step was left while it was sent begins once', async () => {
  await openLicence()
  await fillIn()
  await leaveWhileSent(app, /check_in_step1/, '下一步', '企业信息')
  await app.tap('企业信息')
  await app.see('选择公司行业')
  expect(await begun()).toHaveLength(1)
})

async function photograph(label: string) {
  const chooser = app.page.waitForEvent('filechooser')
  await onTop().getByLabel(label).tap()
  await app.tap('相册选择')
  await (await chooser).setFiles({ name: 'card.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
}

test('a check-in that is dropped leaves no step open, also when nobody hears of it', async () => {
  await logIn(INDUSTRY_PENDING)
  await app.see('选择公司行业')
  await app.loseAnswer(/clear_check_in/)
  await app.tap('重新开始')
  await app.see('确定要重新开始吗?')
  await app.tap('重新开始')
  await app.see('我要招人')
})

test('a company goes on where it stood, and a step that fails is taken again', async () => {
  await logIn(INDUSTRY_PENDING)
  await app.see('选择公司行业')
  await app.tap('下一步')
  await app.see('请选择公司行业')
  await app.tap('钢结构')
  await app.standin.next({ path: 'job_company_check_in/check_in_step2', code: 100, message: '系统繁忙' })
  await app.tap('下一步')
  await app.see('系统繁忙')
  await app.tap('下一步')
  await app.tap('20-99人')
  await app.tap('下一步')
  await app.see('身份信息已认证，如需更换请点“重新上传”')
  await app.text('提交信息').dblclick()
  await app.see('实名认证成功！')
  await app.see('免费联系')
  expect(await app.standin.requests('job_company_check_in/check_in_step5')).toHaveLength(1)
})

test('who is not the legal person corrects the identity or asks for help, and waits', async () => {
  await logIn(IDENTITY_PENDING)
  await app.tap('重新上传')
  const name = onTop().locator('input').first()
  await photograph('上传人像面')
  await expect.poll(() => name.inputValue()).toBe('马国庆')
  await photograph('上传国徽面')
  await name.fill('马小庆')
  await app.tap('提交信息')
  await app.see(/^平台校验到您并非企业法人/)
  await app.tap('修改身份信息')
  expect(await name.inputValue()).toBe('马小庆')
  await app.tap('提交信息')
  await app.tap('邀请法人协助')
  await app.see('等待法人授权')
  await app.tap('法人已授权')
  await app.see('请核实后再试')
})

test('a card is bound once it fits its owner, and can be taken away again', async () => {
  await app.login(EMPLOYER)
  await app.open('meinfo/bindbanklist/bindbanklist', { noback: 1 })
  await app.tap('添加银行卡')
  await app.see('身份信息已认证')
  await app.tap('提交信息')
  await app.see('请输入银行预留号码')
  await app.type('请输入您的银行卡预留号码', '13800000003')
  await photograph('拍摄银行卡')
  await expect.poll(() => onTop().locator('input').nth(3).inputValue()).not.toBe('')
  await app.standin.next({
    path: 'Bank_meta_verify/main',
    body: { code: 200, message: '', result: { subCode: '103', subText: '银行卡号有误' } },
  })
  await app.tap('提交信息')
  await app.see('银行卡号有误')
  await app.tap('提交信息')
  await app.see('添加成功')

  await app.tap('使用中')
  await app.tap('解绑银行卡')
  await app.see('请先启用其他银行卡后，再解绑此卡')
})

test('who has neither an identity nor a card enters both to be paid', async () => {
  await app.login(NEWCOMER)
  await app.open('meinfo/store/buildMoney/index', { sign_service_id: 1001 })
  await app.tap('去完善')
  await photograph('上传人像面')
  await photograph('上传国徽面')
  await app.type('请输入您的银行卡预留号码', NEWCOMER)
  await photograph('拍摄银行卡')
  await expect.poll(() => onTop().locator('input').nth(3).inputValue()).not.toBe('')
  await app.tap('提交信息')
  await app.see('添加成功')
  await app.see('累计收益')
  await app.gone('去完善')
})

test('a number that ends in X can be typed', async () => {
  await app.login(NEWCOMER)
  await app.open('meinfo/bindbankcard/bindbankcard')
  const number = onTop().locator('input').nth(1)
  await number.fill('37010219890614321x')
  await expect.poll(() => number.inputValue()).toBe('37010219890614321X')
})
