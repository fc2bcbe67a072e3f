import type { Route } from '@/navigation/routes'
import type { IconName } from './icons'

export interface TabBarEntry {
  id: number
  label: string
  icon: IconName
  url: Route
  login?: boolean
}

/** The entries by role (1 find work, 2 hire workers, 3 find subcontract offers). */
export function tabBarEntries(role: number, underReview: boolean): TabBarEntry[] {
  const hires = role === 2
  return [
    { id: 1, label: hires ? '找工人' : '找活', icon: hires ? 'crew' : 'home', url: 'pages/workList/index' },
    ...(hires && !underReview
      ? [{ id: 2, label: '找资质', icon: 'building', url: 'pages/cooperate/search/index', login: true } as const]
      : []),
    { id: 3, label: '消息', icon: 'chat', url: 'pages/message/index', login: true },
    { id: 4, label: '我的', icon: 'person', url: 'pages/me/me' },
  ]
}
