import type { PositionStatus } from '@/api/types/jobs'
import type { Route } from '@/navigation/routes'
import type { ActionName } from './actions'
import { CLOSED, OPEN, WAITING } from './post'

interface Button {
  action: ActionName
  text: string
}

/** What differs between the two pages on which employers manage their posts. */
export interface Look {
  tabs: PositionStatus[]
  /** Free benefits in the foot of an open post, beside closing and editing it. */
  foot: Button[]
  /** Free benefits in a row of their own. */
  row: Button[]
  /** The numbers of viewers and contacts are locked until the post's board is open. */
  locked: boolean
  /** Where benefits are earned. */
  earnAt: Route
  republish?: string
}

export const plainLook: Look = {
  tabs: [OPEN, CLOSED],
  foot: [
    { action: 'refresh', text: '置顶' },
    { action: 'urgent', text: '设为急聘' },
  ],
  row: [],
  locked: false,
  earnAt: 'meinfo/taskCenter/index',
}

export const tabLook: Look = {
  tabs: [OPEN, WAITING, CLOSED],
  foot: [],
  row: [
    { action: 'refresh', text: '职位刷新' },
    { action: 'message', text: '群发职位' },
    { action: 'urgent', text: '设为急聘' },
    { action: 'precise', text: '解锁精准推荐' },
    { action: 'board', text: '解锁招工看板' },
  ],
  locked: true,
  earnAt: 'meinfo/activityCenter/index',
  republish: '重新发布将消耗一次权益发布权益，确定要重新发布职位吗？',
}
