import { expect, test } from 'vitest'
import { describe as describeArea, withCities } from './areas'
import { linkedPost } from './deepLink'
import { noticeTarget } from './notices'

test.each([
  ['velmora://open?1024', '1024'],
  ['?1024', '1024'],
  ['velmora://open?1024?7', '1024'],
  ['velmora://open?id=1024', undefined],
  ['velmora://open?1024/../x', undefined],
  ['1024', undefined],
  ['', undefined],
])('the link %s names post %s', (argument, post) => {
  expect(linkedPost(argument)).toBe(post)
})

const room = 'meinfo/message/room/room'
const board = { route: 'pages/workList/index' }

test.each([
  [`/${room}?pageId=C2Cim_7`, { route: room, pageId: 'C2Cim_7' }],
  [` ${room}?pageId=GROUPa%26b `, { route: room, pageId: 'GROUPa&b' }],
  ['pages/message/index?messageTab=1', { route: 'pages/message/index' }],
  ['/pages/pcLogin/pcLogin?q=pc_login_code=1', board],
  [`/${room}?pageId=x`, board],
  ['/pages/nowhere/index?id=1', board],
  ['https://evil.example/pages', board],
])('a notice with %s opens a chat room or a tab', (url, target) => {
  expect(noticeTarget(JSON.stringify({ url }))).toEqual(target)
})

test.each([undefined, '', 'null', '{', '{}'])('a notice with the data %s opens the job board', (data) => {
  expect(noticeTarget(data)).toEqual(board)
})

test('areas know the areas around them', () => {
  const area = (area_id: number, area_deep: number, merger_name: string, ...children: object[]) => ({
    area_id,
    area_deep,
    merger_name,
    area_name: merger_name.split(',').at(-1)!,
    area_parent_id: 0,
    children: children as never[],
  })
  const shandong = area(1, 1, '中国,山东省', area(2, 2, '中国,山东省,济南市', area(3, 3, '中国,山东省,济南市,历下区')))
  const [jinan] = describeArea(shandong).children!
  expect(describeArea(shandong)).toMatchObject({ province: '山东省', city: '', city_id: '', county_id: '' })
  expect(jinan).toMatchObject({ province_id: 1, city_id: 2, county_id: '' })
  expect(jinan!.children![0]).toMatchObject({ province_id: 1, city_id: 2, county_id: 3, county: '历下区' })
  expect(withCities(shandong).children).toEqual([{ area_id: 2, area_name: '济南市', area_parent_id: 0 }])
  expect(withCities(area(4, 1, '中国,北京市', area(5, 2, '中国,北京市,北京市')))).not.toHaveProperty('children')
})
