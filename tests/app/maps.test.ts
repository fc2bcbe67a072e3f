import { expect, test } from 'vitest'
import { EMPLOYER } from '@/testing/visits'
import { expectHandedOver, usePhones } from './harness'

const newPhone = usePhones()

test('the system lays its map over the page, but not over what the page asks', async () => {
  const phone = await newPhone()
  await phone.login(EMPLOYER)
  await phone.open('recruit/hireEmployees/hireSelectmap/selectmap')
  const map = phone.page.getByText('地图', { exact: true })
  await map.waitFor()
  await phone.tap('东城区')
  await phone.see('请选择省市')
  await map.waitFor({ state: 'hidden' })
  await phone.tap('取消')
  await map.waitFor()
})

test('a tap on the map of a store leads there', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/store/info/index', { id: 1 })
  await phone.page.getByLabel('地图').tap()
  await expectHandedOver(phone, [{ to: '/__uniappopenlocation.js' }])
})

test('on the map of all stores the nearest are in sight, and a tap names another', async () => {
  const phone = await newPhone()
  await phone.open('pages_d/store/mapnvue/index')
  await phone.see('匠安劳保专营店')
  const map = (await phone.page.getByText('地图', { exact: true }).boundingBox())!
  const pins = phone.page.locator('img[src$="pin-pale.png"]')
  for (const nearest of [0, 1, 2, 3]) {
    const { x, y, width, height } = (await pins.nth(nearest).boundingBox())!
    expect(Math.min(x - map.x, y - map.y, map.x + map.width - x - width, map.y + map.height - y - height)).toBeGreaterThan(0)
  }
  await pins.nth(3).tap()
  await phone.see('力匠五金工具店')
})
