import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const SEEKER = '13800000002'
const EMPLOYER = '13800000003'
const LENT_NUMBER = '14000000000'
const POST = { route: 'recruit/positionManagement/details', id: 3004, type_id: 8009 }
const RESUME = { route: 'recruit/personalDetails/index', id: 6013, area_ids: 2 }

const jobCards = () => app.page.locator('.job-card').filter({ visible: true })
const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const events = async (name: string) => (await queries('/burial_log/collect/save')).filter((event) => event.event_name === name)
const openPost = () => app.open(POST.route, { id: POST.id, type_id: POST.type_id })
const openResume = () => app.open(RESUME.route, { id: RESUME.id, area_ids: RESUME.area_ids })

test('a seeker steps through the list that the card came from, and drops a post from it', async () => {
  await app.login(SEEKER)
  await app.open('')
  await jobCards().nth(2).waitFor()
  const [first, second] = await jobCards().locator('.name').allInnerTexts()
  await app.tap(first!)
  await app.see('职位详情')
  await app.tap('上一个')
  await app.see('已经是第一个了')
  await app.pass(600)
  await app.tap('下一个')
  await app.see(second!)

  await app.page.getByLabel('更多').tap()
  await app.tap('不合适')
  await app.type('请输入不合适原因', '离家太远')
  await app.tap('确定')
  await jobCards().first().waitFor({ timeout: 4000 })
  expect(await queries('job_mark/mark_unsuitable')).toMatchObject([{ type: 2, notes: '离家太远' }])
  const left = await jobCards().locator('.name').allInnerTexts()
  expect(left[0]).toBe(first)
  expect(left).not.toContain(second)
})

test('the link to the view of the owner shows a stranger what strangers see', async () => {
  await app.login(SEEKER)
  await app.open(POST.route, { id: POST.id, type_id: POST.type_id, occupationType: 2 })
  await app.see('免费联系')
  await app.gone('预约置顶')
})

test('a favourite that the server refuses is taken back; quick taps send one call', async () => {
  await app.login(SEEKER)
  await openPost()
  const star = app.page.getByLabel('收藏')
  await app.standin.next({ path: 'job_mark/mark_favorite', code: 100, message: '操作失败', delay: 1500 })
  await star.tap()
  await star.tap()
  expect(await star.getAttribute('class')).toMatch(/\bon\b/)
  await app.see('操作失败')
  expect(await star.getAttribute('class')).not.toMatch(/\bon\b/)
  expect(await queries('job_mark/mark_favorite')).toHaveLength(1)
})

test('a call goes through a lent number, says when the other is busy, and is asked about afterwards', async () => {
  await app.login(SEEKER)
  await openPost()
  await app.text('免费联系').dblclick()
  await app.see('138******02')
  await app.standin.next({ path: 'outbound/AxJmt', code: 1000, message: '号码忙' })
  await app.tap('加密呼叫')
  await app.tap('稍后再试')
  await app.pass(1500)
  await app.leaveAndReturn()
  await app.gone('合作结果')

  await app.tap('免费联系')
  await app.tap('加密呼叫')
  await app.text('加密呼叫').waitFor({ state: 'hidden' })
  expect((await queries('outbound/AxJmt')).at(-1)).toMatchObject({ a_phone: SEEKER, jmt_id: POST.type_id })
  expect(app.calls).toEqual([LENT_NUMBER])
  await app.leaveAndReturn()
  await app.tap('未达成')
  await app.tap('确定')
  await app.see('请选择原因')
  await app.tap('薪资太低')
  await app.tap('确定')
  await app.text('薪资太低').waitFor({ state: 'hidden' })
  expect(await events('fail_cooperation_detail')).toMatchObject([
    { sceneType: '找工作', reason: '薪资太低', job_position_type_id: POST.type_id, job_resume_id: 0 },
  ])
})

test('a call is asked about where it was placed, and on no page that opens instead', async () => {
  const call = async () => {
    await app.tap('免费联系')
    await app.tap('加密呼叫')
    await app.text('加密呼叫').waitFor({ state: 'hidden' })
  }
  const question = () => app.text('合作结果').count()
  await app.login(SEEKER)
  await openResume()
  await call()
  await app.openNext(POST.route, { id: POST.id, type_id: POST.type_id })
  await app.see('职位详情')
  expect(await question()).toBe(0)
  await call()
  await app.page.goBack()
  await app.text('职位详情').waitFor({ state: 'hidden' })
  await app.answered()
  expect(await question()).toBe(0)
  await call()
  await app.leaveAndReturn()
  await app.see('合作结果')
})

test('whoever logs in over a post calls from a number of their own', async () => {
  await app.login(SEEKER)
  await openPost()
  await app.tap('免费联系')
  await app.see('138******02')
  await app.standin.next({ path: 'outbound/AxJmt', code: 215 })
  await app.tap('加密呼叫')
  await app.enterAs('13800000014')
  await app.tap('免费联系')
  await app.see('138******14')
})

test.each([
  ['post', openPost],
  ['resume', openResume],
])('the poster of a %s is saved as a picture, or not at all', async (_, open) => {
  await open()
  const share = async () => {
    await app.page.getByLabel('分享').tap()
    await app.tap('生成分享图')
  }
  await app.standin.next({ path: 'images/wechat/images/recruit/share_haibao.png', status: 404 })
  await share()
  await app.see('暂无分享图')
  await app.pass(600)
  await share()
  await app.pass(1000)
  const saved = app.page.waitForEvent('download')
  await app.tap('保存图片')
  expect((await saved).suggestedFilename()).toMatch(/\.png$/)
  await app.see('保存成功')
})

test('an employer reads a resume, keeps it and writes to the worker', async () => {
  await app.login(EMPLOYER)
  await openResume()
  await app.page.getByLabel('收藏').tap()
  await app.see('附近适合您的工人')
  await app.tap('在线聊天')
  await expect.poll(() => queries('member_im/create_relation')).toMatchObject([{ To_member_resume_id: RESUME.id }])
  expect(await queries('job_mark/mark_favorite')).toMatchObject([{ fid: RESUME.id, type: 1 }])
})

test('a page that cannot load says so and loads at a tap', async () => {
  await app.standin.next({ path: 'employer/info', status: 500 })
  await openResume()
  await app.tap('重新加载')
  await app.see('求职期望')
})

test('a guest reads everything and logs in only to act', async () => {
  await openPost()
  await app.see('职位详情')
  await app.page.getByLabel('更多').tap()
  await app.tap('举报')
  await app.see('手机号登录')
})

test('a post that its employer has closed meanwhile offers no call any more', async () => {
  const employer = await app.anotherPhone()
  await employer.login(EMPLOYER)
  await employer.open('recruit/positionManagement/index')
  await employer.page.locator('.card .title').first().tap()
  await employer.see('职位详情')
  const [own] = await queries('employer/position')

  await app.login(SEEKER)
  await app.open(POST.route, { id: Number(own!.pid), type_id: Number(own!.type_id) })
  await app.see('职位详情')
  await employer.page.goBack()
  await employer.page.getByText('关闭职位').first().tap()
  await employer.tap('确定')
  await expect.poll(() => queries('job_position_manage/close_position')).toHaveLength(1)

  await app.tap('免费联系')
  await app.tap('加密呼叫')
  await app.see('该职位已关闭')
  await app.page.touchscreen.tap(195, 40)
  await app.gone('免费联系')
  expect(app.calls).toEqual([])
})
