import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { useLocStore } from '@/store/loc'
import { emptyFilter } from './boardQuery'
import { useBoardArea } from './useBoardArea'

const shanghai = { area_id: 9, area_name: '全上海市' }

beforeEach(() => {
  setActivePinia(createPinia())
  uni.setStorageSync('cityList', [
    { area_id: 1, area_name: '北京市', children: [{ area_id: 2, area_name: '北京市', children: [{ area_id: 5, area_name: '朝阳区' }] }] },
  ])
})

function findPlace() {
  const loc = { lng: 116.4, lat: 39.9 }
  useLocStore().isHere = true
  useLocStore().locMes = { province: '北京市', city: '北京市', district: '朝阳区', loc }
}

test.each([1, 2, 3] as const)('role %i: a place found late moves the list unless an area was picked', (role) => {
  const filter = emptyFilter()
  const area = useBoardArea(filter)
  area.restore(role)
  findPlace()
  area.restore(role)
  expect([area.label.value, filter.area_id, filter.lat]).toEqual(['朝阳区', 5, '39.9'])

  area.pick(role, [shanghai])
  area.restore(role)
  expect([area.label.value, filter.area_id]).toEqual(['上海市', 9])
})

test('a role comes back to the area that was picked for it, also without a place', () => {
  const area = useBoardArea(emptyFilter())
  area.pick(2, [shanghai])
  area.pick(1, [{ area_id: 5, area_name: '朝阳区' }])
  area.switchRole(2)
  expect(area.label.value).toBe('上海市')
})

test('a role that was chosen on another page has none of the areas that were picked in the others', () => {
  const area = useBoardArea(emptyFilter())
  area.pick(1, [shanghai])
  area.restore(2)
  expect(area.label.value).toBe('北京市')
  findPlace()
  area.restore(2)
  expect(area.label.value).toBe('朝阳区')
  area.restore(1)
  expect(area.label.value).toBe('上海市')
})

test('a search for the place that fails leaves the area', () => {
  const area = useBoardArea(emptyFilter())
  findPlace()
  area.restore(1)
  useLocStore().locMes = null
  area.restore(1)
  expect(area.label.value).toBe('朝阳区')
})
