import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { together } from '@/api/failure'
import { track } from '@/api/track'
import { pickCities, pickTypes } from '@/components/pickers/open'
import { useSubmit } from '@/composables/forms/useSubmit'
import { offer } from '@/composables/page/usePageOffers'
import { useRecord, type RecordOf } from '@/composables/records/useRecord'
import { openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import { drawn } from '@/platform/frame'
import { toast } from '@/screen/feedback'
import type { AreaEntry } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'
import { mobileChecks } from '../resume/expectations'
import { cityNames, startBoardIn, typeNames, useResume, type Resume, type ResumeForm } from '../resume/useResume'
import { findLocatedCity } from './locatedCity'

async function openResume(): Promise<Resume> {
  const resume = useResume()
  const [answer] = await together([api.common.userInfo.post(), resume.load({ is_self: 4 })])
  const member = readRecord(answer)
  resume.form.member_mobile ||= member?.member_mobile ?? ''
  resume.form.member_name ||= member?.nickname ?? ''
  return resume
}

/** A resume with cities and work types alone. */
export function useQuickResume() {
  /** The profile has no phone, so that the page must ask. */
  const asksPhone = ref(false)
  /** The cities that the page has begun with. */
  let firstCities = ''
  /** Filled in by the phone. */
  let here: AreaEntry | undefined

  const record = useRecord(openResume, ({ form }) => {
    firstCities = cityNames(form)
    asksPhone.value = !form.member_mobile
    if (!form.workCity.length) startHere(form)
  })
  /** Places are looked up in a large tree: the form comes first. */
  async function startHere(form: ResumeForm) {
    await drawn()
    here = await findLocatedCity()
    if (!here || form.workCity.length) return
    form.workCity = [here]
    firstCities = cityNames(form)
  }

  /** Nothing reads it before it is there. */
  const form = computed(() => record.data!.form)

  offer({
    backPageCity(areas) {
      track({ event_name: 'city_selection', multiple: areas.length > 1, is_edit_default_address: false })
      form.value.workCity = areas
    },
  })

  async function publish() {
    track({
      event_name: 'resume_publish',
      form_progress: '3/3',
      job_is_edit: true,
      mobile_is_edit: asksPhone.value,
      address_is_edit: cityNames(form.value) !== firstCities,
    })
    await record.data!.save()
    const { workCity } = form.value
    startBoardIn(workCity.find(({ area_id }) => area_id !== here?.area_id) ?? workCity[0])
  }

  const { submit, busy, leadOn } = useSubmit(publish, {
    checks: () => [
      [!form.value.workCity.length, '请至少选择一项工作城市'],
      [!form.value.workType.length, '至少选择一种职位'],
      ...mobileChecks(form.value.member_mobile, '请查看您的联系方式是否正确'),
    ],
  })

  return reactive({
    record: record as RecordOf<object>,
    asksPhone,
    mobile: computed({ get: () => form.value.member_mobile ?? '', set: (phone) => (form.value.member_mobile = phone) }),
    where: computed(() => cityNames(form.value)),
    types: computed(() => form.value.workType),
    typeNames: computed(() => typeNames(form.value)),
    busy,
    submit,
    start: () => void record.load(),
    pickWhere: () => pickCities(form.value.workCity),
    pickTypes: () => pickTypes(form.value.workType),
    setTypes: (types: WorkType[]) => void (form.value.workType = types),
    // At once: a step back would lead to the guide again.
    finish: () =>
      leadOn(0, () => {
        openPage(HOME, { occupationType: 1 })
        toast('发布成功')
      }),
  })
}
