import { expect, test } from 'vitest'
import { entryOf } from './entry'

const plain = { pageType: 0, from: '', name: '', sign_service_id: '' }

test.each([
  ['the plain entry', {}, { showsCard: false, needsCard: false, locks: true, returns: false }],
  ['a card for the package', { pageType: 1 }, { showsCard: true, needsCard: true, addsCard: true }],
  ['a promoter', { pageType: 2, from: 'expert' }, { showsCard: true, needsCard: false, returns: true }],
  ['an application to the mall', { from: 'share' }, { showsCard: false, applies: true, returns: true }],
  ['a centre that signs', { name: '何晓燕', sign_service_id: '7' }, { showsCard: true, needsCard: true, locks: false }],
])('%s', (_, query, entry) => expect(entryOf({ ...plain, ...query })).toMatchObject(entry))
