import dayjs from 'dayjs'
import type { Task } from '@/api/types/tasks'

/** Tasks that count up to a number. */
const limits: Record<number, number> = { 33: 3, 34: 3, 15: 5, 35: 5 }
const NEVER_LISTED = [42, 44]
const INVITATIONS = [33, 34]
const CARDS_PER_INVITATION = 3

/** The first word that the task's name holds gives its button. */
const buttons: [word: RegExp, label: string][] = [
  [/添加/, '立即添加'],
  [/下载/, '立即下载'],
  [/发布/, '立即发布'],
  [/上传/, '去上传'],
  [/转发/, '立即转发'],
  [/邀请/, '立即邀请'],
  [/浏览|查看/, '去浏览'],
  [/认证/, '去认证'],
  [/开启/, '去开启'],
  [/完善/, '去完善'],
  [/关注/, '去关注'],
]

export interface TaskRow {
  task: Task
  title: string
  reward: string
  label: string
  isClaimed: boolean
  /** Done, and its reward waits. */
  isReady: boolean
}

function isDone({ id, is_new, share_count, share_time }: Task, today: string) {
  if (!share_time) return false
  if (limits[id]) return share_count >= limits[id]
  return Boolean(is_new) || share_time.split(' ')[0] === today
}

function rewardText({ id, type, is_new, benefit }: Task) {
  const [reward] = benefit ?? []
  if (!reward?.benefit_name) return ''
  const { benefit_name, benefit_unit, count = 1 } = reward
  if (INVITATIONS.includes(id)) return `每邀请一位奖励${CARDS_PER_INVITATION}张${benefit_name}`
  if (type === 2 && is_new) return `价值15元的 ${benefit_name}*${count}`
  return `${benefit_name}*${benefit_unit === '小时' ? Math.floor(count / 24) : count}`
}

function toRow(task: Task, isRealName: boolean, today: string): TaskRow {
  const { id, share_count } = task
  const activity_name = task.activity_name ?? ''
  const limit = limits[id]
  const isClaimed = task.log_id > 0
  const isReady = !isClaimed && isDone(task, today)
  const word = buttons.find(([pattern]) => pattern.test(activity_name))?.[1] ?? '去完成'
  const open = word === '去认证' && isRealName ? '领取奖励' : word
  return {
    task,
    title: limit ? `${activity_name} (${Math.min(share_count || 0, limit)}/${limit})` : activity_name,
    reward: rewardText(task),
    label: isClaimed ? '已完成' : isReady ? '领取权益' : open,
    isClaimed,
    isReady,
  }
}

export const taskRows = (tasks: Task[], isRealName: boolean, today = dayjs().format('YYYY-MM-DD')) =>
  tasks.filter(({ id }) => !NEVER_LISTED.includes(id)).map((task) => toRow(task, isRealName, today))
