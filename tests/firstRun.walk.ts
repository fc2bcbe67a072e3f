import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const NEWCOMER = '13800000001'
const SEEKER = '13800000002'
const EMPLOYER = '13800000003'
const CREATE = 'job_member_resume/create_member_resume'
const SAVE_TYPES = 'job_member_resume/create_member_resume_type_batch'
const JINAN: [number, number] = [117.12, 36.65]

const onTop = () => app.page.locator('uni-page').last()
const sheet = () => app.page.locator('.panel:visible')
const sheetGone = () => sheet().waitFor({ state: 'detached' })

async function expectPay(row: number, method: string) {
  await onTop().getByText('期望薪资', { exact: true }).nth(row).tap()
  await sheet().getByText(method).tap()
  await app.tap('确定')
  await sheetGone()
}

test('a newcomer makes the first resume, and an employer finds it', async () => {
  await app.login(NEWCOMER)
  await app.open('recruit/index')
  await app.tap('我要找活')
  await app.type('搜索职位名称，如“建筑木工”', '贴砖')
  await app.tap('贴砖工')
  await app.tap('确定选择')
  await app.tap('山东省')
  await app.tap('济南市')
  await app.tap('历下区')
  await app.tap('确定选择')

  await app.type('请输入您的姓名', '赵小军')
  await app.shot('first-resume')
  await app.tap('开始找工作')
  await app.see('请选择“贴砖工”的期望薪资')

  // A step back loses nothing.
  await app.back()
  await app.tap('市中区')
  await app.tap('确定选择')
  await app.see('历下区、市中区')
  expect(await onTop().locator('input').nth(1).inputValue()).toBe('赵小军')

  // Nor does a visit to a picker bring the profile's phone back.
  await onTop().locator('input').first().fill('13912345678')
  await onTop().getByText('工种', { exact: true }).tap()
  await app.tap('木工')
  await app.tap('确定选择')
  await app.see('贴砖工、木工')
  expect(await onTop().locator('input').first().inputValue()).toBe('13912345678')

  await expectPay(0, '日结')
  await expectPay(1, '面议')
  await app.standin.next({ path: SAVE_TYPES, code: 100, message: '系统繁忙' })
  await app.tap('开始找工作')
  await app.see('系统繁忙')
  await app.tap('开始找工作')
  await app.see('提交成功')
  expect(await app.standin.requests(CREATE)).toHaveLength(1)

  const employer = await app.anotherPhone()
  await employer.login(EMPLOYER)
  await employer.open('')
  await employer.tap('我要招人')
  await employer.page.locator('.offer').tap()
  await employer.tap('北京市')
  await employer.tap('山东省')
  await employer.tap('济南市')
  await employer.tap('历下区')
  await employer.page.locator('.worker-card').getByText('赵小军').waitFor()
})

test('the guide asks a worker for two things, and is over then', async () => {
  await app.login(NEWCOMER)
  await app.locate(JINAN)
  await app.open('recruit/init/index')
  await app.shot('guide')
  await app.tap('我要招人')
  await app.see('嗨，欢迎加入Velmora网')
  await app.back()
  await app.answered()
  await app.standin.next({ path: 'Users/index', status: 500 })
  await app.tap('我要找活')
  // The phone number comes with the profile: without it there would be nothing to send.
  await app.tap('重新加载')
  await app.tap('济南市')
  await app.tap('山东省')
  await app.tap('青岛市')
  await app.tap('确定选择')
  await app.see('济南市、青岛市')
  await app.tap('水电工')
  await app.shot('quick-resume')
  await app.tap('提交')
  await app.see('发布成功')
  await app.page.locator('.tab').getByText('水电工').waitFor()
  // The board lists the work of the city that was picked, and not of where the phone is.
  await app.see('青岛市')
  expect(app.page.url()).not.toContain('recruit')
})

test('the quick resume adds to the work types that a resume has', async () => {
  await app.login(SEEKER)
  await app.open('recruit/initHireEmployees/index', { position_type: 3 })
  await app.see('木工、瓦工')
  await onTop().locator('.type').getByText('水电工').tap()
  await app.tap('提交')
  await app.page.locator('.tab').getByText('水电工').waitFor()
  const [saved] = await app.standin.requests(SAVE_TYPES)
  expect(saved!.query.list).toMatchObject([{ job_name: '木工', method: 1 }, { job_name: '瓦工' }, { job_name: '水电工' }])
})

test('a change of the expectations that could not be stored is not called a success', async () => {
  await app.login(SEEKER)
  await app.standin.next({ path: 'job_member_resume/member_resume_info', status: 500 })
  await app.open('recruit/expectation/index')
  // A list that could not be read can't be written over.
  await onTop().locator('.empty').waitFor()
  await app.gone(/^添加求职期望/)
  await onTop().locator('.empty').tap()
  await app.see('瓦工')
  await app.standin.next({ path: SAVE_TYPES, code: 100, message: '系统繁忙' })
  await onTop().getByLabel('删除').first().tap()
  await app.tap('删除')
  await app.tap('请求失败，请重试')
  await expect.poll(async () => (await app.standin.requests(SAVE_TYPES)).length).toBe(2)
  await app.gone('删除成功')

  await app.tap('添加求职期望（1/5）')
  await app.tap('钢筋工')
  await app.tap('确定选择')
  await app.see('长短皆可、点包皆可、小工、个人')
  await app.shot('expectations')
})

test('who looks for a city gets the one they are in', async () => {
  await app.locate(JINAN)
  await app.open('')
  await app.tap('北京市')
  await app.see('历下区')
})
