import { useMallLoginStore } from '@/store/mallLogin'

/** The kind of a member; a store may have the same number. */
export const BUYER = 2

export interface AuthorKey {
  relation_id: number
  type: number
}

export const keyOfAuthor = ({ relation_id, type }: Partial<AuthorKey>) => `${type} ${relation_id}`

/** Tells the rows of one author. */
export const isBy = (author: AuthorKey) => (row: Partial<AuthorKey>) => keyOfAuthor(row) === keyOfAuthor(author)

/** Whether that is who looks. */
export function isMember(author: Partial<AuthorKey>) {
  const { uid } = useMallLoginStore()
  return Boolean(uid) && isBy({ relation_id: uid, type: BUYER })(author)
}
