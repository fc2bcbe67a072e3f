import { expect, test } from 'vitest'
import type { App as VueApp } from 'vue'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const NEWCOMER = '13800000001'
const STAFF = '13800000011'

test('a phone number changes once both numbers are proven, also when nobody hears of it', async () => {
  const phone = '13912345678'
  const codeFor = async (number: string) => {
    await app.tap('获取验证码')
    await expect.poll(() => app.standin.smsCode(number)).toMatch(/^\d{6}$/)
    return app.standin.smsCode(number)
  }
  await app.login(WORKER)
  await app.open('meinfo/update/tel/tel')
  await app.type('请输入验证码', await codeFor(WORKER))
  await app.tap('下一步')
  await app.type('请输入手机号', phone)
  const code = await codeFor(phone)
  await app.type('请输入验证码', '000000')
  await app.tap('完成修改')
  await app.see('验证码错误')
  await app.type('请输入验证码', code)
  await app.loseAnswer(/updatetelnew/)
  await app.tap('完成修改')
  await app.see('修改成功')
  await app.open('meinfo/update/index/index')
  await app.see(phone)
})

test('an address is amended, becomes the default one, and goes', async () => {
  await app.login(WORKER)
  await app.open('meinfo/setting/address/address')
  const entry = (detail: string) => app.page.locator('.address').filter({ hasText: detail })
  await entry('项目部办公室').getByText('编辑').tap()
  await app.page.locator('input').first().fill('6号楼')
  await app.page.getByRole('switch', { name: '默认地址' }).tap()
  await app.tap('保存地址')
  await entry('6号楼').getByText('默认').waitFor()
  expect(await app.text('默认').count()).toBe(1)

  await entry('6号楼').getByText('编辑').tap()
  await app.page.locator('input').first().fill('7号楼')
  await app.tap('保存地址')
  await entry('7号楼').getByText('默认').waitFor()
  await entry('7号楼').getByText('删除').tap()
  await app.tap('删除')
  await entry('7号楼').waitFor({ state: 'detached' })
})

test('a complaint stands in the history, with what was added to it', async () => {
  await app.login(WORKER)
  await app.open('meinfo/report/report')
  await app.tap('虚假信息')
  await app.page.locator('.item').first().tap()
  await app.tap('提交')
  await app.see('请补充说明')
  await app.type('请完整描述', '工资与描述不符')
  await app.back()
  await app.see('内容尚未保存，确定要离开吗？')
  await app.tap('取消')
  await app.tap('提交')
  await app.see('投诉历史')
  await app.see('工资与描述不符')
})

test('what was typed is there again after the system has ended the app', async () => {
  await app.login(WORKER)
  await app.open('meinfo/feedback/feedback')
  await app.type('请输入反馈内容', '地图打不开')
  await app.leaveAndReturn()
  await app.open('meinfo/feedback/feedback')
  const field = () => app.page.locator('textarea').inputValue()
  await expect.poll(field).toBe('地图打不开')
  await app.tap('确认提交')
  await app.see('提交成功')
  await app.open('meinfo/feedback/feedback')
  await app.see('反馈内容')
  expect(await field()).toBe('')
})

test('the staff records how a contact went, and an online state that was refused does not show', async () => {
  await app.login(STAFF)
  await app.open('meinfo/workbench/index')
  const cards = app.page.locator('.contact')
  await cards.first().waitFor()
  const waiting = await cards.count()
  await cards.first().getByText('触达结果反馈').tap()
  await app.tap('联系成功')
  await app.page.getByRole('dialog').getByText('有', { exact: true }).tap()
  await app.tap('提交')
  await app.see('请输入流入微信微信号')
  await app.type('请输入流入的微信号', 'VL88')
  await app.page.getByRole('dialog').getByLabel('关闭').tap()
  await app.page.getByRole('dialog').waitFor({ state: 'hidden' })
  await cards.first().getByText('触达结果反馈').tap()
  await app.loseAnswer(/kefu\/reach/)
  await app.tap('提交')
  await app.see('提交成功')
  await expect.poll(() => cards.count()).toBe(waiting - 1)

  await app.standin.next({ path: 'kefu/change_line', status: 500 })
  await app.page.getByLabel('在线', { exact: true }).tap()
  await app.tap('离线')
  await app.page.getByLabel('在线', { exact: true }).waitFor()

  await app.standin.forgetRequests()
  await app.text('后一天').dblclick()
  await app.answered()
  expect(await app.standin.requests('kefu/index')).toHaveLength(1)
})

test('a company that is followed no longer leaves the list', async () => {
  await app.login(WORKER)
  await app.open('pages/cooperate/search/index')
  const cards = app.page.locator('.company-card')
  const name = await cards.first().locator('.name').textContent()
  await cards.first().getByLabel('关注', { exact: true }).tap()
  await app.page.getByLabel('取消关注').first().waitFor()
  await app.open('meinfo/follow/follow')
  await app.see(name!)
  await app.page.getByLabel('取消关注').tap()
  await app.see('暂无数据')
})

test('a form that something covers while it is sent is open again after a failure, and left once it is stored', async () => {
  const FEEDBACK = 'Users/feedback'
  // As the framework opens pages; the built app has no `uni` for others.
  const cover = (route: string) =>
    app.page.evaluate((path) => {
      const { __vue_app__: running } = document.querySelector('#app') as unknown as { __vue_app__: VueApp }
      return running.config.globalProperties.$router.push({ path, state: { __id__: Date.now(), __type__: 'navigateTo' } })
    }, `/${route}`)
  const sendUnderAnotherPage = async (answer: object) => {
    await app.standin.next({ path: FEEDBACK, delay: 1000, ...answer })
    await app.tap('确认提交')
    await cover('meinfo/reportLogs/reportLogs')
    await app.answered()
    await app.back()
  }
  await app.login(WORKER)
  await app.open('pages/me/me')
  await cover('meinfo/feedback/feedback')
  await app.page.locator('textarea').last().fill('地图打不开')
  await sendUnderAnotherPage({ code: 100, message: '请稍后再试' })
  await sendUnderAnotherPage({})
  await expect.poll(() => app.page.url()).toContain('pages/me/me')
  expect(await app.standin.requests(FEEDBACK)).toHaveLength(2)
})

async function addPhotos(count: number) {
  const chooser = app.page.waitForEvent('filechooser')
  await app.page.getByLabel('上传').first().tap()
  await app.tap('相册选择')
  const photo = (name: number) => ({ name: `${name}.png`, mimeType: 'image/png', buffer: Buffer.from(`picture ${name}`) })
  await (await chooser).setFiles(Array.from({ length: count }, (_, name) => photo(name)))
}

test('of too many photos those that fit are kept', async () => {
  await app.login(WORKER)
  await app.open('meinfo/feedback/feedback')
  await addPhotos(8)
  await app.see('第7、8张图：超出最大数量！')
  expect(await app.page.getByLabel('删除').count()).toBe(6)
})

test.each(['meinfo/feedback/feedback', 'recruit/initHireEmployees/bindbankcard'])(
  '%s asks before a photo is lost on its way',
  async (form) => {
    const goBack = async () => {
      await app.back()
      await app.see('内容尚未保存，确定要离开吗？')
    }
    await app.login(NEWCOMER)
    await app.open('pages/me/me')
    await app.openNext(form)
    await app.answered()
    await app.standin.next({ path: 'Users/uplodeing', delay: 10_000 })
    await addPhotos(1)
    await app.see('上传中')
    await goBack()
    await app.tap('取消')
    await app.see('上传中')
    await goBack()
    await app.tap('离开')
    await app.see('我的权益')
  },
)

test('who gives up the account talks to customer service first, and is logged out then', async () => {
  await app.login(WORKER)
  await app.open('meinfo/setting/logout/logout')
  await app.tap('仍要注销')
  await app.tap('注销')
  await app.tap('联系客服')
  await app.page.frameLocator('iframe').getByText('您好，请问有什么可以帮您？').waitFor()
  expect(await app.page.evaluate(() => localStorage.token)).toBeTruthy()
  await app.page.goBack()
  await app.see('退出成功')
})
