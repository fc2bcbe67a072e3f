import { api } from '@/api'
import { readPage } from '@/api/answers'
import { once } from '@/utils/once'

/** The work-type tree. */
export const loadWorkTypes = once(async () => readPage(await api.work.job_type_list.get()).rows)
