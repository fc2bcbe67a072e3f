import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const WORKER = '13800000002'
const EMPLOYER = '13800000003'

const PROJECTS = 'job_member_resume'
const REMOVAL = `${PROJECTS}/delete_member_resume_project`

const route = () => app.page.evaluate(() => location.hash)
const back = () => app.page.getByLabel('返回').filter({ visible: true })

test('the second tap of a double tap does nothing on the page that the first one opened or showed', async () => {
  await app.locate([117.02, 36.67])
  await app.open('')
  await app.page.locator('.job-card').first().waitFor()
  await app.text('搜索职位').dblclick()
  await app.see('搜索发现')
  expect(await route()).toContain('search/workSearch')
  await app.page.getByText('搜索', { exact: true }).filter({ visible: true }).waitFor()
  await app.page.locator('.word').first().dblclick()
  await app.page.locator('.job-card').filter({ visible: true }).first().waitFor()
  await app.pass(500)
  expect(await route()).toContain('search/work/index')
  await back().dblclick()
  await app.pass(800)
  expect(await route()).toContain('search/workSearch')
})

/** Taps, and taps at the same place once more as soon as this text shows. */
async function tapAgainAt(target: Locator, words: string | RegExp) {
  await target.tap({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const tap = () => app.page.touchscreen.tap(x + width / 2, y + height / 2)
  await tap()
  await app.see(words)
  await tap()
}

test('a second tap does nothing to what has come to lie below the finger', async () => {
  const projects = [1, 2, 3].map((id) => ({ member_resume_project_id: id, project_experience: '安置房二期', project_images: '' }))
  await app.standin.next({ path: `${PROJECTS}/get_member_resume_project_list`, body: { code: 200, message: '', result: projects } })
  await app.standin.next({ path: REMOVAL, times: 2, body: { code: 200, message: '', result: 1 } })
  await app.login(WORKER)
  await app.open('recruit/projectList/index')
  await tapAgainAt(app.page.getByText('删除').first(), '删除成功')

  await app.login(EMPLOYER)
  await app.open('recruit/publishPay/index', { occupationType: 2, id: 4501 })
  await app.tap('添加更多')
  await tapAgainAt(app.text('确定选择'), '确认支付')

  await app.pass(600)
  expect(await app.standin.requests(REMOVAL)).toHaveLength(1)
  expect(await app.standin.requests('job_order/create_order')).toHaveLength(0)
})

test('a second tap neither does a thing again nor undoes it', async () => {
  await app.login(WORKER, true)
  await app.open('pages_c/index/index')
  await tapAgainAt(app.text('立即签到'), /^签到成功/)
  await app.open('pages_c/goods_details/index', { id: 1002 })
  await tapAgainAt(app.text('收藏'), '已收藏')
  await app.pass(600)
  expect(await app.standin.requests('activity/sign_in/today')).toHaveLength(1)
  await app.see('已收藏')
})

test('what hangs never holds the way back', async () => {
  await app.login(WORKER)
  await app.open('')
  await app.page.locator('.job-card').first().waitFor()
  await app.standin.next({ path: 'job_member_resume/jobList', delay: 60_000 })
  await app.page.locator('.job-card').first().tap()
  await app.tap('下一个')
  await app.see('加载中...')
  await back().tap()
  await app.page.locator('.job-card').filter({ visible: true }).first().waitFor()
  await app.gone('加载中...')
})

test('another tab of the browser follows a new member, and no alarm is raised for the same one', async () => {
  await app.login(WORKER)
  await app.open('recruit/myResume/index')
  await app.see('周建国')
  const other = await app.context.newPage()
  await app.login(WORKER, false, other)
  await app.pass(1500)
  await app.gone('我知道了')
  await app.see('周建国')
  await app.login(EMPLOYER, false, other)
  await app.see('陈志强')
})
