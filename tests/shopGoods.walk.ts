import { expect, test } from 'vitest'
import { STORE_CLERK, WORKER } from '@/testing/visits'
import { useApp } from './harness'

const app = useApp()

async function openShelf() {
  await app.login(STORE_CLERK, true)
  await app.open('pages_d/admin/work/store')
  await app.tap('商品管理')
  await app.see('库存警告')
}

async function edit(what: string) {
  await app.page.getByText('编辑', { exact: true }).first().tap()
  await app.tap(what)
}

const boxes = () => app.page.getByRole('checkbox').filter({ visible: true })

test('a store changes what one spec costs, and takes goods off the shelf; buyers see it', async () => {
  await openShelf()
  await edit('修改价格')
  await app.page.locator('input:visible').first().fill('0')
  await app.tap('保存')
  await app.see('请输入正确的价格')
  await app.page.locator('input:visible').first().fill('19.9')
  // A browser's field tells what is typed ten times a second at most.
  await app.pass(100)
  await app.tap('保存')
  await app.see('¥19.90')
  const { query } = (await app.standin.requests('store/product/specs_save'))[0]!
  expect(query.specs).toEqual([{ unique: 'g1001s1', price: '19.9' }])

  const buyer = await app.anotherPhone()
  await buyer.login(WORKER, true)
  await buyer.open('pages_c/goods_details/index', { id: 1001 })
  await buyer.see('¥19.90')

  await app.tap('管理')
  await boxes().first().tap()
  await app.tap('下架')
  await app.see('下架成功')
  await app.tap('仓库中')
  await app.see('¥19.90')
  await buyer.page.reload()
  await buyer.see('商品已下架')
})

test('categories for many goods at once leave alone those of the other kind', async () => {
  await openShelf()
  await app.tap('管理')
  await app.tap('分类')
  await app.see('请选择商品')
  await boxes().nth(0).tap()
  await boxes().nth(1).tap()
  await app.tap('分类')
  await app.tap('商城分类')
  await app.tap('确定')
  await app.see('请选择分类')
  await app.tap('电动工具')
  await app.tap('手电钻')
  await app.tap('确定')
  await app.see('设置成功')

  await edit('商品分类')
  const ticked = boxes().and(app.page.locator('[aria-checked=true]'))
  await app.see('门店分类')
  expect(await ticked.allInnerTexts()).toEqual(['本店热卖', '工地常备'])
  await app.tap('商城分类')
  expect(await ticked.allInnerTexts()).toEqual(['电动工具', '电钻', '手电钻'])
})
