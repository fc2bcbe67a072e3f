import { expect, test } from 'vitest'
import { sectionsOf } from './sections'

const menu = (...ids: number[]) => ids.map((menu_id) => ({ menu_id, menu_name: `栏目${menu_id}` }))

test('the menu falls into its groups, in the order of the server', () => {
  const { tiles, records, accounts, fees } = sectionsOf(menu(1, 1136, 1063, 1118, 1129, 1102, 1103, 9999, 1119))
  expect(tiles.map(({ page }) => page)).toEqual(['office/cooperate/index'])
  expect(records.map(({ menu_name, pace, page }) => [menu_name, pace, page])).toEqual([
    ['栏目1129', '日常', 'office/membermenu/taxRating/index'],
    ['栏目9999', '日常', undefined],
    ['栏目1119', '日常', 'office/membermenu/basicInformation/index'],
  ])
  expect(accounts.map(({ menu_id, menu_name }) => [menu_id, menu_name])).toEqual([
    [1136, '栏目1136'],
    [11021, '授权费'],
    [11022, '工程管理费'],
  ])
  expect(fees.map(({ menu_id }) => menu_id)).toEqual([11031, 11032])
})
