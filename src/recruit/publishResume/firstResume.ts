import { readStored } from '@/utils/storage'
import { useResume } from '../resume/useResume'

let draft: { member: unknown; resume: ReturnType<typeof useResume> } | undefined

/**
 * What the member has entered on the way to the first resume. It outlives the pages of that way,
 * so that steps back and forth lose nothing, until it is stored.
 */
export function useFirstResume() {
  // A login that ended in the middle leaves nobody's id; its owner comes back to what was typed.
  const member = readStored('member_id') || draft?.member
  if (!draft || draft.member !== member) {
    draft = { member, resume: useResume() }
    Object.assign(draft.resume.form, { member_name: '', member_sex: 1, member_age: '', sexIndex: 1 })
  }
  return draft.resume
}

export function forgetFirstResume() {
  draft = undefined
}
