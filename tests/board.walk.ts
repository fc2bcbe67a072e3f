import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const LOGIN_PAGE = '未注册的手机号验证后自动创建账户'
const LIST = 'job_member_resume/jobList'
const SEEKER = '13800000002'
const EMPLOYER = '13800000003'
const POSTS = 'job_position_manage/list'

const JINAN: [number, number] = [117.12, 36.65]

const cards = () => app.page.locator('.job-card')
const workerCards = () => app.page.locator('.worker-card')
const litTab = () => app.page.locator('.tab.on').innerText()
const firstCard = () => cards().first().waitFor()
const lastQuery = async (path: string) => (await app.standin.requests(path)).at(-1)!.query
const expectQuery = (path: string) => expect.poll(() => lastQuery(path))

test('a guest sorts, filters by zone and scrolls on; a call asks for the login', async () => {
  await app.open('')
  await firstCard()
  expect(await app.standin.requests(LIST)).toHaveLength(1)
  await app.tap('最新')
  await firstCard()
  await expectQuery(LIST).toMatchObject({ order: 2, area_id: 2, is_hiring: 0 })

  await app.tap('急招专区')
  await firstCard()
  await expectQuery(LIST).toMatchObject({ is_hiring: 1 })
  await app.tap('急招专区')
  await firstCard()
  await expectQuery(LIST).toMatchObject({ is_hiring: 0 })

  await cards().nth(9).scrollIntoViewIfNeeded()
  await cards().nth(12).waitFor()
  await expectQuery(LIST).toMatchObject({ page: 2 })

  await cards().nth(9).getByText('免费联系').tap()
  await app.see(LOGIN_PAGE)
})

test('a late answer never replaces a newer one', async () => {
  await app.open('')
  await firstCard()
  await app.standin.next({ path: LIST, delay: 1500, body: { code: 200, message: '', result: { data: [], total: 0 } } })
  await app.tap('最新')
  await app.tap('综合')
  await firstCard()
  await app.answered()
  expect(await cards().count()).toBeGreaterThan(5)
})

test('a failed list says so and loads at a tap', async () => {
  await app.open('')
  await firstCard()
  await app.standin.next({ path: LIST, status: 500 })
  await app.tap('最新')
  await app.page.locator('.empty').getByText('请求失败，请重试').tap()
  await firstCard()
})

test('a start without a network ends well once there is one', async () => {
  await app.login(SEEKER)
  await app.context.route(/mobile/, (route) => route.abort())
  await app.open('')
  await app.page.locator('.empty').getByText('请求失败，请重试').waitFor()
  await app.context.unroute(/mobile/)
  await app.context.setOffline(true)
  await app.context.setOffline(false)
  await firstCard()
  await app.page.locator('.zone').getByText('木工').waitFor()
  await app.page.locator('.tab').getByText('木工').waitFor()
})

test('the sort stays in sight, and the nearest posts wait for the place', async () => {
  await app.open('')
  await firstCard()
  await app.gone(/^距您/)
  await app.tap('附近')
  await app.tap('取消')
  await app.answered()
  await cards().nth(6).waitFor()
  expect((await lastQuery(LIST)).order).toBe(1)

  await app.locate(JINAN)
  await app.standin.next({ path: 'map/v3/geocode/regeo', delay: 1500 })
  await app.tap('附近')
  await app.see('定位中')
  expect(await cards().count()).toBeGreaterThan(5)
  await expectQuery(LIST).toMatchObject({ order: 3 })
  await app.see(/^距您/)
  await cards().nth(8).scrollIntoViewIfNeeded()
  await app.tap('最新')
  await expectQuery(LIST).toMatchObject({ order: 2 })
})

test('the offer to find the user is back once the phone refuses', async () => {
  await app.locate(JINAN)
  await app.open('')
  await app.tap('开启')
  await app.see(/^距您/)
  await app.gone('开启')
  await app.locate()
  await app.open('')
  await app.see('开启')
})

test('a city without districts is found, and chosen by a tap', async () => {
  await app.locate([113.75, 23.02])
  await app.open('')
  await app.tap('开启')
  await app.tap('东莞市')
  await app.see('重新定位')
  await app.page.locator('.place').getByText('东莞市').tap()
  await app.gone('重新定位')
})

test('the place that is found while a member chooses a city leaves them to it', async () => {
  await app.locate(JINAN)
  await app.open('')
  await firstCard()
  const arrive = await app.holdNext(/geocode\/regeo/)
  await app.tap('北京市')
  await app.tap('广东省')
  arrive()
  await app.see('重新定位')
  await app.tap('广州市')
  await app.tap('天河区')
  await app.page.locator('.job-card').getByText('天河区').first().waitFor()
})

test('a seeker finds the tabs of the resume, and turns into an employer and back', async () => {
  await app.login(SEEKER)
  await app.open('')
  await app.page.locator('.tab').getByText('木工').tap()
  await firstCard()
  const { work_id_arr_str } = await lastQuery(LIST)
  expect(work_id_arr_str).toMatch(/^\d+$/)

  await app.tap('我要招人')
  await app.page.locator('.offer').tap()
  await app.page.locator('.worker-card').first().waitFor()
  await app.see('找工人')
  await app.tap('我要找活')
  await app.page.locator('.offer').tap()
  await firstCard()
  await expectQuery(LIST).toMatchObject({ work_id_arr_str })
})

test('a card leads back to the lit zone, also when a tab has its work type', async () => {
  await app.login(SEEKER)
  await app.open('')
  await app.page.locator('.tab').getByText('木工').waitFor()
  await app.page.locator('.zone').getByText('木工').tap()
  await firstCard()
  await cards().first().tap()
  await app.see('职位详情')
  await app.page.goBack()
  await firstCard()
  await app.pass(500)
  expect(await app.page.locator('.zone.on').innerText()).toBe('木工')
})

test('a role chosen on another page brings its own list', async () => {
  await app.login(EMPLOYER)
  await app.open('')
  await firstCard()
  await app.page.evaluate(() => (location.hash = '#/recruit/index'))
  await app.tap('我要招人')
  await app.page.locator('.worker-card').first().waitFor()
})

test('an employer looks for workers by post and by age', async () => {
  await app.login(EMPLOYER)
  await app.open('')
  await app.tap('我要招人')
  await app.page.locator('.offer').tap()
  await app.page.locator('.worker-card').first().waitFor()

  await app.tap('筛选')
  await app.tap('31 - 40岁')
  await app.tap('确定')
  await app.see('筛选·1')
  await expectQuery('job_resume/list').toMatchObject({ member_age: '31,40' })
  await app.tap('筛选·1')
  expect(await app.page.locator('.option.on').allInnerTexts()).toEqual(['不限', '31 - 40岁', '不限'])
  await app.tap('取消')

  await workerCards().first().tap()
  await app.see('求职期望')
  await app.standin.next({ path: POSTS, delay: 1500 })
  await app.page.goBack()
  await app.page.locator('.tab').nth(1).tap()
  const chosen = await litTab()
  await app.answered()
  expect(await litTab()).toBe(chosen)
  await expectQuery('job_resume/list').toMatchObject({ job_type_id: expect.stringMatching(/^\d/) })
})

test('another page leads to a role and to the tab of a post', async () => {
  await app.login(EMPLOYER)
  await app.open('', { occupationType: 2, inPageChooseTab1: 1 })
  await workerCards().first().waitFor()
  await expect.poll(() => app.page.locator('.tab').nth(1).getAttribute('class')).toContain('on')
  const posts = (await app.standin.requests('job_resume/list')).map(({ query }) => query.job_type_id)
  expect(posts.at(-1)).toMatch(/^\d/)
  // The posts that the start has asked for never showed.
  const events = (await app.standin.requests('/burial_log/collect/save')).map(({ query }) => query.event_name)
  expect(events).toContain('worker_list')
  expect(events).not.toContain('job_impression')
})

test('a login that has ended opens one login page and leaves the board usable', async () => {
  await app.login(SEEKER)
  await app.open('')
  await firstCard()
  await app.standin.next({ path: LIST, code: 215, message: '' })
  await app.tap('最新')
  await app.see(LOGIN_PAGE)
  await app.page.goBack()
  await app.tap('综合')
  await firstCard()
  expect((await lastQuery(LIST)).token).toBeFalsy()
})
