import type { OwnPost, PositionType, PostForm, PostWorkTypeForm } from '@/api/types/jobs'
import type { Id } from '@/api/types/values'
import { fullAddress, type Place } from '@/components/place/place'
import { advancedRemoveDuplicates, parseChineseAddress } from '@/utils/address'
import type { ChosenArea } from '@/utils/areas'
import { getTypeByValue, NEGOTIABLE } from '@/utils/recruitDict'
import type { WorkType } from '@/utils/workTypes'

type Terms = Pick<PostWorkTypeForm, 'method' | 'start_salary' | 'end_salary' | 'unit' | 'people_num' | 'duration'>

/** A work type of a post; one just picked has no terms yet. */
export interface PostType extends WorkType, Partial<Terms> {
  /** Where the picker's tree has it: category, group, type. */
  activeIndex?: number
  index_?: number
  indexs_?: number
  job_parent?: number
  /** Of the stored row. */
  type_id?: Id
}

/** A post as the forms edit it. */
export interface PostDraft {
  position_type: PositionType
  place?: Place
  /** The place written out. */
  address: string
  types: PostType[]
  text: string
  /** The description that the app has written last. The member's own is any other. */
  hidden_title: string
  mobile: string
  /** Contact name. */
  name: string
  /** Project of a subcontract. */
  position_name: string
  /** Province from which it was written. */
  user_adress: string
  company_id: Id
  /** How long it is to stay, by the name of the server's option. */
  failure_name: string
  /** What was written for the kind that isn't shown. */
  other: ReturnType<typeof emptyBody>
}

/** What belongs to a post of one kind alone. */
const emptyBody = () => ({
  place: undefined as Place | undefined,
  address: '',
  types: [] as PostType[],
  text: '',
  hidden_title: '',
  position_name: '',
})

export const emptyPost = (): PostDraft => ({
  ...emptyBody(),
  position_type: 1,
  mobile: '',
  name: '',
  user_adress: '',
  company_id: '',
  failure_name: '',
  other: emptyBody(),
})

/** Turns to the other kind, with what was written for it before. */
export function switchKind(draft: PostDraft) {
  const { place, address, types, text, hidden_title, position_name, other } = draft
  draft.position_type = draft.position_type === 1 ? 2 : 1
  Object.assign(draft, emptyBody(), other, { other: { place, address, types, text, hidden_title, position_name } })
}

/** "200 - 300元/日 | 日结", "面议" */
export function payText({ method, start_salary, end_salary, unit }: Partial<Terms>) {
  const way = getTypeByValue('method', method)
  const range = [start_salary, end_salary].filter(Boolean).join(' - ')
  if (method === NEGOTIABLE || !range) return way
  return `${range}元/${getTypeByValue('unit', unit)} | ${way}`
}

const termTexts = (type: PostType) => [
  payText(type),
  getTypeByValue('people_num', type.people_num),
  getTypeByValue('duration', type.duration),
]

/** The first work type that still lacks terms. */
export const openType = (types: PostType[]) => types.find((type) => !termTexts(type).every(Boolean))

export const typeNames = (types: WorkType[]) => types.map(({ job_name }) => job_name).join('、')

/** "济南市历下区招钢筋工、木工" */
const titleOf = ({ place, types }: PostDraft) => `${[...new Set([place?.city, place?.district])].join('')}招${typeNames(types)}`

/** Writes the description after a change of place or types, unless the member has written one. */
export function retitle(draft: PostDraft) {
  const title = draft.types.length ? titleOf(draft) + (draft.position_type === 2 ? '分包' : '') : ''
  if (draft.text === draft.hidden_title) draft.text = title
  draft.hidden_title = title
}

export function moveTo(draft: PostDraft, place: Place) {
  draft.place = place
  draft.address = fullAddress(place)
  retitle(draft)
}

const workRow = (type: PostType) => ({
  method: type.method ?? '',
  start_salary: type.start_salary ?? '',
  end_salary: type.end_salary ?? '',
  unit: type.unit ?? '',
  people_num: type.people_num ?? '',
  duration: type.duration ?? '',
  type_name: type.job_name,
  work_id: type.id,
  active_index: type.activeIndex ?? 0,
  index: type.index_ ?? 0,
  indexs: type.indexs_ ?? 0,
  job_parent: type.job_parent ?? 0,
  text: termTexts(type).filter(Boolean).join(' | '),
  type_id: type.type_id,
})

/** The draft as the server takes it. */
export const postForm = (draft: PostDraft): PostForm => ({
  address: draft.address,
  lng: draft.place?.lng ?? '',
  lat: draft.place?.lat ?? '',
  text: draft.text || titleOf(draft),
  city_text: draft.place?.district ?? '',
  city_value: draft.place?.city ?? '',
  mobile: draft.mobile,
  position_name: draft.position_name,
  name: draft.name,
  area_id: draft.place?.area_id ?? '',
  work: JSON.stringify(draft.types.map(workRow)),
  position_type: draft.position_type,
  user_adress: draft.user_adress,
  hidden_title: draft.hidden_title,
})

const storedType = (row: OwnPost['position_type'][number]): PostType => ({
  id: row.work_id,
  job_name: row.type_name,
  activeIndex: row.active_index,
  index_: row.index,
  indexs_: row.indexs,
  job_parent: row.job_parent,
  type_id: row.id,
  method: row.method,
  start_salary: row.start_salary,
  end_salary: row.end_salary,
  unit: row.unit,
  people_num: row.people_num,
  duration: row.duration,
})

/** A stored post, opened for editing. */
export function draftOf({ position, position_type }: OwnPost): PostDraft {
  const address = position.address || ''
  return {
    position_type: position.position_type === 2 ? 2 : 1,
    place: address
      ? {
          name: address,
          address: '',
          province: parseChineseAddress(address).province ?? '',
          city: position.city_value,
          district: position.city_text,
          province_id: position.economize_area_id,
          city_id: position.urban_area_id,
          area_id: position.area_id as number,
          lng: position.lng,
          lat: position.lat,
        }
      : undefined,
    address: advancedRemoveDuplicates(address),
    types: (position_type ?? []).map(storedType),
    // Line breaks travel as this sign.
    text: (position.text || '').replace(/↵/g, '\n'),
    hidden_title: position.hidden_title || '',
    mobile: position.mobile || '',
    name: position.name || '',
    position_name: position.position_name || '',
    user_adress: position.user_adress || '',
    company_id: position.company_id || '',
    failure_name: position.failure_name || '',
    other: emptyBody(),
  }
}

/** Of what the collector wants to hear when an edit changes it. */
const watched = [
  'address',
  'area_id',
  'lng',
  'lat',
  'text',
  'city_text',
  'city_value',
  'mobile',
  'name',
  'position_type',
  'position_name',
  'user_adress',
  'work',
] as const

/** The watched fields that an edit changes, before and after. Of the phone number it only hears that it has changed. */
export function changesOf(before: PostForm, after: PostForm) {
  const keys = watched.filter((key) => before[key] !== after[key])
  const fieldsOf = (form: PostForm) => Object.fromEntries(keys.filter((key) => key !== 'mobile').map((key) => [key, form[key]]))
  return { keys, before: fieldsOf(before), after: fieldsOf(after) }
}

/** The post's district as the job board's filter; its city while the tree lacks the district. */
export function boardArea({ province, city, district, ...ids }: Place): ChosenArea | undefined {
  const { province_id, city_id, area_id } = ids
  if (!city_id) return
  const above = { province, city, province_id: province_id || undefined, city_id }
  return area_id
    ? { ...above, county: district, county_id: area_id, area_id, area_name: district, area_parent_id: city_id, area_deep: 3 }
    : { ...above, area_id: city_id, area_name: city, area_parent_id: province_id || undefined, area_deep: 2 }
}
