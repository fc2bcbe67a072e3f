import type { JobInfo, OwnJobInfo, PostDetail, PostWorkType, RecruitingCompany } from '@/api/types/jobs'
import type { Id } from '@/api/types/values'
import { CLOSED } from '@/components/positions/post'
import { jobTitle, splitComma } from '@/components/recruit/rows'
import { distanceText } from '@/utils/distance'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'
import { timeOf, type Time } from '@/utils/time'

/** A post as its page shows it, to seekers or to its owner. */
export interface ShownPost extends PostDetail {
  /** The post's row for one work type: marks, calls and events name it. */
  type_id: Id
  /** Pay, headcount and duration are those of the post's first work type. */
  row?: PostWorkType
  types: string[]
  title: string
  company?: RecruitingCompany
  avatar: string
  sex: number
  /** Shown to its owner. */
  own: boolean
  /** The post is pinned to the top. */
  pinned: boolean
  favorite: boolean
  unsuitable: boolean
}

export const isClosed = ({ status }: Pick<ShownPost, 'status'>) => status === CLOSED

const OWN_TITLE = 6

type Poster = Pick<JobInfo, 'member_avatar' | 'member_sex' | 'type_name_list'>

const common = (post: PostDetail, row: PostWorkType | undefined, poster: Poster) => ({
  ...post,
  city_value: post.city_value ?? '',
  // A post for a whole city names no district.
  city_text: post.city_text ?? '',
  type_id: row?.id ?? '',
  row,
  types: splitComma(poster.type_name_list),
  title: jobTitle({ ...post, type_name: row?.type_name ?? '' }),
  avatar: poster.member_avatar,
  sex: poster.member_sex || 1,
})

export const publicPost = ({ info, list, company, expire_time, ...rest }: JobInfo): ShownPost => ({
  ...common(info, list?.[0], rest),
  own: false,
  company: company && !Array.isArray(company) && typeof company === 'object' ? company : undefined,
  pinned: Boolean(expire_time),
  favorite: Boolean(info.favorite),
  unsuitable: Boolean(info.unsuitable),
})

export const ownPost = ({ position, position_type, favorite, ...rest }: OwnJobInfo): ShownPost => ({
  ...common(position, position_type?.[0], rest),
  own: true,
  pinned: false,
  favorite: Boolean(favorite),
  unsuitable: false,
})

/** How the page, the poster and the share picture write a range of pay. */
const payStyles = {
  page: { dash: ' - ', one: '元', range: '元' },
  poster: { dash: '-', one: '', range: '元' },
  share: { dash: '-', one: '', range: '' },
}

/** "300 - 380元 / 日", or how the pay is settled when no sum is named. */
export function payText({ row }: ShownPost, style: keyof typeof payStyles = 'page') {
  if (!row) return ''
  const { method, start_salary, end_salary, unit } = row
  if (method === NEGOTIABLE || !Number(start_salary) || !Number(end_salary)) {
    return getTypeByValue('method', method)
  }
  const { dash, one, range } = payStyles[style]
  const isOne = Number(start_salary) === Number(end_salary)
  const sum = isOne ? start_salary + one : start_salary + dash + end_salary + range
  const per = getTypeByValue('unit', unit)
  return per ? `${sum} / ${per}` : sum
}

/** "日结", "人数 3-5人", "工期 5-14天" */
export function terms({ row }: ShownPost) {
  if (!row) return []
  const people = getTypeByValue('people_num', row.people_num)
  const duration = getTypeByValue('duration', row.duration)
  return [
    row.method === NEGOTIABLE ? '' : getTypeByValue('method', row.method),
    people && `人数 ${people}`,
    duration && `工期 ${duration}`,
  ].filter(Boolean)
}

export const publishedAt = (time: Time, withClock = true) =>
  timeOf(time)?.format(withClock ? 'YYYY年MM月DD日 HH:mm' : 'YYYY年MM月DD日') ?? ''

/** A post with a title of its own has a date without time. */
export const publishedText = ({ create_time, is_self }: ShownPost) => publishedAt(create_time, is_self !== OWN_TITLE)

export const contactName = ({ name, sex }: ShownPost) => name || (sex === 2 ? '女士' : '先生')

/** The description with its line breaks, which travel as "↵". */
export const description = ({ text }: ShownPost) => (text || '').replace(/↵/g, '\n')

/** "距您1.20km", "距您350m", '' while either end of the way is unknown. */
export function wayTo({ address, distance }: Pick<ShownPost, 'address' | 'distance'>) {
  const way = distanceText(distance * 1000)
  return way && address ? `距您${way}` : ''
}
