import { presentUser } from '@/storage/user'
import { useResume, type Resume } from '../resume/useResume'

const KEY = 'first resume'

/**
 * What the member has entered on the way to the first resume. It outlives the pages of that way and the app,
 * so that steps back and forth lose nothing, until it is stored.
 */
export function useFirstResume() {
  const { typed, begun } = presentUser()
  if (!begun.has(KEY)) {
    const resume = useResume()
    Object.assign(resume.form, { member_name: '', member_sex: 1, member_age: '', sexIndex: 1 }, typed.get(KEY))
    typed.set(KEY, resume.form)
    begun.set(KEY, resume)
  }
  return begun.get(KEY) as Resume
}

export function forgetFirstResume() {
  const { typed, begun } = presentUser()
  typed.delete(KEY)
  begun.delete(KEY)
}
