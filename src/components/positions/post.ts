import type { OwnPostRow, PostWorkType } from '@/api/types/jobs'
import type { IconName } from '@/components/icons'
import { jobTitle } from '@/components/recruit/rows'
import { getTypeByValue } from '@/utils/recruitDict'
import { timeOf } from '@/utils/time'

export const REJECTED = 0
export const OPEN = 1
export const CLOSED = 2
export const WAITING = 3
const SUBCONTRACT = 2

const typeNames = ({ jpt }: Pick<OwnPostRow, 'jpt'>) => (jpt ?? []).map(({ type_name }) => type_name)

/** "济南市历下区招钢筋工,木工" */
export const postTitle = (post: OwnPostRow, names = typeNames(post).join(',')) =>
  jobTitle({ ...post, is_self: 0, position_name: '', type_name: names })

/** The role in which a post is edited and promoted: 2 a job, 3 a subcontract. */
export const roleOfPost = ({ position_type }: Pick<OwnPostRow, 'position_type'>) => (position_type === SUBCONTRACT ? 3 : 2)

/** "300 - 380元/日 | 3-5人 | 5-14天" */
export function termsOf({ start_salary, end_salary, unit, people_num, duration }: PostWorkType) {
  const per = getTypeByValue('unit', unit)
  const pay = end_salary ? `${start_salary} - ${end_salary}元${per && `/${per}`}` : ''
  return [pay, getTypeByValue('people_num', people_num), getTypeByValue('duration', duration)].filter(Boolean).join(' | ')
}

export interface Note {
  icon: IconName
  text: string
  urgent?: boolean
  /** Leads to the editor. */
  step?: string
}

/** What the owner should know about a post under the tab that it is listed in. */
export function notesOf(post: OwnPostRow, tab: number, now = Date.now()): Note[] {
  const status = post.status
  const until = timeOf(post.expire_time)
  const isPromoted = until !== undefined && until.valueOf() > now
  const notes: (Note | false)[] = [
    tab === OPEN &&
      status === OPEN &&
      !isPromoted &&
      Boolean(post.p_info) && {
        icon: 'crew',
        text: `多个工人想知道${post.p_info}`,
        step: '去完善',
      },
    tab === OPEN &&
      status === OPEN &&
      isPromoted && {
        icon: 'clock',
        text: `加急将在${until.format('YYYY年MM月DD日')}失效，失效后曝光率会降低`,
        urgent: true,
      },
    tab === CLOSED && Boolean(post.failureTxt) && { icon: 'report', text: `失效原因：${post.failureTxt}`, urgent: true },
    status === CLOSED && Boolean(post.reason) && { icon: 'info', text: `关闭原因：${post.reason}` },
  ]
  return notes.filter((note) => note !== false)
}
