import { computed, ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { quietly, together } from '@/api/failure'
import { track } from '@/api/track'
import type { Task, TaskBenefit } from '@/api/types/tasks'
import { inviteCard, shareKinds, shareToMoments, type ShareKind } from '@/components/rewards/invite'
import { whenAnswerLost } from '@/composables/records/useChanges'
import { useRecord, useSideRecord } from '@/composables/records/useRecord'
import { useSideLoad } from '@/composables/records/useSideLoad'
import { sendCard } from '@/composables/sharing/useShare'
import { leaveWord, openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import { PUSH, requestAppPermission } from '@/platform/permission'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { useStatusStore } from '@/store/status'
import { useUserStore } from '@/store/user'
import { nowSeconds } from '@/utils/time'
import { taskRows, type TaskRow } from './tasks'

const PUSH_TASKS = [26, 28]
const IDENTITY_TASKS = [30, 31]
const MOMENTS_TASKS = [38, 39]
const INVITE_TASKS = [33, 34]

interface Options {
  showService: () => void
  claimed: (benefits: TaskBenefit[]) => void
}

/** The tasks of the member's role, and what each one's button does. */
export function useTasks({ showService, claimed }: Options) {
  const store = useStatusStore()
  const user = useUserStore()
  const side = () => (store.recruitId === 1 ? 1 : 2)

  /** Of the last task that shared something; the page's own shares go on with it. */
  const shareKind = ref<ShareKind>('')
  const current = ref(0)
  const draws = ref<number>()
  let hasCheckedPush = false
  let isClaiming = false

  const lists = useRecord(
    async (type: 1 | 2) => {
      const ask = (is_new: 0 | 1) => api.me.inviter_list_new({ status: 3, type, is_new })
      const [newcomer, daily] = await together([ask(1), ask(0)])
      return { newcomer: newcomer.result || [], daily: daily.result || [] }
    },
    () => checkPush(false),
  )
  const rows = (tasks: Task[] = []) => taskRows(tasks, user.isRealName)
  const newcomer = computed(() => rows(lists.data?.newcomer).filter(({ isClaimed }) => !isClaimed))
  const daily = computed(() => rows(lists.data?.daily))

  const today = useSideRecord(async (type: 1 | 2) =>
    readRecord(await api.me.get_activity_benefits({ activity_id: type === 1 ? 11 : 12, type: 1 })),
  )
  /** Draws are granted for the day's login. */
  const loadDraws = useSideLoad(async () => {
    await api.index.login_activity()
    draws.value = (await api.index.get_lottery_count()).result?.count || 0
  })

  function load() {
    lists.renew(side())
    today.renew(side())
    loadDraws()
  }

  whenAnswerLost(() => lists.renew(side()))

  async function record(activity_id: number) {
    await api.me.activity_join({ activity_id })
    lists.renew(side())
  }

  async function checkPush(wanted: boolean) {
    if (!wanted && hasCheckedPush) return
    // Who was asked may come back from the system's settings.
    hasCheckedPush = !wanted
    const task = lists.data?.newcomer.find(({ id }) => PUSH_TASKS.includes(id))
    if (!task || task.share_time) return
    const answer = await requestAppPermission({ permissionID: PUSH, checkOnly: !wanted })
    if (answer === 1) quietly(record(task.id))
  }

  async function claim({ id, benefit }: Task) {
    if (isClaiming) return
    isClaiming = true
    try {
      await withLoading('领取中', () => api.me.get_benefit({ activity_id: id }))
      if (benefit?.length) claimed(benefit)
      else toast('领取成功')
      lists.renew(side())
    } finally {
      isClaiming = false
    }
  }

  /** Resolves to whether it was sent. */
  async function share({ activity_name }: Task, kind: ShareKind) {
    shareKind.value = kind
    const isMoments = activity_name.includes('朋友圈')
    const sharing_type = isMoments ? 4 : activity_name.includes('群') ? 3 : activity_name.includes('好友') ? 2 : 1
    track({ event_name: 'trigger_sharing', page_name: '任务中心', submission_time: nowSeconds(), sharing_type })
    return isMoments ? shareToMoments(kind) : sendCard(inviteCard(kind))
  }

  function browse() {
    leaveWord(HOME, { inPageChooseTab1: true })
    openPage(HOME)
  }

  async function helpByChat({ id }: Task) {
    showService()
    await record(id)
  }

  /** Friends who come by an invitation are counted instead. */
  async function shareAndCount(task: Task, kind: ShareKind) {
    if (await share(task, kind)) await record(task.id)
  }

  const actions: [ids: number[], act: (task: Task) => unknown][] = [
    [[24], () => openPage('meinfo/update/index/index')],
    [[25], () => openPage('recruit/myResume/index')],
    [[13, 16], helpByChat],
    [IDENTITY_TASKS, (task) => (user.isRealName ? claim(task) : openPage('meinfo/bindbankcard/bindbankcard'))],
    [PUSH_TASKS, () => checkPush(true)],
    [[14, 17], () => openPage('pages/gzh/gzh')],
    [[36, 37], (task) => shareAndCount(task, shareKinds.groupTask)],
    [INVITE_TASKS, (task) => share(task, store.recruitId)],
    [MOMENTS_TASKS, (task) => shareAndCount(task, shareKinds.momentsTask)],
    [[41], () => openPage('recruit/hireEmployees/index', { position_type: 1 })],
    [[15, 35], browse],
  ]

  function act({ task, isClaimed, isReady }: TaskRow) {
    if (isClaimed) return
    current.value = task.id
    if (isReady) return claim(task)
    return actions.find(([ids]) => ids.includes(task.id))?.[1](task)
  }

  /** The page itself was shared to a chat, which counts for the task that was tapped last. */
  function sharedToChat() {
    const isInvitation = INVITE_TASKS.includes(current.value)
    if (current.value && !isInvitation) quietly(record(current.value))
    return isInvitation ? 2 : [36, 37].includes(current.value) ? 3 : 1
  }

  function sharedToMoments() {
    const open = [...newcomer.value, ...daily.value].find(({ task, isClaimed }) => MOMENTS_TASKS.includes(task.id) && !isClaimed)
    quietly(record(open?.task.id ?? MOMENTS_TASKS[0]!))
  }

  return { lists, newcomer, daily, today, draws, shareKind, load, act, sharedToChat, sharedToMoments }
}
