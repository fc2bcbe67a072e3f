import { expect, test } from 'vitest'
import { useApp } from './harness'

const app = useApp()
const BUYER = '13800000002'

test('an address keeps its street, and a pasted one brings its own area', async () => {
  await app.login(BUYER, true)
  await app.open('pages_d/users/user_address/index', { id: 301 })
  await app.see('山东省/济南市/历下区/解放路街道')
  const paste = async (words: string) => {
    await app.page.locator('textarea').fill(words)
    await app.tap('识别')
    await app.answered()
  }
  await paste('周建华 13800000002')
  await app.tap('保存')
  await app.see('修改成功')
  const saved = async () => (await app.standin.requests('user/address/save')).at(-1)!.query
  expect(await saved()).toMatchObject({ real_name: '周建华', address: { street: '解放路街道' }, longitude: expect.stringMatching(/^1/) })

  await app.open('pages_d/users/user_address/index', { id: 301 })
  await app.tap('山东省/济南市/历下区/解放路街道')
  await app.shot('address-area')
  await app.page.locator('.area').getByText('历下区').waitFor()
  await app.tap('取消')
  await paste('杭州市西湖区文三路 3号楼')
  await app.see('浙江省/杭州市/西湖区')
  await app.page.waitForFunction(() => [...document.querySelectorAll('input')].some(({ value }) => value === '文三路3号楼'))
  await app.shot('address-pasted')
})
