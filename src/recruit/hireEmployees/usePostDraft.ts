import { reactive, toRaw } from 'vue'
import { api } from '@/api'
import { readPage, readRecord } from '@/api/answers'
import { pickTypes } from '@/components/pickers/open'
import { locateForPost, pickPlace } from '@/components/place/pickPlace'
import { useLocation } from '@/composables/member/useLocation'
import type { LeadOn } from '@/composables/page/useLeadOn'
import { offer } from '@/composables/page/usePageOffers'
import { announce } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { useUnsaved } from '@/composables/unsaved/useUnsaved'
import { openPage } from '@/navigation/navigate'
import { HOME } from '@/navigation/pages'
import { toast } from '@/screen/feedback'
import { without } from '@/screen/taps'
import { readStored, removeStored, writeStored } from '@/storage/storage'
import type { RoleNumber } from '@/store/status'
import type { WorkType } from '@/utils/workTypes'
import { boardArea, emptyPost, moveTo, postForm, retitle, type PostDraft } from './postDraft'

export interface SuggestedGroup {
  name: string
  types: WorkType[]
}

/** The server's suggestions by group, in their order. */
async function fetchSuggestions() {
  const { rows } = readPage(await api.work.recommend.post())
  const names = [...new Set(rows.map(({ top }) => top))]
  return names.map((name): SuggestedGroup => ({
    name,
    types: rows.filter(({ top }) => top === name).map(({ id, job_name }) => ({ id, job_name })),
  }))
}

type Change = 'suggested' | 'picked' | 'removed'

interface Options {
  /** Names the post among those that may be left half-written. */
  page: () => string
  /** Hears of each change of the types, and how the member has made it. */
  onTypes: (types: WorkType[], how: Change) => void
}

/** A post in the making, for all forms that publish one. What the member has typed stays theirs. */
export function usePostDraft({ page, onTypes }: Options) {
  const draft = reactive(emptyPost())
  const suggestions = useRecord(fetchSuggestions)
  suggestions.load()

  /** The draft as the page has brought it; empty while there is nothing to lose. */
  let brought = ''
  const state = () => JSON.stringify(draft)
  const { saved, takeBack, ...ways } = useUnsaved<PostDraft>(page, () => (brought && state() !== brought ? { ...toRaw(draft) } : undefined))

  function setTypes(types: WorkType[], how: Change) {
    // Those that stay keep their terms.
    draft.types = types.map((type) => draft.types.find(({ id }) => id === type.id) ?? type)
    onTypes(draft.types, how)
    retitle(draft)
  }
  offer({ backPageType: (types) => setTypes(types, 'picked') })

  let province = ''
  async function locate() {
    const { address } = await useLocation().getposition(locateForPost)
    province = address.addressComponent.province
  }

  return {
    draft,
    suggestions,
    setTypes,
    pickTypes: () => pickTypes(draft.types),
    addType: (type: WorkType) => setTypes([...draft.types, type], 'suggested'),
    removeType: ({ id }: WorkType) =>
      setTypes(
        without(draft.types, (type) => type.id === id),
        'removed',
      ),

    /** Gives the place that the member has picked, if any. */
    async pickPlace() {
      const place = await pickPlace(draft.place, { title: '建筑招聘', ...locateForPost })
      if (place) moveTo(draft, place)
      return place
    },

    /** Fills the form, and then with what the member has left here half-written. */
    begin(post: Partial<PostDraft> = {}) {
      Object.assign(draft, post)
      brought = state()
      Object.assign(draft, takeBack())
    },

    /** Contact and phone of the member, where the draft has none. */
    async fillIn() {
      const member = readRecord(await api.common.userInfo.post())
      const isUntouched = state() === brought
      draft.mobile ||= member?.member_mobile ?? ''
      draft.name ||= member?.nickname || 'Velmora用户'
      if (isUntouched) brought = state()
    },

    /** The post also tells from which province it comes. */
    noteProvince: () => void locate().catch(() => {}),

    form: () => ({
      ...postForm({ ...draft, user_adress: province || draft.user_adress }),
      inviter_id: readStored('inviter_id') ?? '',
    }),

    /** Asks first when something would be lost. */
    leave: ways.leave,

    /** Lets the job board list the workers around the post. */
    showAround() {
      const area = draft.place && boardArea(draft.place)
      if (area) writeStored('workListCity', [area])
    },

    /** For `useSubmit`. */
    unsaved: {
      ...ways,
      saved() {
        brought = ''
        saved()
      },
    },

    /** It is published: `go` leads to the job board, in that role if any. */
    finish(go: LeadOn, role?: RoleNumber) {
      removeStored('inviter_id')
      announce('posts')
      toast('发布成功')
      go(1000, () => openPage(HOME, { occupationType: role }))
    },
  }
}
