import { presentUser } from '@/utils/user'
import { useResume } from '../resume/useResume'

const KEY = 'first resume'

/**
 * What the member has entered on the way to the first resume. It outlives the pages of that way,
 * so that steps back and forth lose nothing, until it is stored.
 */
export function useFirstResume() {
  const { typed } = presentUser()
  if (!typed.has(KEY)) {
    const resume = useResume()
    Object.assign(resume.form, { member_name: '', member_sex: 1, member_age: '', sexIndex: 1 })
    typed.set(KEY, resume)
  }
  return typed.get(KEY) as ReturnType<typeof useResume>
}

export const forgetFirstResume = () => void presentUser().typed.delete(KEY)
