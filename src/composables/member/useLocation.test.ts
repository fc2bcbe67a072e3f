import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { useLocStore } from '@/store/loc'
import { answer, seen, settled } from '@/testing/uni'
import { useLocation } from './useLocation'

const areas = [
  {
    area_id: 1,
    area_name: '北京市',
    children: [{ area_id: 2, area_name: '北京市', area_parent_id: 1, children: [{ area_id: 5, area_name: '朝阳区', area_parent_id: 2 }] }],
  },
  {
    area_id: 6,
    area_name: '广东省',
    children: [
      { area_id: 7, area_name: '东莞市', area_parent_id: 6, children: [{ area_id: 8, area_name: '南城街道', area_parent_id: 7 }] },
    ],
  },
]

beforeEach(() => {
  setActivePinia(createPinia())
  vi.spyOn(console, 'warn').mockReturnValue()
  uni.setStorageSync('cityList', areas)
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform: 'ios' }),
    getAppAuthorizeSetting: () => ({}),
    openAppAuthorizeSetting: () => {},
    getLocation: async () => ({ longitude: 116.4, latitude: 39.9 }),
  })
})

test.each([
  ['in a municipality, which is no city to the map service', { province: '北京市', city: [], district: '朝阳区' }, [1, 2, 5]],
  ['in a city without districts', { province: '广东省', city: '东莞市', district: [] }, [6, 7, '']],
])('finds the ids of a place %s', async (_, addressComponent, [provinceId, cityId, districtId]) => {
  answer('v3/geocode/regeo', { infocode: '10000', regeocode: { addressComponent } })
  await useLocation().getposition()
  const inChina = { lng: expect.closeTo(116.406, 3), lat: expect.closeTo(39.901, 3) }
  expect(uni.getStorageSync('locCityId')).toMatchObject({ provinceId, cityId, districtId })
  expect(useLocStore().locMes).toMatchObject({ district: String(addressComponent.district), loc: inChina })
})

test('a place that nobody can name ends the search as a failure, of which only those hear who wanted it', async () => {
  answer('v3/geocode/regeo', () => {
    throw new Error('no answer')
  })
  for (const wanted of [false, true]) {
    await expect(useLocation().getposition({ wanted })).rejects.toThrow()
    await settled()
    expect(seen.toasts).toHaveLength(Number(wanted))
  }
  expect(useLocStore().locMes).toBeNull()
  expect(uni.getStorageSync('indexLocPop')).toBe('')
})

test('a refusal leads to the settings only who wants to be found', async () => {
  Object.assign(uni, { getLocation: () => Promise.reject({ errMsg: 'getLocation:fail auth deny' }) })
  const { getposition } = useLocation()
  const ask = async (wanted: boolean) => {
    await expect(getposition({ wanted })).rejects.toThrow()
    await settled()
    return seen.modals.length
  }
  expect([await ask(false), await ask(true), await ask(false)]).toEqual([0, 1, 1])
})
