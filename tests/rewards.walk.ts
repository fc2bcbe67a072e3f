import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const EMPLOYER = '13800000003'
const REFERRER = '13800000015'
const TASKS = 'meinfo/taskCenter/index'
const BENEFITS = 'meinfo/entitlement/entitlement'
/** A run of the lottery's light takes eight seconds. */
const RUN = { timeout: 20_000 }

test('a task that is done gives its reward once, and the benefits tell of it', async () => {
  await app.login(WORKER)
  await app.open(TASKS)
  await app.see('邀请工友注册 (1/3)')
  await app.tap('领取权益')
  await app.see('恭喜获得')
  await app.shot('claimed')
  await app.tap('查看权益')
  await app.see('截至目前剩余')
  await app.see(/开启消息通知/)
  await app.page.goBack()
  await app.see('完善我的简历')
  await expect.poll(() => app.page.getByText('领取权益').count()).toBe(0)
  await app.open('meinfo/activityCenter/index')
  await app.tap('查看权益')
  await app.see('截至目前剩余')
})

test('the lottery pays out what the server drew, and says when no draw is left', async () => {
  await app.login(WORKER)
  await app.open(TASKS)
  const draw = app.page.getByText('抽奖', { exact: true })
  await draw.tap()
  // It moves while it draws.
  await draw.tap({ force: true })
  await app.page.getByText('恭喜获得现金奖励').waitFor(RUN)
  await app.see('8.66')
  expect(await app.standin.requests('job_activity_share/draw_lottery')).toHaveLength(1)
  await app.tap('立即领取')
  await app.see(/请跳转至小程序领取奖励/)
}, 40_000)

test('a resume benefit is spent on as many work types as days are left', async () => {
  await app.login(WORKER)
  await app.open(BENEFITS)
  await app.see('急活优先通知')
  await app.standin.next({ path: 'job_member_resume/member_resume_info', body: { code: 200, message: '', result: null } })
  await app.tap('去选择')
  await app.tap('去填写')
  await app.see('简历完善度')
  await app.page.goBack()
  await app.tap('去选择')
  await app.tap('确定')
  await app.see('请选择工种')
  await app.page.getByRole('checkbox').first().tap()
  await app.tap('确定')
  await app.see('急活优先通知成功')
  const { query } = (await app.standin.requests('employer/set_hiring_type'))[0]!
  expect(Number(query.member_resume_id)).toBeGreaterThan(0)
})

test('an employer sees the benefits for posts', async () => {
  await app.login(EMPLOYER)
  await app.open('', { occupationType: 2 })
  await app.see('免费发布职位')
  await app.open(BENEFITS)
  await app.see('职位置顶卡')
  await app.tap('去置顶')
  await app.see('职位管理')
})

test('who applies to become a promoter agrees first, and is under review then', async () => {
  await app.login(WORKER)
  await app.open('meinfo/franchiseTalent/index')
  await app.tap('立即成为推广员')
  await app.see('请同意入职协议')
  await app.page.getByRole('checkbox').tap({ position: { x: 8, y: 18 } })
  await app.tap('立即成为推广员')
  await app.page.locator('.job-card').first().waitFor()
  await app.open('meinfo/franchiseTalent/index')
  await app.see('审核中')
})

test('a partner invites a company, and finds it among those still to settle in', async () => {
  await app.login('13800000009')
  await app.open('meinfo/invite/invite', { sign_service_id: 1 })
  await app.type('请输入企业名称', '济南新城建设有限公司')
  await app.tap('提交')
  await app.tap('未入驻(1)')
  await app.see('济南新城建设有限公司')
})

test('a member joins the group of a work type and an area', async () => {
  await app.login(WORKER)
  await app.open('meinfo/sharingGroup/index')
  await app.tap('钢筋工')
  await app.tap('江苏省')
  await app.tap('加入群聊')
  await expect
    .poll(async () => (await app.standin.requests('job_we_chat_group/record')).map(({ query }) => query.group_name))
    .toEqual(['江苏省钢筋工'])
})

test("the board offers today's share once, and leads to the tasks", async () => {
  await app.login(REFERRER)
  await app.open('')
  await app.see('分享得现金红包')
  await app.see('已连续分享0天')
  await app.shot('offer')
  await app.page.getByLabel('关闭').last().tap()
  await app.tap('我的')
  await app.tap('找活')
  await app.pass(1500)
  await app.gone('分享得现金红包')
  await app.page.getByLabel('任务中心').tap()
  await app.see('每日任务')
})

test('an exclusive code is stored with the QR code that the mall made for it, renamed and removed', async () => {
  await app.login(WORKER, true)
  await app.open('meinfo/exclusiveCode/index')
  await app.tap('新建')
  await app.type('请输入您的称呼', '周师傅')
  await app.tap('生成')
  await app.see('请输入此码用途')
  await app.type('请输入此码用途', '工地招木工')
  await app.standin.next({ path: 'job_invite/save', status: 500 })
  await app.tap('生成')
  await app.see(/没有收到回应/)
  await app.tap('取消')
  await app.loseAnswer(/job_invite\/save/)
  await app.tap('生成')
  await app.tap('没有')
  await app.tap('编辑')
  const stored = (await app.standin.requests('job_invite/save')).map(({ query }) => query)
  expect(stored.map(({ id }) => id)).toEqual([0, 0, stored[2]!.id, stored[2]!.id])
  expect(stored[3]!.url).not.toBe(stored[1]!.url)

  await app.see('修改专属码')
  await app.page.locator('uni-page').last().locator('input').first().fill('老周')
  await app.tap('生成')
  await app.see('老周')
  await app.tap('删除')
  await app.tap('删除')
  await app.see('暂无数据')
})

test('each red packet that waits can be collected', async () => {
  await app.login(WORKER)
  await app.open('meinfo/redenvelope/index')
  await app.see('待收款数量')
  const [waiting] = await app.page.locator('.numbers .value').allInnerTexts()
  const buttons = app.page.getByText('确认收款')
  expect(await buttons.count()).toBe(Number(waiting))
  await buttons.last().tap()
  await app.see('领取红包')
})
