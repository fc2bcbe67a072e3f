import { expect, test } from 'vitest'
import { answer, seen } from '@/testing/uni'
import { waysOf } from './placeSearch'

const centre = { lng: '117.1', lat: '36.6' }
const here = { centre, city: '济南市', district: '历下区', region: '' }

/** Where each way looks, and for what. */
test.each([
  ['around the map', { ...here, text: '花园' }, ['117.1,36.6 花园', '济南市 历下区花园']],
  ['without words', { ...here, text: '' }, ['117.1,36.6 历下区', '济南市 历下区']],
  ['at first, in a place still unknown', { ...here, city: '', district: '', text: '' }, ['117.1,36.6 ']],
  ['by name from a place still unknown', { ...here, city: '', district: '', text: '花园' }, ['117.1,36.6 花园', ' 花园']],
  ['for the place that a post has', { ...here, text: '花园', orAny: true }, ['117.1,36.6 花园', '济南市 历下区花园', '117.1,36.6 ']],
  ['in a chosen city alone', { ...here, region: '成都市', text: '花园' }, ['成都市 成都市花园']],
  ['in a chosen province', { ...here, region: '山东省', text: '花园' }, [' 山东省花园']],
  ['for the office of a city, which is named once', { ...here, region: '成都市', text: '成都市政府' }, ['成都市 成都市政府']],
])('searches %s', async (_, search, asked) => {
  for (const path of ['around', 'text']) answer(path, { infocode: '10000', pois: [] })
  for (const way of waysOf(search)) await way(1)
  const fields = seen.requests.map(({ data }) => data as Record<string, string>)
  expect(fields.map(({ region, location, keywords }) => `${region ?? location} ${keywords}`)).toEqual(asked)
})
