import { config } from '@/config'
import { readStored, writeStored } from '@/storage/storage'
import { welcomeMember } from '@/storage/user'
import { ApiFailure } from './failure'
import { background } from './platform'

export interface CollectEvent {
  event_name?: string
  page_id?: string
  page_name?: string
  /** Milliseconds; sent as whole seconds. */
  visit_time?: number
  /** Milliseconds until the page was ready: makes a "page_view" the page's opening, not its end. */
  loading_time?: number
  /** Seconds spent on the page, with two decimals. */
  retention_time?: string
  member_id?: string | number
  [field: string]: unknown
}

interface PageView {
  page_id?: string
  page_name?: string
  /** 1 for a step that leaves the app: camera, dialler, map, share sheet. */
  isOut?: 0 | 1
}

declare module '@/storage/storedKeys' {
  interface StoredKeys {
    pageViewList: PageView[]
  }
}

const seenPages = (): PageView[] => readStored('pageViewList') ?? []

/** Adds to the stored list of pages and outward steps since the start. */
export function pageViewPush({ page_id, page_name = '', isOut = 0 }: PageView) {
  writeStored('pageViewList', [...seenPages(), { page_id, page_name, isOut }])
}

/** Posts an event of a logged-in member, completed with who, where and when. */
export async function collectSave(event: CollectEvent = {}) {
  const token = readStored('token')
  if (!token) return

  const completed = withPlace(withPage(withoutPhones(event)))
  completed.member_id ||= await memberId(token)
  const { statusCode, data } = await uni.request({ url: config.COL_BASE_URL, method: 'POST', data: completed })
  const { code = 0, message = '' } = (data || {}) as { code?: number; message?: string }
  if (statusCode !== 200 || Number(code) !== 200) throw new ApiFailure(Number(code), message, data, false)
  return data
}

/** Texts that members write, and that an event quotes, may name one. */
const withoutPhones = (event: CollectEvent): CollectEvent =>
  JSON.parse(JSON.stringify(event), (_, value) => (typeof value === 'string' ? value.replace(/\b1[3-9]\d{9}\b/g, '') : value))

/** Everything about the page is settled at once: the member may be elsewhere when the event leaves. */
function withPage(event: CollectEvent): CollectEvent {
  const page_id = event.page_id || getCurrentPages().pop()?.route || ''
  const isView = event.event_name === 'page_view'
  const isOpening = event.loading_time != null
  if (isView && isOpening) pageViewPush({ page_id, page_name: event.page_name })

  const page_name = event.page_name || seenPages().find((page) => page.page_id === page_id)?.page_name
  return {
    ...event,
    page_id,
    page_name,
    ...(event.visit_time && { visit_time: Math.floor(event.visit_time / 1000) }),
    ...(isView && { devLog: `${isOpening ? '进入' : '离开'} ${page_id}  ${page_name ?? ''}` }),
  }
}

function withPlace(event: CollectEvent): CollectEvent {
  const place = readStored('locCityId')
  if (!place) return event
  const { provinceId, cityId, districtId } = place
  return { ...event, initProvinceId: provinceId, initCityId: cityId, initDistrictId: districtId }
}

let asking: { token: string; id: Promise<string | number> } | undefined

/** Events raised together before the id is known share one question. */
function memberId(token: string) {
  const stored = readStored('member_id')
  if (stored) return stored
  if (asking?.token !== token) asking = { token, id: askMemberId(token) }
  return asking.id
}

async function askMemberId(token: string) {
  try {
    const { result } = await background.common.userInfo.post({ token })
    const id = result?.member_id || ''
    if (id && readStored('token') === token) welcomeMember(id)
    return id
  } finally {
    asking = undefined
  }
}
