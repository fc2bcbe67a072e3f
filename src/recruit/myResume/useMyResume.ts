import { onShow } from '@dcloudio/uni-app'
import dayjs from 'dayjs'
import { computed, ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { quietly } from '@/api/failure'
import { track } from '@/api/track'
import type { OrderArea } from '@/api/types/area'
import { isLoggedIn } from '@/app/session'
import { areasToPromote } from '@/components/promotion/promoted'
import { useRecord } from '@/composables/records/useRecord'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import { useUserStore } from '@/store/user'
import { timeOf } from '@/utils/time'
import { readProjects } from '../resume/projects'
import { cityNames, typeNames, useResume, type ResumeForm } from '../resume/useResume'
import { scoreOf } from './score'

/** What the seeker edits on the page; it is stored by its button alone. */
const edited = ['workCity', 'workType', 'duty_time', 'member_introduce', 'member_certificate', 'member_mobile'] as const

const textsOf = (form: ResumeForm) => edited.map((field) => JSON.stringify(form[field]))

/** Who the seeker is, while no resume tells. */
async function readProfile(): Promise<Partial<ResumeForm>> {
  const member = readRecord(await api.common.userInfo.post())
  if (!member) return {}
  const { nickname, member_avatar, member_sex, member_mobile, member_birthday } = member
  const born = timeOf(member_birthday)
  const member_age = born && dayjs().diff(born, 'year')
  return { member_name: nickname, member_avatar, member_sex, member_mobile, member_age }
}

export function useMyResume() {
  const user = useUserStore()
  const isVerified = ref(user.isRealName)
  const pinnedUntil = ref(0)
  /** Where the resume is to be promoted: a list of its own, though it starts with the work cities. */
  const pinAreas = ref<OrderArea[]>([])
  let stored: ReturnType<typeof textsOf> = []

  /** The stored resume, with what its owner has edited meanwhile. */
  const resume = useRecord(async () => {
    const next = useResume()
    const isThere = await next.load({ is_self: 4 })
    if (!isThere) Object.assign(next.form, await readProfile())
    const kept = edits() || takeBack()
    stored = textsOf(next.form)
    pinAreas.value = areasToPromote(next.form)
    Object.assign(next.form, kept)
    return next
  })

  const projects = useRecord(readProjects)

  const form = computed(() => resume.data?.form)
  const score = computed(() => {
    const { percent, missing } = scoreOf({
      ...form.value!,
      projects: projects.data ?? [],
      isRealName: isVerified.value,
    })
    return { missing, percent: projects.data ? percent : (form.value!.score_ratio ?? percent) }
  })

  /** What differs from the stored resume, if anything. */
  function edits(): Partial<ResumeForm> | undefined {
    const present = form.value
    if (!present) return
    const texts = textsOf(present)
    const changed = edited.filter((_, index) => texts[index] !== stored[index])
    return changed.length ? Object.fromEntries(changed.map((field) => [field, present[field]])) : undefined
  }
  const { takeBack, ...ways } = useUnsaved(() => 'resume', edits)

  async function save() {
    const { form, save } = resume.data!
    track({ event_name: 'click_start_job', submission_time: Date.now() })
    await save({
      score_ratio: score.value.percent,
      work_city_name: cityNames(form),
      workTypeName: typeNames(form),
      job_project_list: projects.data,
    })
    stored = textsOf(form)
  }

  async function loadPin() {
    pinnedUntil.value = (await api.index.countdown()).result?.resume ?? 0
  }

  async function loadIdentity() {
    const { result } = await api.me.bankcard.post({})
    isVerified.value = user.isRealName || Boolean(result?.personal_id)
  }

  onShow(() => {
    // The resume's own request asks for the login.
    if (!isLoggedIn()) return
    projects.renew()
    quietly(loadPin())
    quietly(loadIdentity())
  })

  return { resume, form, projects, isVerified, pinnedUntil, pinAreas, score, save, ...ways }
}
