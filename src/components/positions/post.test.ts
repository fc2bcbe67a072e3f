import { expect, test } from 'vitest'
import type { OwnPostRow } from '@/api/types/jobs'
import { CLOSED, notesOf, OPEN, postTitle, termsOf } from './post'

const types = [{ type_name: '钢筋工' }, { type_name: '木工' }]
const post = (change: object = {}) =>
  ({ city_value: '济南市', city_text: '历下区', position_type: 1, status: OPEN, jpt: types, ...change }) as OwnPostRow

test.each([
  [{}, '济南市历下区招钢筋工,木工'],
  [{ position_type: 2 }, '济南市历下区招钢筋工,木工分包'],
  [{ jpt: undefined }, '济南市历下区招'],
])('a post with %o is titled "%s"', (change, title) => expect(postTitle(post(change))).toBe(title))

test.each([
  [{ start_salary: 300, end_salary: 380, unit: 1, people_num: 2, duration: 2 }, '300 - 380元/日 | 3-5人 | 5-14天'],
  [{ start_salary: '', end_salary: '', unit: 1, people_num: 2 }, '3-5人'],
])('%o reads "%s"', (type, text) => expect(termsOf(type as never)).toBe(text))

const now = new Date('2027-05-10T08:00:00').valueOf()
test.each([
  ['open, incomplete', OPEN, { p_info: '食宿情况' }, ['多个工人想知道食宿情况']],
  ['promoted, in seconds', OPEN, { p_info: 'x', expire_time: now / 1000 + 86400 }, [expect.stringMatching(/^加急将在2027年05月11日失效/)]],
  ['promoted, in words', OPEN, { expire_time: '2027-05-12 08:00:00' }, [expect.stringMatching(/2027年05月12日/)]],
  ['no longer promoted', OPEN, { expire_time: now / 1000 - 1 }, []],
  ['closed by both', CLOSED, { status: CLOSED, p_info: 'x', failureTxt: '过期', reason: '已招满' }, ['失效原因：过期', '关闭原因：已招满']],
  ['rejected', CLOSED, { status: 0, failureTxt: '存在敏感信息', reason: '' }, ['失效原因：存在敏感信息']],
])('%s', (_, tab, change, texts) => expect(notesOf(post(change), tab, now).map(({ text }) => text)).toEqual(texts))
