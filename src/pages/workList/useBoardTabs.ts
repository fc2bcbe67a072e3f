import { ref } from 'vue'
import { api } from '@/api'
import { isLoggedIn } from '@/app/session'

export interface JobTab {
  job_name: string
  job_type_id: number | ''
}

/** An open post of the employer, as a tab. */
export interface PostTab {
  id: number | ''
  job_name: string
  /** Its work types. */
  work_ids: string
  typeCount: number
  hidden_title: string
  address: string
  city_value: string
  city_text: string
}

const ALL = '推荐'
export const allJobs: JobTab = { job_name: ALL, job_type_id: '' }
const allPosts: PostTab = {
  id: '',
  job_name: ALL,
  work_ids: '',
  typeCount: 0,
  hidden_title: '',
  address: '',
  city_value: '',
  city_text: '',
}

const LONGEST_NAME = 7
const shorten = (name: string) => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name)

/** The tabs over the list: the seeker's work types, or the employer's open posts. */
export function useBoardTabs() {
  const jobTabs = ref([allJobs])
  const postTabs = ref([allPosts])

  return {
    jobTabs,
    postTabs,

    /** Answers the member's resume, from which the tabs come. */
    async loadJobTabs() {
      if (!isLoggedIn()) {
        jobTabs.value = [allJobs]
        return null
      }
      const { result: resume } = await api.work.member_resume_info.get()
      const types = resume?.job_temp_list ?? []
      jobTabs.value = [allJobs, ...types.map(({ id, job_name }) => ({ job_name, job_type_id: id }))]
      return resume
    },

    async loadPostTabs() {
      if (!isLoggedIn()) {
        postTabs.value = [allPosts]
        return
      }
      const { result } = await api.work.getJobListing({ page: 1, pageSize: 100, status: 1, position_type: '1,2' })
      postTabs.value = [
        allPosts,
        ...result.data.map((post) => ({
          id: post.id,
          job_name: shorten(post.jpt.map((type) => type.type_name).join(',')),
          work_ids: post.jpt.map((type) => type.work_id).join(','),
          typeCount: post.jpt.length,
          hidden_title: post.hidden_title,
          address: post.address,
          city_value: post.city_value,
          city_text: post.city_text,
        })),
      ]
    },
  }
}
