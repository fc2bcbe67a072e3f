import type { BidTask } from '@/api/types/cooperation'
import { modes as names, openingDay } from '@/components/cooperation/orderFacts'
import type { Fact } from '@/components/FactList.vue'

/** By their number; 0 stands for all. */
export const modes = ['全部合作', ...Object.values(names)]

const BUILDING = 2

type Cooperation = Pick<BidTask, 'type' | 'bid_date'>

export const modeName = ({ type }: Pick<Cooperation, 'type'>) => (type ? (modes[type] ?? '') : '')

/** Only bids have a day on which they are opened. */
export const modeFacts = ({ type, bid_date }: Cooperation): Fact[] => [
  ...(type === BUILDING ? [] : [{ label: '开标日期：', value: openingDay(bid_date) }]),
  { label: '合作模式：', value: modeName({ type }) },
]
