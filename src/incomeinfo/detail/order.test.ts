import { expect, test } from 'vitest'
import { phaseOf, turnOf, type Phase } from './order'

test.each<[string, number, { bid_status: number } | undefined, Phase]>([
  ['nothing reported yet', 1, undefined, 'report'],
  ['a report that can be corrected', 1, { bid_status: 0 }, 'report'],
  ['a report in review', 1, { bid_status: 1 }, 'checking'],
  ['a win, whatever the report says', 2, { bid_status: 0 }, 'won'],
  ['a loss, whatever the report says', 3, { bid_status: 0 }, 'lost'],
])('%s', (_, state, result, phase) => expect(phaseOf(state, result)).toBe(phase))

test('payments are counted in words', () => expect([0, 1, 3].map(turnOf)).toEqual(['首次', '二次', '四次']))
