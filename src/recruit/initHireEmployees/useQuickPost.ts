import { computed, reactive, ref } from 'vue'
import { api } from '@/api'
import { useSubmit } from '@/composables/forms/useSubmit'
import { useRecord, type RecordOf } from '@/composables/records/useRecord'
import type { RoleNumber } from '@/store/status'
import type { WorkType } from '@/utils/workTypes'
import { postForm, typeNames } from '../hireEmployees/postDraft'
import { usePostDraft } from '../hireEmployees/usePostDraft'
import { quickChecks } from './quickPost'

/** A post with a place and work types alone: the app writes the rest. */
export function useQuickPost() {
  const post = usePostDraft({ page: () => 'quick post', onTypes: () => {} })
  const { draft } = post
  /** The profile has no phone, so that the page must ask. */
  const asksPhone = ref(false)

  const record = useRecord(
    async (kind: number) => {
      await post.fillIn()
      return { position_type: kind === 2 ? (2 as const) : (1 as const) }
    },
    (begun) => {
      post.begin(begun)
      asksPhone.value = !draft.mobile
    },
  )
  const { submit, busy, leadOn } = useSubmit(() => api.work.job_add.post(postForm(draft)), {
    checks: () => quickChecks(draft),
    unsaved: post.unsaved,
  })

  return reactive({
    record: record as RecordOf<object>,
    asksPhone,
    mobile: computed({ get: () => draft.mobile, set: (phone) => (draft.mobile = phone) }),
    where: computed(() => draft.address),
    types: computed(() => draft.types),
    typeNames: computed(() => typeNames(draft.types)),
    suggested: computed(() => (post.suggestions.data ?? []).flatMap(({ types }) => types)),
    busy,
    submit,
    start: record.load,
    pickWhere: post.pickPlace,
    pickTypes: post.pickTypes,
    setTypes: (types: WorkType[]) => post.setTypes(types, 'picked'),
    finish: (role: RoleNumber) => post.finish(leadOn, role),
  })
}
