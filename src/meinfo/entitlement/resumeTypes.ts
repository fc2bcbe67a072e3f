import { api } from '@/api'
import { readRecord } from '@/api/answers'

/** The work types of the member's resume. */
export interface ResumeTypes {
  id: number
  types: { id: number; name: string }[]
}

export async function readResumeTypes(): Promise<ResumeTypes> {
  const resume = readRecord(await api.work.member_resume_info.get())
  const types = (resume?.job_type_list ?? []).map(({ member_resume_type_id, job_name }) => ({
    id: member_resume_type_id,
    name: job_name,
  }))
  return { id: resume?.member_resume_id || 0, types }
}
