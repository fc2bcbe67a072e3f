import { readStored } from '@/utils/storage'
import { useResume } from '../resume/useResume'

let draft: { member: unknown; resume: ReturnType<typeof useResume> } | undefined

/**
 * What the member has entered on the way to the first resume. It outlives the pages of that way,
 * so that steps back and forth lose nothing, until it is stored.
 */
export function useFirstResume() {
  // Nobody's id is there shortly after a login, or once it has ended: the owner finds what was typed.
  const member = readStored('member_id')
  if (!draft || (member && draft.member && member !== draft.member)) {
    draft = { member, resume: useResume() }
    Object.assign(draft.resume.form, { member_name: '', member_sex: 1, member_age: '', sexIndex: 1 })
  }
  draft.member ||= member
  return draft.resume
}

export function forgetFirstResume() {
  draft = undefined
}
