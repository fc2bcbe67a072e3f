import { expect, test } from 'vitest'
import type { MapPlace } from '@/api/map'
import { describe } from '@/app/areas'
import { fullAddress, placeOf } from './place'

const area = (area_id: number, merger_name: string, area_parent_id = 0, children = [] as object[]) => ({
  area_id,
  area_name: merger_name.split(',').at(-1)!,
  area_parent_id,
  area_deep: 1,
  merger_name,
  children,
})

const tree = [
  area(1, '中国,山东省', 0, [
    area(2, '中国,山东省,济南市', 1, [area(3, '中国,山东省,济南市,历下区', 2), area(4, '中国,山东省,济南市,历城区', 2)]),
    area(5, '中国,山东省,青岛市', 1, [area(6, '中国,山东省,青岛市,市北区', 5)]),
  ]),
  area(7, '中国,重庆市', 0, [area(8, '中国,重庆市,重庆市', 7, [area(9, '中国,重庆市,重庆市,彭水县', 8)])]),
].map((province) => describe(province as never))

const found = (pname: string, cityname: string, adname: string) =>
  ({ name: '锦绣花园', address: '建设路8号', location: '117.12,36.65', pname, cityname, adname }) as MapPlace

const licheng = tree[0]!.children![0]!.children![1]
test.each([
  ['by its names', '山东省', '济南市', '历下区', undefined, [1, 2, 3]],
  ['not by the area searched in', '山东省', '济南市', '历下区', licheng, [1, 2, 3]],
  ['in a municipality, whose cities the service names its own way', '重庆市', '重庆郊县', '彭水县', undefined, [7, 8, 9]],
  ['right below a province', '山东省', '', '济南市', undefined, [1, 2, '']],
  ['a new zone lies in its city', '山东省', '济南市', '高新区', undefined, [1, 2, '']],
  ['a new zone lies where it was searched', '山东省', '济南市', '高新区', licheng, [1, 2, 4]],
  ['a new zone of another city does not', '山东省', '青岛市', '高新区', licheng, [1, 5, '']],
  ['nowhere in the tree', '台湾省', '台北市', '信义区', undefined, ['', '', '']],
] as const)('a place gets its areas: %s', (_, pname, cityname, adname, searched, ids) => {
  const place = placeOf(found(pname, cityname, adname), tree, searched)
  expect([place.province_id, place.city_id, place.area_id]).toEqual(ids)
  expect(place).toMatchObject({ name: '锦绣花园', district: adname, lng: '117.12', lat: '36.65' })
})

test('an address names each area once', () => {
  expect(fullAddress({ province: '北京市', city: '北京市', district: '朝阳区', name: '朝阳区锦绣花园' })).toBe('北京市朝阳区锦绣花园')
})
