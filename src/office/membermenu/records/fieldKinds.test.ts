import { expect, test } from 'vitest'
import { fieldKinds, measureIn, newParty } from './fieldKinds'

test.each([
  ['500万人民币', '500', '万人民币'],
  ['1,000.5万美元', '1000.5', '万美元'],
  ['人民币300万元', '300', '万元'],
  ['30', '30', ''],
  ['', '', ''],
  [null, '', ''],
])('%s is a number with its unit', (stored, number, unit) => {
  expect(measureIn(stored)).toEqual({ number, unit })
})

test.each([
  ['500', '500万元'],
  ['500万美元', '500万美元'],
  ['', ''],
  [undefined, ''],
])('%s is sent with a unit: "%s"', (typed, sent) => expect(fieldKinds.measure.write!(typed, '万元')).toBe(sent))

const parties = [{ type: 2, name: '马娟', id: '370102198806140021' }]

test.each([
  ['a list', parties, parties],
  ['the text that was sent', fieldKinds.parties.write(parties), parties],
  ['that text as a page shows it', JSON.stringify(parties).replace(/"/g, '&quot;'), parties],
  ['a list without types', [{ name: '岳峙建设' }], [{ type: 1, name: '岳峙建设', id: '' }]],
  ['an empty list', [], []],
  ['nothing', undefined, [newParty()]],
  ['a name', '马娟', [newParty()]],
])('parties come as %s', (_, stored, read) => {
  expect(fieldKinds.parties.read(stored)).toEqual(read)
})
