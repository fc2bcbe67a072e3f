import { computed, reactive, ref, shallowRef } from 'vue'
import { api } from '@/api'
import { isLoggedIn } from '@/app/session'
import { openPosts } from '@/components/recruit/ownPosts'

interface Tab {
  id: number | ''
  name: string
}

/** An open post of the employer, as a tab. */
export interface PostTab extends Tab {
  /** Its work types. */
  work_ids: string
  typeCount: number
  hidden_title: string
  address: string
  city_value: string
  city_text: string
}

const all: Tab = { id: '', name: '推荐' }
const allPosts: PostTab = {
  ...all,
  work_ids: '',
  typeCount: 0,
  hidden_title: '',
  address: '',
  city_value: '',
  city_text: '',
}

/** Stands for the tab after "推荐", as does an id that no tab has. */
export const SECOND_TAB = Infinity

/** Tabs of which one is lit. It is known by its id, so it stays lit when they load anew. */
function useTabs<Entry extends Tab>(first: Entry) {
  const list = shallowRef([first])
  const lit = ref(first.id)
  const index = computed(() =>
    Math.max(
      list.value.findIndex(({ id }) => id === lit.value),
      0,
    ),
  )

  return reactive({
    list,
    lit,
    index,
    current: computed(() => list.value[index.value]!),
    /** The tab of that id, or the first one by -1; without one the lit tab, or the first when that has gone. */
    find(wanted: number) {
      if (!wanted) return list.value[index.value]!
      const named = list.value.find(({ id }) => id === wanted)
      return named ?? (wanted > 0 ? list.value[1] : undefined) ?? list.value[0]!
    },
  })
}

const LONGEST_NAME = 7
const shorten = (name: string) => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name)

/** The tabs over the list: the seeker's work types, and the employer's open posts. */
export function useBoardTabs() {
  const jobTabs = useTabs(all)
  const postTabs = useTabs(allPosts)

  return {
    jobTabs,
    postTabs,

    /** Answers the member's resume, from which the tabs come. */
    async loadJobTabs() {
      const resume = isLoggedIn() ? (await api.work.member_resume_info.get()).result : null
      const types = resume?.job_temp_list ?? []
      jobTabs.list = [all, ...types.map(({ id, job_name }) => ({ id, name: job_name }))]
      return resume
    },

    async loadPostTabs() {
      const posts = isLoggedIn() ? await openPosts() : []
      postTabs.list = [
        allPosts,
        ...posts.map(({ id, jpt, hidden_title, address, city_value, city_text }) => ({
          id,
          name: shorten(jpt.map((type) => type.type_name).join(',')),
          work_ids: jpt.map((type) => type.work_id).join(','),
          typeCount: jpt.length,
          hidden_title,
          address,
          city_value,
          city_text,
        })),
      ]
    },
  }
}
