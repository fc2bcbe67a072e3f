import type { RoleNumber } from '@/store/status'

/** What the job board and the search pages do in each role. */
interface RoleTraits {
  /** The page's name in events. */
  page: string
  lists: 'jobs' | 'workers'
  /** Storage keys: chosen areas, last keyword, keyword history. */
  cityKey: 'resumeWorkListCity' | 'workListCity' | 'subpackageWorkListCity'
  keywordKey: 'searchName' | 'wokerSearchName'
  historyKey: 'searchHistryList' | 'workerSearchHistryList'
  searchHint: string
  events: { search: string; call: string; open: string; impression: string; manage: string }
}

const jobs = {
  lists: 'jobs',
  keywordKey: 'searchName',
  historyKey: 'searchHistryList',
  searchHint: '搜索职位',
} as const

export const roles: Record<RoleNumber, RoleTraits> = {
  1: {
    ...jobs,
    page: '找工作',
    cityKey: 'resumeWorkListCity',
    events: {
      search: 'earch_submit',
      call: 'click_call',
      open: 'click_job',
      impression: 'job_impression',
      manage: 'click_job_manage_worker',
    },
  },
  2: {
    page: '招工人',
    lists: 'workers',
    cityKey: 'workListCity',
    keywordKey: 'wokerSearchName',
    historyKey: 'workerSearchHistryList',
    searchHint: '搜索工人',
    events: {
      search: 'search_submit_worker',
      call: 'click_call_worker',
      open: 'click_worker',
      impression: 'worker_list',
      manage: 'click_job_manage_worker',
    },
  },
  3: {
    ...jobs,
    page: '找分包',
    cityKey: 'subpackageWorkListCity',
    events: {
      search: 'search_submit_fb',
      call: 'click_call_fb',
      open: 'click_subcontract',
      impression: 'subcontract_impression',
      manage: 'job_manage_fb',
    },
  },
}

/** Roles also arrive as text, from storage and addresses. */
export const roleOf = (value: unknown): RoleNumber => {
  const role = Number(value)
  return role === 2 || role === 3 ? role : 1
}
