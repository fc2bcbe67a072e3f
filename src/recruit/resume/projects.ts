import { api } from '@/api'
import { readPage } from '@/api/answers'

/** The seeker's projects; none while there is no resume. */
export const readProjects = async () => readPage(await api.work.get_member_resume_project_list()).rows
