import type { BidTask } from '@/api/types/cooperation'
import type { Fact } from '@/components/FactList.vue'

/** By their number; 0 stands for all. */
export const modes = ['全部合作', '投标联营合作', '施工联营合作']

const BUILDING = 2

type Cooperation = Pick<BidTask, 'type' | 'bid_date'>

export const modeName = ({ type }: Pick<Cooperation, 'type'>) => (Number(type) ? (modes[Number(type)] ?? '') : '')

/** Only bids have a day on which they are opened. */
export const modeFacts = ({ type, bid_date }: Cooperation): Fact[] => [
  ...(Number(type) === BUILDING ? [] : [{ label: '开标日期：', value: bid_date === '0000-00-00' ? '待定' : bid_date }]),
  { label: '合作模式：', value: modeName({ type }) },
]
