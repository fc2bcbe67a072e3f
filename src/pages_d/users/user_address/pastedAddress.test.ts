import { expect, test } from 'vitest'
import { describe } from '@/app/areas'
import type { AreaNode } from '@/api/types/area'
import { readPastedAddress } from './pastedAddress'

let id = 0
const area = (path: string, children: AreaNode[] = []) => {
  const names = path.split(',')
  return { area_id: ++id, area_name: names.at(-1)!, area_deep: names.length - 1, merger_name: path, children } as AreaNode
}
const city = (province: string, name: string, ...districts: string[]) =>
  area(
    `中国,${province},${name}`,
    districts.map((district) => area(`中国,${province},${name},${district}`)),
  )
const tree = [
  area('中国,山东省', [city('山东省', '济南市', '历下区', '章丘区')]),
  area('中国,浙江省', [city('浙江省', '杭州市', '西湖区')]),
  area('中国,江西省', [city('江西省', '南昌市', '西湖区')]),
  area('中国,北京市', [city('北京市', '北京市', '朝阳区')]),
].map((province) => describe(province))

test.each([
  ['山东省济南市历下区奥体中路1号项目部 王建国 13800000001', '王建国', '历下区', '奥体中路1号项目部'],
  ['收货人：王建国\n手机号：138 0000 0001\n所在地区：山东省济南市历下区\n详细地址：奥体中路1号', '王建国', '历下区', '奥体中路1号'],
  ['王建国，+86 138-0000-0001，山东省 济南市 历下区 奥体中路1号', '王建国', '历下区', '奥体中路1号'],
  ['历下区阳光花园小区3号楼', '', '历下区', '阳光花园小区3号楼'],
  ['浙江 杭州 西湖区 文三路 100号 王建国13800000001', '王建国', '西湖区', '文三路100号'],
  ['杭州文三路100号', '', '杭州市', '文三路100号'],
  ['北京市朝阳区建国路1号', '', '朝阳区', '建国路1号'],
  ['西湖区文三路', '', null, '西湖区文三路'],
  ['济南大学3号楼', '', undefined, '济南大学3号楼'],
  ['王建国 13800000001', '王建国', undefined, ''],
])('%s', (text, real_name, name, detail) => {
  const found = readPastedAddress(text, tree, '济南市')
  expect(found).toMatchObject({ real_name, detail, phone: text.includes('138') ? '13800000001' : '' })
  expect(found.area && found.area.area_name).toBe(name)
})

test('a district whose name others have is in the city of the address', () => {
  expect(readPastedAddress('西湖区文三路', tree, '南昌市').area?.province).toBe('江西省')
})
