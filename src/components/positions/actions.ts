import { api } from '@/api'
import type { OwnPostRow } from '@/api/types/jobs'
import type { BenefitCounts } from '@/api/types/rewards'
import { readMessageTemplate, writeMessage } from '@/components/promotion/offers'

/** What an employer does with a post, once they have confirmed it. */
export interface PostAction {
  question: string
  send: (post: OwnPostRow) => Promise<unknown>
  /** The free benefit that it spends. */
  benefit?: keyof BenefitCounts
  notice: string
  /** The post leaves the list in which it stands. */
  takesAway?: boolean
  /** Where it leads. The job board then lights the post's tab, or the first one for a post that moved there or away. */
  then: 'stay' | 'board' | 'messages'
  lights?: 'post' | 'first'
  event?: string
}

async function sendMessage(post: OwnPostRow) {
  const job_msg_order_content = writeMessage(await readMessageTemplate(), { ...post, types: post.jpt })
  return api.activity.create_order_benefit({ job_position_id: post.id, job_msg_order_content })
}

export const actions = {
  refresh: {
    question: '职位刷新将消耗1次权益，刷新后职位将更新职位发布时间，该职位将展示在职位列表的最前，请确认是否刷新？',
    send: ({ id }) => api.activity.exposure({ id }),
    benefit: 'benefit_3',
    notice: '职位曝光成功',
    then: 'stay',
    lights: 'post',
    event: 'click_job_refresh',
  },
  message: {
    question: '群发职位将消耗1次群发权益，将此职位群发给职位所需工种匹配的工人，请确认是否群发此职位？',
    send: sendMessage,
    benefit: 'benefit_6',
    notice: '职位群发成功',
    then: 'messages',
  },
  urgent: {
    question: '设为急聘将消耗1次急聘标识权益，将此职位标记为红色并展示在职位列表的最前，请确认是否将此职位设为急聘？',
    send: ({ id }) => api.activity.hiring({ id }),
    benefit: 'benefit_5',
    notice: '设为急聘成功',
    then: 'board',
    lights: 'post',
  },
  precise: {
    question: '解锁精准推荐将消耗1次精准推荐权益，解锁后，可从首页切换此职位，查看精准匹配的工人列表，请确认是否解锁？',
    send: ({ id }) => api.activity.precise({ id }),
    benefit: 'benefit_4',
    notice: '精准推荐成功',
    then: 'board',
    lights: 'post',
  },
  board: {
    question: '解锁后此职位将按天消耗招工看板权益，可通过招工列表切换职位查看招工数据，请确认是否解锁？',
    send: ({ id }) => api.activity.open_board({ job_position_id: id }),
    benefit: 'benefit_7',
    notice: '招工看板解锁成功',
    then: 'stay',
    lights: 'post',
  },
  close: {
    question: '确定要关闭职位吗？',
    send: ({ id }) => api.work.closePosition({ pid: id }),
    notice: '职位已关闭',
    takesAway: true,
    then: 'stay',
    lights: 'first',
    event: 'click_job_close',
  },
  republish: {
    question: '确定要重新发布职位吗？',
    send: ({ id }) => api.work.rePublish({ id, status: 1 }),
    notice: '重新发布成功！',
    takesAway: true,
    then: 'board',
    lights: 'first',
  },
} satisfies Record<string, PostAction>

export type ActionName = keyof typeof actions
