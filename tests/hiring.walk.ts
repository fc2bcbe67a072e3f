import { expect, test } from 'vitest'
import { useApp } from './harness'
import { leaveWhileSent } from './leaveWhileSent'

const app = useApp()
const NEWCOMER = '13800000001'
const SEEKER = '13800000002'
const EMPLOYER = '13800000003'
const EDITOR = 'recruit/hireEmployees/index'
const CREATE = 'employer/create'
const UPDATE = 'employer/update'
const JINAN: [number, number] = [117.12, 36.65]

const queries = async (path: string) => (await app.standin.requests(path)).map(({ query }) => query)
const onTop = () => app.page.locator('uni-page').last()
const place = (index: number) => onTop().locator('.place').nth(index)
/** Only what the page itself shows: a notice may read the same. */
const field = (label: string) => onTop().locator('.cell').getByText(label, { exact: true })

async function pickPlace(index = 0) {
  await field('工作地址').tap()
  await place(index).tap()
  await app.tap('确定')
  await field('工作地址').waitFor()
}

/** Takes what the sheet of each row begins with. */
async function chooseTerms() {
  for (const label of ['薪资范围', '招工人数', '项目工期']) {
    await field(label).last().tap()
    await app.tap('确定')
    await app.page.locator('.panel:visible').waitFor({ state: 'detached' })
  }
}

async function openEditor(query = {}) {
  await app.login(EMPLOYER)
  await app.locate(JINAN)
  await app.open(EDITOR, query)
  await app.see('有效天数')
}

test('an employer publishes a job once, and a worker finds it', async () => {
  await openEditor()
  await app.tap('免费发布')
  await app.see('请选择企业')
  await field('企业名称').tap()
  await app.page.locator('.item').first().tap()
  await pickPlace(2)
  await app.tap('塔吊司机')
  await app.tap('添加职位(1/5)')
  await app.tap('钢筋工')
  await app.tap('确定选择')
  await app.see('济南市历下区招塔吊司机、钢筋工')
  await chooseTerms()
  await app.tap('免费发布')
  await app.see('请完善职位：塔吊司机')
  await onTop().getByLabel('删除').first().tap()
  await app.see('济南市历下区招钢筋工')
  await app.shot('post-editor')

  await app.standin.next({ path: CREATE, code: 100, message: '在招职位已达上限' })
  await app.tap('免费发布')
  await app.see('在招职位已达上限')
  await app.standin.next({ path: CREATE, delay: 600 })
  await app.text('免费发布').dblclick()
  await app.see('发布成功')
  await app.page.locator('.job-card').first().waitFor()
  const sent = await queries(CREATE)
  expect(sent).toHaveLength(2)

  const worker = await app.anotherPhone()
  await worker.login(SEEKER)
  await worker.locate(JINAN)
  await worker.open('')
  await worker.tap('开启')
  await worker.tap('最新')
  await worker.see('济南市历下区招钢筋工')
})

/** The board in the employer's role. */
async function openBoard() {
  await app.login(EMPLOYER)
  await app.locate(JINAN)
  await app.open('')
  await app.tap('我要招人')
  await app.page.locator('.offer').first().tap()
}

test('an edit keeps what the member has written, and survives that the post has gone', async () => {
  await openBoard()
  await app.page.locator('.tab').getByText('木工').first().tap()
  await app.page.getByText('工种·').tap()
  await app.tap('展开')
  await onTop().locator('textarea').fill('急招木工，包吃住')
  await app.tap('收起')
  await pickPlace(1)
  await app.see('急招木工，包吃住')

  await app.standin.next({ path: UPDATE, code: 100, message: '职位不存在' })
  await app.tap('免费发布')
  await app.see('职位不存在')
  await app.see('急招木工，包吃住')
  await app.tap('免费发布')
  await app.see('发布成功')
  // The board lists the workers around the post.
  await app.page.locator('.worker-card').first().waitFor()
  const sent = (await queries(UPDATE))[1]!
  expect(sent).toMatchObject({ text: '急招木工，包吃住' })
  await app.see(String(sent.city_text))
})

test('a half-written post is there again after a step back', async () => {
  await openBoard()
  await app.tap('免费发布职位')
  await app.tap('钢筋工')
  await app.tap('招分包')
  await app.type('请输入项目名称', '锦绣花园二期')
  await app.tap('木工')
  await app.back()
  await app.tap('取消')
  await app.page.goBack()
  await app.answered()
  await app.tap('免费发布职位')
  await app.see('添加职位(1/5)')
  expect(await onTop().locator('input').first().inputValue()).toBe('锦绣花园二期')
  await app.tap('招工人')
  await app.see('招钢筋工')
})

test('a post whose form was left while it was sent is published once', async () => {
  await openBoard()
  await app.tap('免费发布职位')
  await field('企业名称').tap()
  await app.page.locator('.item').first().tap()
  await pickPlace()
  await app.tap('木工')
  await chooseTerms()
  await leaveWhileSent(app, /employer\/create/, '免费发布', '免费发布职位')
  await app.page.locator('.worker-card').first().waitFor()
  await app.tap('免费发布职位')
  await app.see('添加职位(0/5)')
  expect(await queries(CREATE)).toHaveLength(1)
})

test('a place is found without a position, in another city, and outside all known areas', async () => {
  await app.login(EMPLOYER)
  await app.open(EDITOR)
  await field('工作地址').tap()
  await app.see('请选择城市，或输入地址搜索')
  await onTop().locator('.area').tap()
  await app.tap('山东省')
  await app.tap('全山东省')
  await app.tap('确定')
  await app.see('历下区人民政府')
  await app.page.getByRole('button', { name: '山东省' }).tap()
  await app.tap('济南市')
  await app.tap('历城区')
  await app.tap('确定')
  await app.see('历城区人民政府')
  await app.shot('place-picker')

  await app.standin.next({ path: 'map/v5/place/text', status: 500 })
  await app.type('请输入地址', '医院')
  await app.tap('搜索')
  await app.tap('重新加载')
  await place(0).waitFor()
  await app.tap('确定')
  await app.see('请选择一个地址')

  const zone = {
    id: 'B1',
    name: '高新万达',
    address: '工业南路57号',
    location: '117.13,36.67',
    pname: '山东省',
    cityname: '济南市',
    adname: '高新区',
    pcode: '',
    citycode: '',
    adcode: '',
    type: '',
    typecode: '',
  }
  await app.standin.next({ path: 'map/v5/place/text', body: { infocode: '10000', pois: [zone] } })
  await app.tap('搜索')
  await app.tap('高新万达')
  await app.tap('确定')
  await app.see('山东省济南市高新区高新万达')
})

test('a newcomer publishes from the set-up, and from the quick guide', async () => {
  await app.login(NEWCOMER)
  await app.locate(JINAN)
  await app.open('recruit/initHireEmployees/company', { position_type: 1 })
  await app.see('推荐职位')
  await pickPlace()
  await app.tap('木工')
  await app.see('济南市历下区招木工')
  await onTop().locator('input').fill('12345')
  await app.tap('免费发布')
  await app.see('请查看您的联系方式是否正确')
  await onTop().locator('input').fill('13912345678')
  await app.shot('hiring-setup')
  await app.tap('免费发布')
  await app.page.locator('.worker-card').first().waitFor()

  // The set-up asks for no terms.
  await app.page.locator('.tab').getByText('木工').tap()
  await app.page.getByText('工种·').tap()
  await field('招工人数').tap()
  await app.tap('确定')
  await app.see('3-5人')

  await app.open('recruit/initHireEmployees/index', { position_type: 2 })
  await app.tap('抹灰工')
  await app.tap('提交')
  await app.see('请选择工作地址')
  await onTop().locator('.cell').first().tap()
  await place(0).tap()
  await app.tap('确定')
  await app.tap('提交')
  await app.page.locator('.job-card').first().waitFor()
  expect(await queries(CREATE)).toMatchObject([
    { position_type: 1, mobile: '13912345678', text: '济南市历下区招木工' },
    { position_type: 2, mobile: NEWCOMER, text: '济南市历下区招抹灰工分包' },
  ])
})
