import type { ResumeProject } from '@/api/types/resume'
import type { Expectation } from '../resume/expectations'
import type { ResumeForm } from '../resume/useResume'

interface ScoredResume extends ResumeForm {
  projects: Pick<ResumeProject, 'project_images'>[]
  isRealName: boolean
}

interface Term {
  points: number
  isMet: (resume: ScoredResume) => unknown
  /** Not looked at while this one is missing. */
  needs?: string
}

export const hasStrengths = (row: Expectation) => row.job_cycle || row.job_mode || row.job_personnel || row.job_level || row.advantage

const terms = {
  期望城市: { points: 10, isMet: ({ workCity }) => workCity.length },
  求职期望: { points: 5, isMet: ({ workType }) => workType.length },
  期望薪资: { points: 10, needs: '求职期望', isMet: ({ workType }) => workType.every((row) => row.method) },
  职业优势: { points: 10, needs: '求职期望', isMet: ({ workType }) => workType.every(hasStrengths) },
  '自我介绍(文字)': { points: 10, isMet: ({ member_introduce }) => member_introduce },
  '自我介绍(图片)': { points: 5, isMet: ({ member_certificate }) => member_certificate?.length },
  '项目经验(文字)': { points: 15, isMet: ({ projects }) => projects.length },
  '项目经验(图片)': {
    points: 10,
    needs: '项目经验(文字)',
    isMet: ({ projects }) => projects.some((project) => project.project_images),
  },
  实名认证: { points: 10, isMet: ({ isRealName, bank_real_name }) => isRealName || bank_real_name },
  年龄: { points: 5, isMet: ({ member_age }) => member_age },
  性别: { points: 5, isMet: ({ member_sex }) => member_sex },
  手机号: { points: 5, isMet: ({ member_mobile }) => member_mobile },
} satisfies Record<string, Term>

export type ResumeItem = keyof typeof terms

/** How complete a resume is, in percent, and what it lacks. */
export function scoreOf(resume: ScoredResume) {
  const missing: ResumeItem[] = []
  let percent = 0
  for (const [item, { points, needs, isMet }] of Object.entries(terms) as [ResumeItem, Term][]) {
    if (missing.includes(needs as ResumeItem)) continue
    if (isMet(resume)) percent += points
    else missing.push(item)
  }
  return { percent, missing }
}
