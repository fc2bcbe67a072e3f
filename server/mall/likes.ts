import type { Member } from '../members/memberData'

/** Each likes a thing once, and may take it back. */
export function setLike(thing: { liked: number[] }, { member_id }: Pick<Member, 'member_id'>, on: unknown) {
  thing.liked = thing.liked.filter((uid) => uid !== member_id)
  if (Number(on)) thing.liked.push(member_id)
  return null
}
