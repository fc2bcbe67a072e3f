import { expect, test } from 'vitest'
import { writeMessage } from './offers'

test.each([
  ['历下区', '济南市历下区招木工、瓦工'],
  [null, '济南市招木工、瓦工'],
])('a message about a post in the district %s reads "%s"', (city_text, message) => {
  const post = { city_value: '济南市', city_text: city_text as string, types: [{ type_name: '木工' }, { type_name: '瓦工' }] }
  expect(writeMessage('{area}招{job_position_type}', post)).toBe(message)
})
