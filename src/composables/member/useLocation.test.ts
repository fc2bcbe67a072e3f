import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { useLocStore } from '@/store/loc'
import { answer, seen, settled } from '@/testing/uni'
import { useLocation } from './useLocation'

const beijing = [
  {
    area_id: 1,
    area_name: '北京市',
    children: [{ area_id: 2, area_name: '北京市', area_parent_id: 1, children: [{ area_id: 5, area_name: '朝阳区', area_parent_id: 2 }] }],
  },
]

beforeEach(() => {
  setActivePinia(createPinia())
  vi.spyOn(console, 'warn').mockReturnValue()
  uni.setStorageSync('cityList', beijing)
  Object.assign(uni, {
    getSystemInfoSync: () => ({ platform: 'ios' }),
    getAppAuthorizeSetting: () => ({}),
    openAppAuthorizeSetting: () => {},
    getLocation: async () => ({ longitude: 116.4, latitude: 39.9 }),
  })
})

test('finds the ids of a place in a municipality, which the map service puts under no city', async () => {
  const addressComponent = { province: '北京市', city: [], district: '朝阳区' }
  answer('v3/geocode/regeo', { infocode: '10000', regeocode: { addressComponent } })
  await useLocation().getposition()
  const inChina = { lng: expect.closeTo(116.406, 3), lat: expect.closeTo(39.901, 3) }
  expect(uni.getStorageSync('locCityId')).toMatchObject({ cityId: 2, city: '北京市', districtId: 5 })
  expect(useLocStore().locMes).toMatchObject({ district: '朝阳区', loc: inChina })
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
