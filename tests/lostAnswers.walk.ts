import { expect, test } from 'vitest'
import { PROMOTER, STORE_CLERK, STORE_DRIVER, STORE_MANAGER, WORKER } from '@/testing/visits'
import { useApp } from './harness'
import { writeNote } from './notes'

const app = useApp()
const onPage = (selector: string) => app.page.locator(selector).filter({ visible: true })

async function writePost() {
  await app.login('13800000001')
  await app.locate([117.12, 36.65])
  await app.open('recruit/initHireEmployees/company', { position_type: 1 })
  await app.tap('木工')
  await onPage('.cell').first().tap()
  await onPage('.place').first().tap()
  await app.tap('确定')
  await app.see(/招木工$/)
}

test('a post whose answer got lost is looked at, and ended by a word, also after a new start', async () => {
  await writePost()
  await app.loseAnswer(/employer\/create/)
  await app.tap('免费发布')
  await app.see('没有收到回应，可能已经成功。请先查看，以免重复。')
  await app.shot('lost-post')
  await app.tap('去查看')
  await app.see(/招木工$/)
  // What was typed stands there again, and so does the doubt.
  await app.open('recruit/initHireEmployees/company', { position_type: 1 })
  await app.see('刚才的提交成功了吗？')
  await app.see(/招木工$/)
  await app.shot('lost-post-question')
  await app.tap('已成功')
  await app.see('上次提交已成功')
  await app.open('recruit/initHireEmployees/company', { position_type: 1 })
  await app.see('请选择职位名称')
  expect(await app.standin.requests('employer/create')).toHaveLength(1)
})

test('a post that never arrived is still there for who has looked for it, and is published without more questions', async () => {
  await writePost()
  await app.standin.next({ path: 'employer/create', status: 502 })
  await app.tap('免费发布')
  await app.tap('去查看')
  await app.see('暂无数据')
  await app.openNext('recruit/initHireEmployees/company', { position_type: 1 })
  await app.see('刚才的提交成功了吗？')
  await app.tap('没有')
  await app.tap('免费发布')
  await app.see('发布成功')
})

test("a refusal tells nothing of an earlier try, and shows the server's words", async () => {
  const send = async (text: string) => {
    await app.page.locator('textarea').fill(text)
    await app.tap('确认提交')
  }
  await app.login(WORKER)
  await app.open('meinfo/feedback/feedback')
  await app.standin.next({ path: 'Users/feedback', status: 502 })
  await send('地图打不开')
  await app.see(/可能已经成功/)
  await app.tap('确定')
  await app.standin.next({ path: 'Users/feedback', body: { code: 500, message: '今日反馈次数已用完' } })
  await send('地图打不开')
  await app.tap('没有')
  await app.see('今日反馈次数已用完')
  await send('地图打不开')
  await app.see('提交成功')
})

test('an address whose answer got lost is found in the list below its form', async () => {
  await app.login(WORKER)
  await app.locate([117.12, 36.65])
  await app.open('meinfo/setting/address/address')
  await app.tap('添加地址')
  await app.tap('选择收货地址')
  await onPage('.place').first().tap()
  await app.tap('确定')
  for (const [label, text] of [
    ['门牌号', '77号'],
    ['联系人', '马娟'],
    ['手机号', '13900000077'],
  ]) {
    await onPage('.cell').filter({ hasText: label }).locator('input').fill(text!)
  }
  await app.loseAnswer(/address_add/)
  await app.tap('保存地址')
  await app.see('提交成功')
  await app.see(/77号$/)
  expect(await app.standin.requests('Users/address_add')).toHaveLength(1)
})

test('a note whose answer got lost is found on the page of who wrote it', async () => {
  await app.login(WORKER, true)
  await app.open('pages_d/discover/discoverCreate/index')
  await writeNote(app, '今天浇筑顺利')
  await app.loseAnswer(/note\/save/)
  await app.tap('发布')
  await app.see('发布成功')
})

test('a comment and a like whose answers got lost are there once', async () => {
  await app.login(WORKER, true)
  await app.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await app.tap('说说你的看法吧～')
  await app.type('说说你的看法吧', '恭喜封顶')
  await app.loseAnswer(/comment_add/)
  await app.tap('发送')
  await app.see('评论成功')
  await app.see('恭喜封顶')
  await app.shot('lost-comment')
  expect(await app.standin.requests('note/comment_add')).toHaveLength(1)

  await app.loseAnswer(/note\/like/)
  await app.page.getByLabel('点赞').last().tap()
  await app.answered()
  await app.open('pages_d/discover/discoverDetails/index', { id: 1 })
  await app.page.locator('.like.on').waitFor()
})

test('commission whose answer got lost shows in the balance', async () => {
  await app.login(PROMOTER, true)
  await app.open('pages_d/users/user_payment/index')
  await app.tap('佣金转入')
  await app.tap('全部转入')
  await app.loseAnswer(/balance\/recharge/)
  await app.tap('立即转入')
  await app.tap('转入')
  await app.see(/页面已更新/)
  await app.shot('lost-commission')
  await app.tap('确定')
  await onPage('.note').getByText('0.00').waitFor()
})

test('what a gateway says in the place of the mall is no refusal: nothing is paid twice', async () => {
  await app.login(WORKER, true)
  await app.open('pages_d/annex/offline_pay/index')
  await app.tap('余额支付')
  await app.type('0.00', '10')
  await app.see('实付 ¥9.80')
  await app.standin.next({ path: 'offline_pay/create', status: 504, body: { status: 504, msg: 'Gateway Time-out' } })
  await app.tap('确认支付')
  await app.see(/可能已经支付/)
  await app.tap('确定')
  await app.tap('确认支付')
  await app.see(/还要支付¥9.80吗/)
  await app.tap('取消')
  expect(await app.standin.requests('offline_pay/create')).toHaveLength(1)
})

test('a reply to a review whose answer got lost is there, and counted', async () => {
  await app.login(WORKER, true)
  await app.open('pages_d/goods/goods_comment_con/comment_con', { id: 8042 })
  await app.tap('说说你的看法吧～')
  await app.type('说说你的看法吧', '质量确实好')
  await app.loseAnswer(/reply_add/)
  await app.tap('发送')
  await app.see('回复成功')
  await app.see('质量确实好')
  const rows = await onPage('.answer').count()
  await app.see(`${rows}条回复`)
})

test('a part of an order whose answer got lost is sent once', async () => {
  await app.login(STORE_MANAGER, true)
  await app.open('pages_d/admin/work/store')
  await app.tap(/待发货$/)
  await onPage('.order-card').filter({ hasText: '共17件' }).first().getByText('发送货').tap()
  await app.type('请输入', 'SF1400001')
  await app.page.getByRole('switch').tap()
  for (const piece of await onPage('.piece').all()) await piece.getByRole('checkbox').tap()
  await onPage('.piece').last().getByLabel('减少').tap()
  await app.loseAnswer(/order\/ship/)
  await app.tap('确认提交')
  await app.see(/页面已更新/)
  await app.tap('确定')
  // One is left, and nothing to choose.
  await expect.poll(() => onPage('.piece').count()).toBe(0)
  await app.tap('确认提交')
  await app.see('发货成功')
})

test('pieces that could not be written off stay chosen', async () => {
  const buyer = await app.anotherPhone()
  await buyer.login(WORKER, true)
  await buyer.open('pages_d/goods/order_list/index', { status: 2 })
  await buyer.tap(/共31件/)
  const code = (await buyer.text(/^[\d ]{12,}$/).innerText()).replace(/ /g, '')
  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/order_cancellation/index', { auth: 4 })
  await app.page.locator('input').fill(code)
  await app.tap('查询')
  await app.tap('全选')
  await app.page.getByRole('checkbox').nth(0).tap()
  await app.standin.next({ path: 'write_off/submit', status: 500 })
  await app.tap('确认核销(10)')
  await app.tap('确认')
  await app.see(/页面已更新/)
  await app.tap('确定')
  await app.see('确认核销(10)')
})

test('a driver who got no answer is led back to the list, where the order is among those brought', async () => {
  await app.login(STORE_DRIVER, true)
  await app.open('pages_d/admin/distribution/index')
  await app.text(/^配送地址/).tap()
  await app.tap('确认送达')
  await app.type('请填写送达文字说明或上传图片凭证', '放在传达室')
  await app.loseAnswer(/delivery\/arrived/)
  await app.tap('提交')
  await app.tap('去查看')
  await app.tap(/^已配送/)
  await app.see(/^配送地址/)
})
