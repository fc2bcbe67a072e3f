import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { loadAreas } from '@/app/areas'
import { isLoggedIn } from '@/app/session'
import { roleOf, roles } from '@/components/recruit/roles'
import { track } from '@/api/track'
import { useIndexStore, type RoleNumber } from '@/store/indexStore'
import { parseChineseAddress } from '@/utils/address'
import { findIdByName } from '@/utils/areas'
import { readStored } from '@/utils/storage'
import { dateTime } from '@/utils/time'
import type { WorkType } from '@/utils/workTypes'
import { emptyFilter, SUBCONTRACT_ZONE, type BoardFilter, type WorkerChoice } from './boardQuery'
import { useBoardArea } from './useBoardArea'
import { boardId, useBoardLists } from './useBoardLists'
import { useBoardTabs } from './useBoardTabs'
import { fixedZones, type Zone } from './zones'

/** The state of the board: role, area, tabs and filters, and the list that follows from them. */
export function useBoard() {
  const store = useIndexStore()
  const role = computed(() => roleOf(store.recruitId))
  const traits = computed(() => roles[role.value])
  const pageId = computed(() => boardId(role.value))

  const filter = reactive(emptyFilter())
  const area = useBoardArea(filter)
  const tabs = useBoardTabs()
  const jobTab = ref(0)
  const postTab = ref(0)
  /** The first tab stands in while the lit one has gone. */
  const post = computed(() => tabs.postTabs.value[postTab.value] ?? tabs.postTabs.value[0]!)
  const zones = shallowRef<Zone[]>(fixedZones)
  /** End of the resume's pin to the top, in words. */
  const pinnedUntil = ref('')

  const { jobs, workers, asked } = useBoardLists(filter, role)

  /** Whom the list was asked for. */
  let shownFor = { role: role.value, token: readStored('token') }

  function reload(ready?: Promise<unknown>) {
    shownFor = { role: role.value, token: readStored('token') }
    const list = traits.value.lists === 'jobs' ? jobs : workers
    return list.reload(ready)
  }

  /** Puts a zone chip out, with the work type that it had set. */
  function leaveZone() {
    if (filter.zone !== null) filter.work_id = ''
    filter.zone = null
  }

  function chooseJobTab(index: number) {
    jobTab.value = index
    filter.zone = null
    filter.work_id = String(tabs.jobTabs.value[index]!.job_type_id)
    reload()
  }

  function choosePost(index: number) {
    postTab.value = index
    filter.zone = null
    filter.job_type_id = post.value.work_ids
    return reload(index > 0 ? goToPostCity() : undefined)
  }

  /** Workers are looked for in the post's whole city. */
  async function goToPostCity() {
    const tree = await loadAreas().catch(() => [])
    const { address, city_value, city_text } = post.value
    const { province = '' } = parseChineseAddress(address)
    const place = findIdByName(tree, province, city_value, city_text)
    if (!place || role.value !== 2) return
    area.pick(2, [
      {
        province,
        city: place.cityName,
        county: '',
        area_name: `全${place.cityName}`,
        area_id: place.cityId,
        province_id: place.provinceId,
        city_id: '',
        county_id: '',
        area_deep: 2,
        area_parent_id: place.provinceId,
      },
    ])
  }

  function chooseZone(zone: Zone) {
    const lit = filter.zone === zone.id
    jobTab.value = 0
    filter.zone = lit ? null : zone.id
    if (lit) filter.work_id = ''
    else if (zone.id !== SUBCONTRACT_ZONE) {
      filter.work_id = String(zone.id)
      track({ event_name: 'click_recommend_position', page_id: pageId.value })
    }
    reload()
  }

  async function loadZones() {
    const { result } = await api.work.recommendPosition()
    zones.value = [...fixedZones, ...result]
  }

  async function loadPin() {
    if (!isLoggedIn()) return (pinnedUntil.value = '')
    const { result } = await api.index.countdown()
    pinnedUntil.value = result?.resume ? dateTime(result.resume) : ''
  }

  /** Rebuilds the tabs and keeps the lit one, unless another is wanted: by its id, or the first one by -1. */
  async function refreshTabs(wanted = 0) {
    loadPin().catch(() => (pinnedUntil.value = ''))
    return role.value === 2 ? refreshPostTabs(wanted) : refreshJobTabs(wanted)
  }

  async function refreshJobTabs(wanted: number) {
    const resume = await tabs.loadJobTabs()
    if (role.value !== 1) {
      if (wanted) reload()
      return resume
    }
    const all = tabs.jobTabs.value
    const index = all.findIndex((tab) => String(tab.job_type_id) === (wanted ? String(wanted) : filter.work_id))
    if (wanted) chooseJobTab(wanted > 0 ? Math.min(index > 0 ? index : 1, all.length - 1) : 0)
    else if (filter.zone !== null) return resume
    else if (index >= 0) jobTab.value = index
    else chooseJobTab(0)
    return resume
  }

  async function refreshPostTabs(wanted: number) {
    const chosen = post.value.id
    await tabs.loadPostTabs()
    const all = tabs.postTabs.value
    const index = all.findIndex((tab) => tab.id === (wanted || chosen))
    if (wanted) await choosePost(wanted > 0 ? Math.min(index > 0 ? index : 1, all.length - 1) : 0)
    else if (all[index]?.work_ids === filter.job_type_id) postTab.value = index
    else await choosePost(Math.max(index, 0))
    return tabs.loadJobTabs()
  }

  return {
    role,
    traits,
    pageId,
    filter,
    area,
    ...tabs,
    jobTab,
    postTab,
    post,
    zones,
    asked,
    pinnedUntil,
    jobs,
    workers,
    reload,
    /** Other pages change the role too; and what a member has seen and marked differs from what a guest has. */
    catchUp() {
      if (shownFor.role !== role.value) {
        leaveZone()
        area.restore(role.value)
      } else if (shownFor.token === readStored('token')) return
      reload()
    },
    chooseJobTab,
    choosePost,
    chooseZone,
    loadZones,
    refreshTabs,

    switchRole(next: RoleNumber) {
      leaveZone()
      store.setRecruitId(next)
      area.switchRole(next)
      reload()
    },
    sort(order: BoardFilter['order']) {
      filter.order = order
      reload()
    },
    filterWorkers({ ageList, job_realName, job_sex }: WorkerChoice) {
      Object.assign(filter, { member_age: ageList, is_real_name: job_realName, member_sex: job_sex })
      reload()
    },
    filterTypes(types: WorkType[]) {
      leaveZone()
      filter.types = types
      reload()
    },
  }
}

export type Board = ReturnType<typeof useBoard>
