import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const JOBS = 'job_member_resume/jobList'
const WORKERS = 'job_resume/list'
const SEEKER = '13800000002'
const EMPLOYER = '13800000003'
const JINAN: [number, number] = [117.12, 36.65]

const jobs = () => app.page.locator('.job-card')
const workers = () => app.page.locator('.worker-card')
const field = () => app.page.locator('input:visible')
const lastQuery = async (path: string) => (await app.standin.requests(path)).at(-1)?.query
const expectQuery = (path: string) => expect.poll(() => lastQuery(path))

async function centreOf(target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Drags with a finger, which first rests for `hold` ms. */
async function swipe(target: Locator, by: { x?: number; y?: number }, hold = 0) {
  // For a moment a page takes no touch where the finger was.
  await target.tap({ trial: true })
  const session = await app.context.newCDPSession(app.page)
  const from = await centreOf(target)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share = 0) => {
    const point = { x: from.x + (by.x ?? 0) * share, y: from.y + (by.y ?? 0) * share }
    return session.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [point] })
  }
  await touch('touchStart')
  await app.page.waitForTimeout(hold)
  for (const share of [0.3, 0.6, 1]) await touch('touchMove', share)
  await touch('touchEnd')
}

test('a seeker types a keyword, takes a suggestion and narrows the results', async () => {
  await app.locate(JINAN)
  await app.login(SEEKER)
  await app.open('search/workSearch/index')
  await field().fill(' ')
  await field().press('Enter')
  await app.see('搜索内容不能为空')

  await field().fill('木')
  await app.leaveAndReturn()
  expect(await field().inputValue()).toBe('木')
  await app.page.locator('.suggestion').filter({ hasText: '木地板工' }).tap()
  await app.see('济南市')
  await expectQuery(JOBS).toMatchObject({ position_name: '木地板工', order: 1, position_type: '1,2' })
  // No other city's results have stood there before.
  expect(await app.standin.requests(JOBS)).toHaveLength(1)
  await app.page.goBack()
  await expect.poll(() => field().inputValue()).toBe('木地板工')

  await field().fill('木工')
  await field().press('Enter')
  await jobs().first().waitFor()
  expect(await jobs().first().locator('.on').first().innerText()).toMatch(/^[木工]+$/)

  await app.tap('筛选')
  await app.tap('5千-1万')
  await app.tap('日结')
  await app.tap('确定')
  await expectQuery(JOBS).toMatchObject({ start_salary: '5000', end_salary: '10000', method: '1' })

  await app.tap('筛选')
  await app.tap('自定义')
  await swipe(app.page.locator('.wheel').last(), { y: -150 })
  await app.page.locator('.panel').getByText('确定').tap()
  await app.tap('确定')
  await expectQuery(JOBS).toMatchObject({ start_salary: 10000, method: '1' })
  expect((await lastQuery(JOBS))!.end_salary).toBeGreaterThan(11000)
})

/** Whether the list shows that it loads two frames after the tap. */
const loadsAtOnce = (target: Locator) =>
  target.evaluate(async (element: HTMLElement) => {
    element.click()
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
    return document.querySelector('[aria-label="加载中"]') !== null
  })

test('suggestions that come after the search leave the history in sight', async () => {
  await app.login(SEEKER)
  await app.open('search/workSearch/index')
  await app.standin.next({ path: 'job_member_resume/type_word', delay: 1000 })
  await field().fill('木')
  await field().press('Enter')
  await jobs().first().waitFor()
  await app.answered()
  await app.page.goBack()
  await app.see('清空历史')
})

test('a choice shows at once that it loads, and no late answer stands under a newer one', async () => {
  await app.locate(JINAN)
  await app.open('search/work/index', { name: '木工', searchType: 1 })
  await app.see('济南市')
  await jobs().first().waitFor()
  await app.standin.next({ path: JOBS, delay: 1500, body: { code: 200, message: '', result: { data: [], total: 0 } } })
  expect(await loadsAtOnce(app.text('装修木工'))).toBe(true)
  await app.tap('全部')
  await jobs().first().waitFor()
  await app.answered()
  expect(await jobs().count()).toBeGreaterThan(0)
})

test('an employer narrows workers by age, and repeats a search where it was made', async () => {
  await app.locate(JINAN)
  await app.login(EMPLOYER)
  await app.open('search/work/index', { name: '木工', searchType: 2 })
  await workers().first().waitFor()
  await expectQuery(WORKERS).toMatchObject({ keyword: '木工', member_age: '0,99' })

  await app.tap('筛选')
  const thumbs = app.page.locator('.thumb')
  await swipe(thumbs.first(), { x: 60 })
  await swipe(thumbs.last(), { x: -60 })
  const age = async (thumb: Locator) => Number(await thumb.innerText())
  await expect.poll(() => age(thumbs.first())).toBeGreaterThan(20)
  await expect.poll(() => age(thumbs.last())).toBeLessThan(60)
  const [youngest, oldest] = await thumbs.allInnerTexts()
  await app.tap('月内到岗')
  await app.tap('随时到岗')
  await app.tap('确定')
  await expectQuery(WORKERS).toMatchObject({ member_age: `${youngest},${oldest}`, duty_time: '2,1' })

  await app.open('search/workerSearch/index')
  await field().fill('瓦工')
  await app.tap('搜索')
  await workers().first().waitFor()
  await app.page.goBack()
  await field().fill('')
  await app.tap('瓦工 | 北京市')
  await workers().first().waitFor()
  await expectQuery(WORKERS).toMatchObject({ keyword: '瓦工', area_ids: 2 })
})

test('a chosen city stays after a visit to a resume, whose address tells no login', async () => {
  await app.locate(JINAN)
  await app.login(EMPLOYER)
  await app.open('search/work/index', { name: '工', searchType: 2 })
  await app.tap('济南市')
  await app.tap('青岛市')
  await app.tap('全青岛市')
  await app.see('青岛市')
  await workers().first().waitFor()
  const { area_ids, token } = (await lastQuery(WORKERS))!

  await workers().first().tap()
  await expect.poll(() => app.page.url()).toContain('filterParams')
  expect(app.page.url()).not.toContain(token)
  await app.page.goBack()
  await app.see('青岛市')
  await workers().nth(9).scrollIntoViewIfNeeded()
  await expectQuery(WORKERS).toMatchObject({ page: 2, area_ids })
})

test('a company shows its own words harmlessly, and its posts in a sheet that is pulled down', async () => {
  await app.open('search/worker/index')
  await app.page.evaluate(() => {
    const company_info = '<b>长期招工</b><img src="/images/site/1.svg" onerror="fail()"><script>fail()</script>'
    const data = { id: 501, member_id: 10003, name: '济南恒筑建筑劳务有限公司', company_info }
    localStorage.setItem('companyShowMes', JSON.stringify({ type: 'object', data }))
  })
  await app.standin.next({ path: 'job_member_resume/jobListCompany', status: 500 })
  await app.open('recruit/compDetail/index')
  await app.see('长期招工')
  expect(await app.page.locator('[onerror]').count()).toBe(0)

  const handle = app.page.locator('.handle')
  const top = async () => Math.round((await handle.boundingBox())!.y)
  const closed = await top()
  await app.page.locator('.raise').tap()
  // On this screen the open sheet is 650px high.
  const open = 844 - 650
  await expect.poll(top).toBe(open)
  await app.tap('重新加载')
  await app.see(/职位（\d+）/)
  await swipe(handle, { y: 120 })
  await expect.poll(top).toBe(open)
  await swipe(handle, { y: 240 })
  await expect.poll(top).toBe(closed)
})

test('a list of marks is as long after a look at one of them, and goes on', async () => {
  await app.login(SEEKER)
  await app.open('recruit/markList/index', { type: 1 })
  await app.tap('职位')
  await jobs().nth(9).scrollIntoViewIfNeeded()
  await jobs().nth(19).scrollIntoViewIfNeeded()
  await jobs().nth(14).tap()
  await app.see('职位详情')
  await app.page.goBack()
  await jobs().nth(19).scrollIntoViewIfNeeded()
  await jobs().nth(25).waitFor()
})

test.each([
  ['取消收藏', 2, 'job_mark/mark_favorite'],
  ['取消标记', 3, 'job_mark/mark_unsuitable'],
])('%s takes a mark away once, and for good', async (unmark, type, UNMARK) => {
  await app.login(EMPLOYER)
  const openList = async () => {
    await app.open('recruit/markList/index', { type })
    await app.tap('职位')
    await jobs().first().waitFor()
  }
  await openList()
  const rows = app.page.locator('.row')
  const first = await rows.first().textContent()

  await app.standin.next({ path: UNMARK, code: 100, message: '请稍后再试' })
  await rows.first().getByLabel('更多').tap()
  await app.tap(unmark)
  await app.see('请稍后再试')
  expect(await rows.first().textContent()).toBe(first)

  await app.standin.next({ path: UNMARK, delay: 600 })
  await rows.first().getByLabel('更多').tap()
  await app.text(unmark).dblclick()
  await expect.poll(() => rows.first().textContent()).not.toBe(first)
  expect(await app.standin.requests(UNMARK)).toHaveLength(2)

  // Nobody knows of the next one at first: a second call would mark it again.
  const second = await rows.first().textContent()
  await app.loseAnswer(new RegExp(UNMARK))
  await rows.first().getByLabel('更多').tap()
  await app.tap(unmark)
  await expect.poll(() => rows.first().textContent()).not.toBe(second)
  expect(await app.standin.requests(UNMARK)).toHaveLength(3)
  await openList()
  expect(await rows.allTextContents()).not.toContain(first)
})

test('own posts are sorted by finger and by mouse, and the order is kept', async () => {
  await app.login(EMPLOYER)
  await app.open('search/positionSort/index')
  const titles = app.page.locator('.row .title')
  const handles = app.page.locator('.handle')
  await titles.first().waitFor()
  const [first, second, third, ...rest] = await titles.allInnerTexts()
  const { height } = (await handles.first().boundingBox())!

  await swipe(handles.first(), { y: height * 2 }, 500)
  await expect.poll(() => titles.allInnerTexts()).toEqual([second, third, first, ...rest])

  const from = await centreOf(handles.nth(1))
  await app.page.mouse.move(from.x, from.y)
  await app.page.mouse.down()
  await app.page.mouse.move(from.x, from.y - height, { steps: 4 })
  await app.page.mouse.up()
  const sorted = [third, second, first, ...rest]
  expect(await titles.allInnerTexts()).toEqual(sorted)

  await app.open('search/positionSort/index')
  await expect.poll(() => titles.allInnerTexts()).toEqual(sorted)
})
