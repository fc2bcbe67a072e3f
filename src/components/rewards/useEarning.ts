import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import type { Prize, ShareDay } from '@/api/types/rewards'
import type { TaskBenefit } from '@/api/types/tasks'
import { openWxMoney } from '@/composables/payment/openWxMoney'
import { sendCard } from '@/composables/sharing/useShare'
import { openPage } from '@/navigation/navigate'
import { useStatusStore } from '@/store/status'
import { nowSeconds } from '@/utils/time'
import { benefitKinds } from './benefits'
import {
  earn,
  EMPLOYERS_WEEK,
  isShareOpen,
  nextAfter,
  nothingEarned,
  rewardOf,
  SEEKERS_WEEK,
  streak,
  WHOLE_WEEK,
  withAmounts,
  type Earning,
  type Step,
} from './earning'
import { greeted } from './greeted'
import { inviteCard, shareKinds, shareToMoments } from './invite'

const TITLE = '注册即领，抢最高66元现金红包！'
const CLOSING_MS = 500

/** The ways to share, with what events call them. */
const targets = {
  group: { kind: shareKinds.group, button: 1, sharing_type: 3 },
  moments: { kind: shareKinds.moments, button: 2, sharing_type: 4 },
  friend: { kind: shareKinds.friend, button: 3, sharing_type: 1 },
} as const

export type ShareTarget = keyof typeof targets

interface Options {
  /** The popup belongs to the task centre. */
  inTasks?: boolean
  /** Something was won or drawn. */
  changed?: () => void
}

/** Sharing the app for rewards: what the popup shows, and what happens in it. `EarnPopup` draws it. */
export function useEarning({ inTasks = false, changed = () => {} }: Options = {}) {
  const store = useStatusStore()
  const state = shallowRef<Earning>(nothingEarned)
  const progress = shallowRef<ShareDay[]>([])
  const drawing = ref(false)
  const week = () => (store.recruitId === 1 ? SEEKERS_WEEK : EMPLOYERS_WEEK)
  const step = (taken: Step) => void (state.value = earn(state.value, taken))

  async function readWeek() {
    const answer = readRecord(await api.index.share_activity_7d())
    progress.value = answer?.progress ?? []
    state.value = { ...state.value, day: answer?.day || 1 }
    return answer
  }

  /** Opens the share card unless today's share is done. Tells whether it has opened, or nothing when nobody knows. */
  async function offerShare() {
    const week = await readWeek()
    if (!week) return
    if (!isShareOpen(week)) return false
    greeted.add('week')
    step({ open: 'share' })
    return true
  }

  async function openBonus(benefits: TaskBenefit[]) {
    step({ open: 'won', activity: WHOLE_WEEK, benefits })
    const { message } = await api.index.continuous_completion_7d()
    if (!message && state.value.activity === WHOLE_WEEK) state.value = { ...state.value, hasBonus: true }
  }

  /** Reports today's share and opens what it has earned. */
  async function reportShare() {
    const { result } = await api.me.complete_activity({ activity_id: week() })
    const benefits = withAmounts(result?.benefits, result?.jobActivityUserBenefitLog)
    const reward = rewardOf(state.value.day, week())
    if (reward?.activity === WHOLE_WEEK) await openBonus(benefits)
    else if (reward) step(reward.open === 'won' && !benefits.length ? { close: true } : { ...reward, benefits })
    changed()
  }

  /** After any share of the page: true when it was today's. */
  function shared() {
    const isTodays = state.value.screen === 'share'
    if (isTodays) quietly(reportShare())
    return isTodays
  }

  async function share(target: ShareTarget) {
    const { kind, button, sharing_type } = targets[target]
    track({ event_name: 'indexSharePopBtn3', submission_time: nowSeconds(), indexSharePopBtn3: button })
    track({ event_name: 'trigger_sharing', page_name: '首页', sharing_type })
    if (target !== 'moments') {
      if (await sendCard(inviteCard(kind, TITLE))) shared()
      return
    }
    if (!(await shareToMoments(kind))) return
    if (state.value.screen === 'promoter') quietly(api.me.activity_join({ activity_id: week() }))
    quietly(reportShare())
  }

  function won(prize: Prize) {
    step({ prize })
    changed()
  }

  function close() {
    if (drawing.value || !state.value.screen) return
    const next = nextAfter(state.value, inTasks)
    step({ close: true })
    if (next === 'share') quietly(offerShare())
    if (next === 'more') setTimeout(() => state.value.screen || step({ open: 'more' }), CLOSING_MS)
  }

  function leaveFor(route: Parameters<typeof openPage>[0]) {
    step({ close: true })
    openPage(route)
  }

  /** The second button of what was won. */
  const use = computed(() => {
    const { benefits, hasBonus } = state.value
    if (hasBonus) return { label: '去抽奖', act: () => step({ open: 'wheel', activity: WHOLE_WEEK }) }
    const kind = benefits.length === 3 ? undefined : benefitKinds[benefits[0]?.id ?? 0]
    const { spentAt } = kind ?? {}
    return kind && spentAt ? { label: kind.offer ?? kind.label, act: () => leaveFor(spentAt) } : { label: '完成', act: close }
  })

  return reactive({
    state,
    progress,
    drawing,
    use,
    days: computed(() => streak(progress.value, state.value.day)),
    /** Nothing closes the popup while the wheel turns. */
    hold: (turning: boolean) => void (drawing.value = turning),
    open: step,
    readWeek,
    offerShare,
    share,
    shared,
    won,
    close,
    leaveFor,
    collect: () => openWxMoney(close),
  })
}

export type EarningPopup = ReturnType<typeof useEarning>
