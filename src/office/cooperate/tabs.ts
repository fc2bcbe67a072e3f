import type { JointRequestQuery } from '@/api/types/office'
import { withCount } from '@/utils/formatNumber'

type Counts = Record<'use_0_count' | 'use_1_count' | 'use_2_count' | 'power_count', number>

export const AGREED = 1

/** In the order shown; `state` is what the server calls it. */
const tabs = [
  { name: '待授权', state: 0 },
  { name: '同意授权', state: 2 },
  { name: '拒绝授权', state: 1 },
] as const

export const stateOf = (tab: number) => tabs[tab]!.state

export const tabsWith = (counts?: Counts) =>
  tabs.map(({ name, state }, tab) => ({
    name: withCount(name, counts?.[`use_${state}_count`]),
    count: tab === AGREED ? (counts?.power_count ?? 0) : 0,
  }))

export const letterStates = ['未申请', '待提交', '已提交']
export const letterKinds = ['授权书类别', '电子', '原版']

type Asked = Record<'tabsIndex' | 'agreeTabIndex' | 'pageIndex' | 'tabindex', string> & { use_state: number }

const placeIn = (list: readonly unknown[], ...texts: string[]) => {
  const place = Number(texts.find(Boolean) ?? 0)
  return place in list ? place : 0
}

/** What the page's address wants to be seen first. */
export function firstView(query: Asked): { tab: number; letter: JointRequestQuery['power_state'] } {
  const named = tabs.findIndex(({ state }) => state === query.use_state)
  return {
    tab: named > 0 ? named : placeIn(tabs, query.tabsIndex, query.pageIndex),
    letter: placeIn(letterStates, query.agreeTabIndex, query.tabindex) as JointRequestQuery['power_state'],
  }
}
