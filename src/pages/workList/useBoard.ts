import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { readPage } from '@/api/answers'
import { quietly, together } from '@/api/failure'
import { track } from '@/api/track'
import { loadAreas } from '@/app/areas'
import { roleOf, roles } from '@/components/recruit/roles'
import { readStored } from '@/storage/storage'
import { useLocStore } from '@/store/loc'
import { useStatusStore, type RoleNumber } from '@/store/status'
import type { WorkType } from '@/utils/workTypes'
import { emptyFilter, NEAREST, SUBCONTRACT_ZONE, type BoardFilter, type WorkerChoice } from './boardQuery'
import { cityOfPost } from './postCity'
import { useBoardArea } from './useBoardArea'
import { boardId, useBoardLists } from './useBoardLists'
import { useBoardTabs, type PostTab } from './useBoardTabs'
import { fixedZones, type Zone } from './zones'

/** The state of the board: role, area, tabs and filters, and the list that follows from them. */
export function useBoard() {
  const store = useStatusStore()
  const loc = useLocStore()
  const role = computed(() => roleOf(store.recruitId))
  const traits = computed(() => roles[role.value])
  const pageId = computed(() => boardId(role.value))

  const filter = reactive(emptyFilter())
  const area = useBoardArea(filter)
  const { jobTabs, postTabs, loadJobTabs, loadPostTabs } = useBoardTabs()
  const zones = shallowRef<Zone[]>(fixedZones)

  const { jobs, workers, asked } = useBoardLists(filter, role)
  const list = computed(() => (traits.value.lists === 'jobs' ? jobs : workers))

  /** Whom the list was asked for. */
  let shownFor: { role: RoleNumber; token: string | undefined } | undefined
  /** Counts the tabs that the member has tapped: each outdoes one that a page has named before. */
  let choices = 0
  let sorts = 0
  /** The order that was tapped last waits for the member's place. */
  const isLocating = ref(false)

  function reload(ready?: Promise<unknown>) {
    shownFor = { role: role.value, token: readStored('token') }
    return list.value.reload(ready)
  }

  /** Puts a zone chip out, with the work type that it had set. */
  function leaveZone() {
    if (filter.zone !== null) filter.work_id = ''
    filter.zone = null
  }

  function lightJob({ id }: { id: number | '' }) {
    jobTabs.lit = id
    filter.zone = null
    filter.work_id = String(id)
  }

  /** Resolves once the area is that of the post. */
  async function lightPost(post: PostTab) {
    postTabs.lit = post.id
    filter.zone = null
    filter.job_type_id = post.work_ids
    if (!post.id) return
    await quietly(loadAreas())
    const city = cityOfPost(post)
    if (city && role.value === 2 && postTabs.lit === post.id) area.pick(2, [city])
  }

  function chooseZone(zone: Zone) {
    const lit = filter.zone === zone.id
    jobTabs.lit = ''
    filter.zone = lit ? null : zone.id
    if (lit) filter.work_id = ''
    else if (zone.id !== SUBCONTRACT_ZONE) {
      filter.work_id = String(zone.id)
      track({ event_name: 'click_recommend_position', page_id: pageId.value })
    }
    reload()
  }

  async function loadZones() {
    if (zones.value.length > fixedZones.length) return
    zones.value = [...fixedZones, ...readPage(await api.work.recommendPosition()).rows]
  }

  /** Lights the wanted tab, or the first when the lit one has gone; answers whether the list must follow. */
  async function settleTabs(wanted: number) {
    const job = jobTabs.find(wanted)
    const post = postTabs.find(wanted)
    const isOther = {
      1: filter.zone === null && String(job.id) !== filter.work_id,
      2: post.work_ids !== filter.job_type_id,
      3: false,
    }[role.value]
    if (!wanted && !isOther) return false
    if (role.value === 1) lightJob(job)
    if (role.value === 2) await lightPost(post)
    return true
  }

  /** Builds the tabs anew and answers the resume. `wanted` is the tab that another page has named, by its id. */
  async function refreshTabs(wanted = 0) {
    const before = choices
    const loaded = together([loadJobTabs(), role.value === 2 && loadPostTabs()])
    const settled = loaded.then(() => settleTabs(choices === before ? wanted : 0))
    // A list that waits for its tab shows no other one first.
    if (wanted) reload(settled.catch(() => {}))
    else if (await settled) reload()
    const [resume] = await loaded
    return resume
  }

  return {
    role,
    traits,
    pageId,
    filter,
    area,
    jobTabs,
    postTabs,
    zones,
    list,
    jobs,
    workers,
    asked,
    isLocating,
    reload,
    /**
     * Asks for the list when it isn't there yet, or is another's: pages change the role, and the area of one that
     * they lead to; and what a member has seen and marked differs from what a guest has. A tab that a page has
     * named brings its own list.
     */
    catchUp({ isLed = false, namesTab = false } = {}) {
      if (isLed || shownFor?.role !== role.value) {
        leaveZone()
        area.restore(role.value)
      } else if (shownFor.token === readStored('token')) return
      if (!namesTab) reload()
    },
    /** The place of the member is known: the list moves there unless they have picked an area. */
    followPlace() {
      const { area_id } = filter
      area.restore(role.value)
      if (isLocating.value) return
      if (filter.area_id !== area_id) reload()
      // Distances count from it.
      else if (role.value !== 2) jobs.renew()
    },
    chooseZone,
    loadZones,
    refreshTabs,

    chooseJobTab(index: number) {
      choices++
      lightJob(jobTabs.list[index]!)
      reload()
    },
    choosePost(index: number) {
      choices++
      reload(lightPost(postTabs.list[index]!))
    },
    switchRole(next: RoleNumber) {
      leaveZone()
      store.setRecruitId(next)
      area.switchRole(next)
      reload()
    },
    /** The nearest posts need the member's place: until it is found, the list and its order stay. */
    async sort(order: BoardFilter['order'], locate: () => Promise<unknown>) {
      const mine = ++sorts
      isLocating.value = order === NEAREST && !loc.isHere
      if (isLocating.value) {
        const isFound = await locate().then(
          () => true,
          () => false,
        )
        if (mine !== sorts) return
        isLocating.value = false
        if (!isFound) return
      }
      filter.order = order
      reload()
    },
    filterWorkers(choice: WorkerChoice) {
      Object.assign(filter, choice)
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
