import type { AuthorisedPerson } from '@/api/types/cooperation'
import type { MemberRoles } from '@/api/types/identity'
import { isCustomer, isHandler } from './view'

const isOwn = ({ personal_self }: AuthorisedPerson) => personal_self === 1

interface Asked {
  roles: Partial<MemberRoles>
  hasOrder: boolean
  /** The ID number that the order has. */
  number?: string
}

/** Whom the member may order for: themselves, or their customers. Whom the order names is always among them. */
export function offered(people: AuthorisedPerson[], { roles, hasOrder, number }: Asked) {
  if (isCustomer(roles)) return hasOrder ? people : people.filter(isOwn)
  if (!isHandler(roles)) return people
  return people.filter((person) => !isOwn(person) || (hasOrder && person.personal_idcard_num === number))
}

export const nobody = (): AuthorisedPerson => ({
  personal_name: '',
  personal_tel: '',
  personal_idcard_num: '',
  personal_idcard_auth: '',
  personal_idcard_valid: '',
  personal_idcard_face: '',
  personal_idcard_back: '',
})

/** What servers have of somebody; a field may be missing. */
export const readPerson = (given: Partial<AuthorisedPerson>): AuthorisedPerson => {
  const texts = Object.keys(nobody()).map((key) => [key, given[key as keyof AuthorisedPerson] ?? ''])
  return { ...given, ...Object.fromEntries(texts) }
}

/** "370102 19890614 3210" */
export const spacedNumber = (number: string) => [number.slice(0, 6), number.slice(6, 14), number.slice(14)].join(' ').trim()
