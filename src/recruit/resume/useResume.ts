import { reactive } from 'vue'
import { api } from '@/api'
import type { MemberResume, NewResume } from '@/api/types/resume'
import { splitComma } from '@/components/recruit/rows'
import type { AreaEntry } from '@/utils/areas'
import type { Expectation } from './expectations'

/** The seeker's resume as pages edit it: the stored record, with its lists in a shape for forms. */
export interface ResumeForm extends Partial<Omit<MemberResume, 'member_age' | 'member_certificate'>> {
  workType: Expectation[]
  workCity: AreaEntry[]
  /** As typed, or as stored. */
  member_age?: number | string
  /** Addresses of pictures. */
  member_certificate?: string[]
}

export const cityNames = ({ workCity }: ResumeForm) => workCity.map((area) => area.area_name).join('、')
export const typeNames = ({ workType }: ResumeForm) => workType.map((type) => type.job_name).join('、')

/** Loads and stores the resume; a member has one, which the first save makes. */
export function useResume() {
  const form = reactive<ResumeForm>({ workType: [], workCity: [] })
  /** What the server has taken last, to leave it out when only the rest has to be sent again. */
  let stored = ''

  const record = (more: object) => ({
    ...form,
    ...more,
    work_city: form.workCity,
    area_ids: form.workCity.map((area) => area.area_id).join(','),
    ...(form.member_certificate && { member_certificate: form.member_certificate.join(',') }),
  })

  async function findId() {
    // An earlier try may have made the resume though its answer never came.
    form.member_resume_id ??= (await api.work.member_resume_info.get()).result?.member_resume_id
    return form.member_resume_id
  }

  async function saveRecord(more: object) {
    const { member_resume_id: _, ...fields } = record(more)
    const text = JSON.stringify(fields)
    if (text === stored) return
    if (!(await findId())) {
      const { result } = await api.work.create_member_resume(fields as NewResume)
      form.member_resume_id = result.member_resume_id
    }
    // A new resume has taken the person and the cities alone.
    await api.work.update_member_resume({ ...fields, member_resume_id: form.member_resume_id } as MemberResume)
    stored = text
  }

  /** The list takes the place of the stored one. */
  const saveExpectations = () =>
    api.work.create_member_resume_type_batch({
      member_resume_id: form.member_resume_id ?? '',
      list: form.workType.map((row) => ({ ...row, job_type_id: row.id })),
    })

  return {
    form,
    saveExpectations,

    /** Answers whether there is a resume. */
    async load(query: { is_self?: number } = {}) {
      const { result: resume } = await api.work.member_resume_info.get(query)
      if (!resume) return false
      Object.assign(form, resume, {
        workType: resume.job_temp_list,
        workCity: resume.work_city,
        member_certificate: splitComma(resume.member_certificate),
      })
      return true
    },

    /** `more` goes along with what the form holds. */
    async save(more: object = {}) {
      await saveRecord(more)
      await saveExpectations()
    },
  }
}
