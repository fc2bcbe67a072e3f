import { fail } from './handle'

/** One at least. */
export type Some<Item> = [Item, ...Item[]]

/** A free id for a new row of a list, whose first one is `first`. */
export const nextId = (rows: { id: number }[], first = 1) => rows.reduce((last, { id }) => Math.max(last, id), first - 1) + 1

interface Owned {
  id: number
  member_id: number
}

/** The member's row with this id; the rows of others don't exist for them. */
export const ownRow = <Row extends Owned>(rows: Row[], member: { member_id: number }, id: unknown, missing: string) =>
  rows.find((row) => row.id === Number(id) && row.member_id === member.member_id) ?? fail(100, missing)

/** Like `Object.assign`, for fields that the row has. */
export const update = <Row extends object>(row: Row, fields: Partial<Row>) => Object.assign(row, fields)

/** What a map keeps for a member, beginning as a copy of `first`. */
export function stateOf<State>(states: Map<number, State>, { member_id }: { member_id: number }, first: State): State {
  const state = states.get(member_id) ?? structuredClone(first)
  states.set(member_id, state)
  return state
}
