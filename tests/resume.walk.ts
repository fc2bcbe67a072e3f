import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const PAGE = 'recruit/myResume/index'
const SEEKER = '13800000002'
const UPDATE = 'job_member_resume/update_member_resume'
const ADD_PROJECT = 'job_member_resume/create_member_resume_project'

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const fill = (item: string) => app.page.locator('.items').getByText(item).tap()
const field = () => app.page.locator('textarea').filter({ visible: true }).last()

/** The member's own resume, reached as from the board's button. */
async function openResume(phone = SEEKER) {
  await app.login(phone)
  await app.open('')
  await app.tap('免费发布简历')
  await app.see('简历完善度')
}

async function addPicture() {
  const chooser = app.page.waitForEvent('filechooser')
  await app.page.getByLabel('上传').tap()
  await app.tap('相册选择')
  const buffer = await app.page.screenshot()
  await (await chooser).setFiles({ name: 'site.png', mimeType: 'image/png', buffer })
  await app.page.getByLabel('删除').waitFor()
}

test('a newcomer fills in what is missing, and an employer reads it at once', async () => {
  await openResume('13800000001')
  await app.tap('免费找工作')
  await app.see('请至少选择一项工作城市')

  await fill('期望城市')
  await app.tap('山东省')
  await app.tap('济南市')
  await app.tap('确定选择')
  await fill('求职期望')
  await app.page.getByText('钢筋工', { exact: true }).tap()
  await app.tap('确定选择')
  await app.tap('免费找工作')
  await app.see('请选择“钢筋工”的期望薪资')
  await fill('期望薪资')
  // A wheel that still turns has chosen, too.
  await app.page.locator('.wheel .on').getByText('500').waitFor()
  await app.page
    .locator('.wheel .rows')
    .first()
    .evaluate((rows) => rows.closest('.uni-scroll-view')!.scrollBy(0, -88))
  await app.tap('确定')
  await app.see('300-600元/日')

  await app.tap('请输入自我介绍')
  await app.type('请输入个人介绍、优势特长、工作成绩等', '八年钢筋工，会看图下料。')
  await app.tap('确认保存')
  await app.tap('请输入项目经验')
  await app.type('请输入团队人员介绍、优势特长、工作成绩等', '奥体中路住宅楼，从基础到封顶。')
  await addPicture()
  await app.tap('确认保存')
  await app.see('奥体中路住宅楼，从基础到封顶。')
  await app.shot('resume')
  await app.tap('免费找工作')
  await app.page.locator('.job-card').first().waitFor()

  const saved = (await queries(UPDATE)).at(-1)!
  expect(saved).toMatchObject({ score_ratio: 75 })
  const employer = await app.anotherPhone()
  await employer.login('13800000003')
  await employer.open('recruit/personalDetails/index', { id: Number(saved.member_resume_id) })
  await employer.see('八年钢筋工，会看图下料。')
  await employer.see('奥体中路住宅楼，从基础到封顶。')
})

test('nothing typed is lost on the way back, nor when the login ends', async () => {
  await openResume()
  await app.tap('自我介绍')
  await field().fill('改到一半')
  await app.back()
  await app.tap('取消')
  await app.page.goBack()
  await app.tap('自我介绍')
  await expect.poll(() => field().inputValue()).toBe('改到一半')
  await app.tap('确认保存')
  await app.see('改到一半')

  await app.standin.next({ path: UPDATE, code: 215, message: '' })
  await app.tap('免费找工作')
  await app.see('未注册的手机号验证后自动创建账户')
  await app.back()
  await app.see('改到一半')
  await app.back()
  await app.tap('离开')
  await app.page.locator('.job-card').first().waitFor()
})

test('a project is saved once, however often and whenever the button is tapped', async () => {
  await openResume()
  await app.tap('项目经验')
  await app.tap('添加项目经验')
  await field().fill('老旧小区改造')
  await app.standin.next({ path: ADD_PROJECT, code: 100, message: '系统繁忙' })
  await app.tap('确认保存')
  await app.see('系统繁忙')
  await app.standin.next({ path: ADD_PROJECT, delay: 600 })
  await app.text('确认保存').dblclick()
  await app.see('提交成功')
  await app.see('老旧小区改造')
  expect(await queries(ADD_PROJECT)).toHaveLength(2)

  await app.tap('添加项目经验')
  await field().fill('地铁站机电安装')
  const another = app.text('保存并继续添加')
  await another.tap()
  await app.see('提交成功')
  // Without waiting until the place takes taps again.
  await another.tap({ force: true })
  await expect.poll(() => field().inputValue()).toBe('')
  await app.gone('请输入项目经验')
  expect(await queries(ADD_PROJECT)).toHaveLength(3)
})

test('a page that lacked a login loads after it', async () => {
  await app.login(SEEKER)
  await app.standin.next({ path: 'job_member_resume/get_member_resume_project_list', code: 215, message: '' })
  await app.open('recruit/projectList/index')
  await app.enterAs(SEEKER)
  await app.tap('修改')
  await expect.poll(() => field().inputValue()).not.toBe('')
})

test('the areas of a pin are not the work cities', async () => {
  await app.login(SEEKER)
  await app.open(PAGE, { keepTop: 1 })
  await app.see('加急时长')
  await app.page.locator('.areas').getByText('济南市').tap()
  await app.page.getByLabel('关闭').tap()
  await app.tap('免费找工作')
  await app.page.locator('.job-card').first().waitFor()
  expect((await queries(UPDATE)).at(-1)).toMatchObject({ area_ids: expect.stringMatching(/^\d+$/) })
})
