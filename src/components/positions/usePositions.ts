import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { FAILED } from '@/api/failure'
import { track } from '@/api/track'
import type { OwnPostRow } from '@/api/types/jobs'
import type { BenefitCounts } from '@/api/types/rewards'
import { isLoggedIn, requireLogin } from '@/app/session'
import { usePagedList } from '@/composables/lists/usePagedList'
import { whenShown } from '@/composables/records/useChanges'
import { useSideLoad } from '@/composables/records/useSideLoad'
import { leaveWord, noteTopPage, openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { writeStored } from '@/storage/storage'
import { useStatusStore } from '@/store/status'
import { actions, type ActionName, type PostAction } from './actions'
import type { Look } from './looks'
import { roleOfPost } from './post'

const names = ['', '正在招', '停止招聘', '待开放']
const states = ['', '正在招聘', '停止招聘', '待开放']
const EMPLOYER = 2

/** The employer's posts by their state, and what can be done with them. */
export function usePositions({ tabs, earnAt, republish }: Look) {
  const store = useStatusStore()
  const tab = ref(0)
  const status = computed(() => tabs[tab.value]!)
  const counts = ref<Record<number, number>>()
  const benefits = ref<BenefitCounts>()

  const list = usePagedList<OwnPostRow>(
    async (page) => {
      if (!isLoggedIn()) return { rows: [], total: 0 }
      const query = { page, pageSize: 999, status: status.value, position_type: '1,2' } as const
      return readPage(await api.work.getJobListing(query))
    },
    { pageSize: 999, key: ({ id }) => id },
  )

  const loadCounts = useSideLoad(async () => {
    const { rows } = readPage(await api.work.getJobListingCount({ position_type: '1,2' }))
    counts.value = Object.fromEntries(rows.map((row) => [row.status, row.count]))
  })
  const loadBenefits = useSideLoad(async () => {
    benefits.value = readRecord(await api.activity.my_benefit_count())
  })

  function load() {
    list.renew()
    if (!isLoggedIn()) return
    loadCounts()
    loadBenefits()
  }
  whenShown(load)

  async function chooseTab(index: number) {
    tab.value = index
    loadCounts()
    const chosen = status.value
    await list.reload()
    if (status.value !== chosen || list.failure) return
    track({
      event_name: 'job_status_change',
      clean_data: [{ type: '解包', fields: ['job_position_ids => job_position_ids'] }],
      job_position_ids: list.rows.map(({ id }) => id),
      position_open_state: states[chosen],
    })
  }

  async function offerBenefits(route: Route) {
    const content = '您暂未获得此权益，参加活动即可获得'
    const joins = await confirm({ title: '温馨提示', content, confirmText: '立即参加', cancelText: '关闭' })
    if (joins && requireLogin(route)) openPage(route)
  }

  function leadOn({ then, lights }: PostAction, post: OwnPostRow) {
    if (then === 'messages') {
      writeStored('messageTab', 'lt')
      return openPage('pages/message/index')
    }
    store.setRecruitId(EMPLOYER)
    const query = { refreshTab: lights === 'post' ? post.id : -1 }
    if (then === 'board') return openPage(HOME, query)
    leaveWord(HOME, query)
    load()
  }

  async function act(name: ActionName, post: OwnPostRow) {
    const action: PostAction = actions[name]
    const isOnTop = noteTopPage()
    if (action.benefit) {
      if (!benefits.value) await loadBenefits()
      if (!benefits.value) return toast(FAILED)
      if (!benefits.value[action.benefit]) return offerBenefits(earnAt)
    }
    const question = (name === 'republish' && republish) || action.question
    if (!isOnTop() || !(await confirm({ content: question }))) return
    try {
      await withLoading('加载中...', () => action.send(post))
    } catch (error) {
      // The post, or the benefits, are no longer what the page shows.
      load()
      throw error
    }
    if (action.event) track({ event_name: action.event, job_position_id: post.id })
    if (action.takesAway) list.remove(({ id }) => id === post.id)
    toast(action.notice)
    if (isOnTop()) leadOn(action, post)
  }

  const checking = ref(false)

  async function publish() {
    if (checking.value || !requireLogin()) return
    checking.value = true
    const isOnTop = noteTopPage()
    try {
      const { result } = await api.index.is_create_position()
      if (!isOnTop()) return
      if (result?.is_create) openPage('recruit/hireEmployees/index', { position_type: store.recruitId === 3 ? 2 : 1 })
      else offerBenefits('meinfo/activityCenter/index')
    } finally {
      checking.value = false
    }
  }

  return reactive({
    list,
    tab,
    status,
    benefits,
    checking,
    tabs: computed(() => tabs.map((each) => ({ name: names[each] + (counts.value ? `(${counts.value[each] ?? 0})` : '') }))),
    chooseTab,
    act,
    publish,
    edit(post: OwnPostRow) {
      track({ event_name: 'lick_info_improve', p_info: post.p_info })
      openPage('recruit/hireEmployees/index', { id: post.id, occupationType: roleOfPost(post) })
    },
    /** Who has looked at the post (0), or contacted about it (1). */
    openVisits(post: OwnPostRow, type: 0 | 1) {
      if (!requireLogin()) return
      track({ event_name: type ? 'click_job_contact' : 'click_job_view', job_position_id: post.id })
      openPage('recruit/positionManagement/viewList', { type, id: post.id })
    },
  })
}

export type Positions = ReturnType<typeof usePositions>
