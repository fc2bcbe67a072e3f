import type { ComplaintDraft } from '@/api/types/complaints'
import type { OwnJobInfo } from '@/api/types/jobs'
import type { WorkerResume } from '@/api/types/workers'

export interface PostCard {
  kind: 'post'
  title: string
  city: string
  /** The first one is the pay. */
  tags: string[]
  text: string
  postId: number
  typeId: number
  memberId: number
  isJob: boolean
}

export interface ResumeCard {
  kind: 'resume'
  name: string
  jobs: string
  tags: string[]
  resumeId: number
  memberId: number
}

/** What a chat between two members is about; "closed" is a post that is gone. */
export type Relation = PostCard | ResumeCard | { kind: 'closed' }

export function postCard({ position, position_type, type_name_list }: OwnJobInfo): PostCard {
  const [row] = position_type
  const city = [position.city_value, position.city_text].filter(Boolean).join('')
  return {
    kind: 'post',
    title: city + type_name_list,
    city,
    tags: (row?.text ?? '').split(' | ').filter(Boolean),
    text: (position.text ?? '').replace(/↵/g, ' '),
    postId: position.id,
    typeId: row?.id ?? 0,
    memberId: position.member_id,
    isJob: position.position_type === 1,
  }
}

export const resumeCard = ({ type, resume }: WorkerResume): ResumeCard => ({
  kind: 'resume',
  name: resume.member_name,
  jobs: type.map(({ job_name }) => job_name).join('，'),
  tags: [resume.member_sex === 1 ? '男' : '女', ...(resume.area ?? '').split('，')].filter(Boolean),
  resumeId: resume.member_resume_id,
  memberId: resume.member_id,
})

/** What a complaint about the other member names. */
export function subjectOf(relation: Relation | undefined): Partial<ComplaintDraft> | undefined {
  if (relation?.kind === 'post') return { source_id: relation.postId, source_type: 1, source_name: relation.title }
  if (relation?.kind === 'resume') return { source_id: relation.resumeId, source_type: 2, source_name: relation.name }
}
