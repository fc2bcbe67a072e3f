import { reactive } from 'vue'
import { api } from '@/api'
import { needResult, readRecord } from '@/api/answers'
import type { MemberResume, NewResume } from '@/api/types/resume'
import { roles } from '@/components/recruit/roles'
import { splitComma } from '@/components/recruit/rows'
import { announce } from '@/composables/records/useChanges'
import { writeStored } from '@/storage/storage'
import type { AreaEntry } from '@/utils/areas'
import { mergeRows, typesOf, type Expectation } from './expectations'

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
/** The seeker's job board begins where they want to work, wherever the phone is. */
export const startBoardIn = (city?: AreaEntry) => writeStored(roles[1].cityKey, city ? [city] : [])
export const typeNames = ({ workType }: ResumeForm) => workType.map((type) => type.job_name).join('、')

/** Loads and stores the resume; a member has one, which the first save makes. */
export function useResume() {
  const form = reactive<ResumeForm>({ workType: [], workCity: [] })
  /** What the server has taken last, to leave it out when only the rest has to be sent again. */
  let stored = ''
  /** The work types as the server was last seen to have them. */
  let knownTypes: Expectation[] = []

  const read = async (query: { is_self?: number } = {}) => readRecord(await api.work.member_resume_info.get(query))

  const record = (more: object) => ({
    ...form,
    ...more,
    work_city: form.workCity,
    area_ids: form.workCity.map((area) => area.area_id).join(','),
    ...(form.member_certificate && { member_certificate: form.member_certificate.join(',') }),
  })

  /**
   * Takes in what has changed at the server since: types added on another phone, or a resume that an earlier
   * try has made though its answer never came.
   */
  async function catchUp() {
    const resume = await read()
    const types = typesOf(resume)
    form.member_resume_id ??= resume?.member_resume_id
    form.workType = mergeRows(types, knownTypes, form.workType)
    knownTypes = types
  }

  async function saveRecord(more: object) {
    const { member_resume_id: _, ...fields } = record(more)
    const text = JSON.stringify(fields)
    if (text === stored) return
    if (!form.member_resume_id) {
      form.member_resume_id = needResult(await api.work.create_member_resume(fields as NewResume)).member_resume_id
    }
    // A new resume has taken the person and the cities alone.
    await api.work.update_member_resume({ ...fields, member_resume_id: form.member_resume_id } as MemberResume)
    stored = text
  }

  /** The list takes the place of the stored one. */
  async function saveTypes() {
    await api.work.create_member_resume_type_batch({
      member_resume_id: form.member_resume_id ?? '',
      list: form.workType.map((row) => ({ ...row, job_type_id: row.id })),
    })
    knownTypes = [...form.workType]
    announce('resume')
  }

  return {
    form,

    /** Answers whether there is a resume. */
    async load(query?: { is_self?: number }) {
      const resume = await read(query)
      if (!resume) return false
      knownTypes = typesOf(resume)
      Object.assign(form, resume, {
        workType: typesOf(resume),
        workCity: resume.work_city ?? [],
        member_certificate: splitComma(resume.member_certificate),
      })
      return true
    },

    /** `more` goes along with what the form holds. */
    async save(more: object = {}) {
      await catchUp()
      await saveRecord(more)
      await saveTypes()
    },

    /** The work types alone; `complete` fills in what a new one lacks. */
    async saveExpectations(complete: (row: Expectation) => Expectation) {
      await catchUp()
      form.workType = form.workType.map(complete)
      await saveTypes()
    },
  }
}

export type Resume = ReturnType<typeof useResume>
