import { expect, test } from 'vitest'
import { areaOfPlace, findIdByName, type AreaEntry } from './areas'

const area = (area_id: number, area_name: string, area_parent_id = 0, children: AreaEntry[] = []) =>
  ({ area_id, area_name, area_parent_id, children }) as AreaEntry

const tree = [
  area(1, '山东省 ', 0, [
    area(10, '济南市', 1, [area(100, '历下区', 10), area(101, '章丘市', 10)]),
    area(11, '青岛市', 1, [area(110, '市南区', 11)]),
  ]),
  area(2, '北京市', 0, [area(20, '北京市', 2, [area(200, '朝阳区', 20)])]),
  area(3, '河南省', 0, [area(30, '济源市', 3, [area(300, '济源市', 30)])]),
]

test.each([
  ['a district', ['山东省', '济南市', '历下区'], { provinceId: 1, cityId: 10, districtId: 100, cityName: '济南市' }],
  ['a whole city', ['山东省', '青岛市', ''], { provinceId: 1, cityId: 11, districtId: '', cityName: '青岛市' }],
  ['a city that is a district here', ['山东省', '章丘市', ''], { provinceId: 1, cityId: 10, districtId: '', cityName: '' }],
  ['the same, named twice', ['山东省', '章丘市', '章丘市'], { provinceId: 1, cityId: 10, districtId: 101, cityName: '济南市' }],
  ['an unknown district', ['山东省', '济南市', '市南区'], null],
  ['a name with a blank', ['山东省 ', '济南市', '历下区'], null],
])('finds %s by name', (_, [province, city, district], ids) => {
  expect(findIdByName(tree, province!, city!, district)).toEqual(ids)
})

test.each([
  [{ province: '山东省', city: '济南市', district: '历下区' }, 100],
  [{ province: '山东省', city: '济南市', district: '新区' }, 10],
  [{ province: '北京市', city: '', district: '朝阳区' }, 200],
  [{ province: '河南省', city: '', district: '济源市' }, 300],
  [{ province: '山东省', city: '青岛市', district: '' }, 11],
  [{ province: '海南省', city: '海口市', district: '' }, undefined],
])('%o lies in area %s', (place, id) => {
  expect(areaOfPlace(tree, place)?.area_id).toBe(id)
})
