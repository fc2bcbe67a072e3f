import { expect, test } from 'vitest'
import { describe } from '@/app/areas'
import type { AreaEntry } from '@/utils/areas'
import { citiesOf, pathTo, toggleArea, wholeOf } from './areaChoice'

let lastId = 0
type Names = { [name: string]: Names }

function grow(names: Names, above = '中国', area_parent_id = 0, area_deep = 1): AreaEntry[] {
  return Object.entries(names).map(([area_name, parts]) => {
    const area_id = ++lastId
    const merger_name = `${above},${area_name}`
    const children = grow(parts, merger_name, area_id, area_deep + 1)
    return { area_id, area_name, area_parent_id, area_deep, merger_name, children } as AreaEntry
  })
}

const tree = grow({
  山东省: { 济南市: { 市中区: {}, 历下区: {} }, 枣庄市: { 市中区: {} } },
  北京市: { 北京市: { 东城区: {} } },
}).map((province) => describe(province))

/** "山东省/济南市/历下区"; "山东省/全济南市" for a whole area. */
function area(path: string): AreaEntry {
  let found: AreaEntry | undefined
  for (const name of path.split('/')) {
    const parts: AreaEntry[] = found?.children ?? tree
    const part = parts.find(({ area_name }) => area_name === name.replace('全', ''))!
    found = name.startsWith('全') ? wholeOf(part) : part
  }
  return found!
}

const jinan = '山东省/济南市/市中区'
test.each([
  ['a second district stays beside the first', [jinan], '山东省/济南市/历下区', ['市中区', '历下区']],
  ['a chosen one is taken back', [jinan, '山东省/济南市/历下区'], jinan, ['历下区']],
  ['a district of the same name is another one', [jinan], '山东省/枣庄市/市中区', ['市中区', '市中区']],
  ['a city takes the place of its districts', [jinan, '山东省/枣庄市/市中区'], '山东省/全济南市', ['市中区', '全济南市']],
  ['a province takes the place of all in it', [jinan, '山东省/全枣庄市', '北京市/全北京市'], '全山东省', ['全北京市', '全山东省']],
  ['a district takes the place of its city', ['山东省/全济南市'], jinan, ['市中区']],
  ['a district takes the place of its province', ['全山东省', '北京市/北京市/东城区'], jinan, ['东城区', '市中区']],
])('%s', (_, chosen, tapped, names) => {
  const areas = toggleArea(chosen.map(area), area(tapped))
  expect(areas.map(({ area_name }) => area_name)).toEqual(names)
})

test('what is chosen carries no tree below it', () => {
  expect(toggleArea([], area('全山东省'))[0]).not.toHaveProperty('children')
})

test.each([
  ['山东省', false, ['全山东省', '济南市', '枣庄市']],
  ['山东省', true, ['济南市', '枣庄市']],
  ['北京市', false, ['北京市']],
])('%s, cities only %s, offers %o', (province, citiesOnly, names) => {
  expect(citiesOf(area(province), citiesOnly).map(({ area_name }) => area_name)).toEqual(names)
})

test('a chosen area is found with those around it', () => {
  expect(pathTo(tree, area(jinan).area_id).map(({ area_name }) => area_name)).toEqual(['山东省', '济南市', '市中区'])
  expect(pathTo(tree, 999)).toEqual([])
})
