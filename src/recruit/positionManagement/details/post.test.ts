import { expect, test } from 'vitest'
import type { JobInfo } from '@/api/types/jobs'
import { payText, publicPost, terms, wayTo } from './post'
import { opening, pieces } from './postPictures'

const row = { method: 1, start_salary: 300, end_salary: 380, unit: 1, people_num: 2, duration: 2, type_name: '瓦工' }
const post = (change: object = {}) =>
  publicPost({ info: {}, list: [{ ...row, ...change }], company: [], type_name_list: '瓦工' } as unknown as JobInfo)

test.each([
  ['a range', {}, ['300 - 380元 / 日', '300-380元 / 日', '300-380 / 日'], ['日结', '人数 3-5人', '工期 5-14天']],
  ['one sum', { end_salary: 300 }, ['300元 / 日', '300 / 日', '300 / 日'], ['日结', '人数 3-5人', '工期 5-14天']],
  ['no sum', { start_salary: 0 }, ['日结', '日结', '日结'], ['日结', '人数 3-5人', '工期 5-14天']],
  ['open pay', { method: 4 }, ['面议', '面议', '面议'], ['人数 3-5人', '工期 5-14天']],
])('%s is written for page, poster and card', (_, change, pay, rest) => {
  const styles = ['page', 'poster', 'share'] as const
  expect(styles.map((style) => payText(post(change), style))).toEqual(pay)
  expect(terms(post(change))).toEqual(rest)
})

test('a post without work types shows what it has', () => {
  const bare = publicPost({ info: { text: '招瓦工' } } as JobInfo)
  expect([bare.text, bare.types, payText(bare), terms(bare)]).toEqual(['招瓦工', [], '', []])
})

test('an empty list stands for no company', () => expect(post().company).toBeUndefined())

test.each([
  [1.2, '距您1.20km'],
  [0.3456, '距您346m'],
  [0, ''],
])('%d km read "%s"', (distance, text) => expect(wayTo({ address: '天誉苑', distance })).toBe(text))

const letters = (count: number) => 'abcdefghij'.repeat(9).slice(0, count)
test.each([
  ['one short paragraph', letters(22), [letters(22), '']],
  ['two short ones', `${letters(22)}\nx`, [letters(22), 'x']],
  ['a long second one', `a\n${letters(22)}`, ['a', `${letters(21)}...`]],
  ['a first one of two lines', `${letters(43)}\nx`, [letters(22), letters(43).slice(22)]],
  ['a longer one', letters(44), [letters(22), `${letters(43).slice(22)}...`]],
])('the poster opens %s', (_, text, lines) => expect(opening(text, 22, 21, '...')).toEqual(lines))

test('a project name takes three lines at most', () => {
  expect(pieces(letters(60), 24, 3)).toEqual([letters(24), letters(48).slice(24), letters(60).slice(48)])
  expect(pieces(letters(90), 24, 3)).toHaveLength(3)
  expect(pieces('', 24, 3)).toEqual([])
})
