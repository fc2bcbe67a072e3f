import type { MallEndpoint } from '../../../src/mall/endpoint'
import { type Call, type Done, fail } from '../../core/handle'
import type { Member } from '../../members/memberData'
import { handleMall } from '../handle'
import { clerkOf, isMallAdmin } from './shopData'

type Work<Query> = Call<Query, Member> & {
  /** The store that the member works in; the administrator works for all of them. */
  store_id?: number
}

type Answer<Query, Result> = (work: Work<Query>) => Result | Done

/** Answers what the mall's administrator alone does; others get what `toOthers` has for them. */
export const handleAdminWork = <Query, Result>(
  endpoint: MallEndpoint<Query, Result, false>,
  answer: Answer<Query, Result>,
  toOthers: Answer<Query, Result | undefined> = () => undefined,
) =>
  handleMall(endpoint, (call) => (isMallAdmin(call.db, call.member) ? answer(call) : (toOthers(call) ?? fail(400, '您没有商城管理权限'))))

/** Answers what the mall's administrator and the staff of a store both do, each by their own endpoint. */
export function handleWork<Query, Result>(
  ofAdmin: MallEndpoint<Query, Result, false>,
  ofStore: MallEndpoint<Query, Result, false>,
  answer: Answer<Query, Result>,
  toOthers?: Answer<Query, Result | undefined>,
) {
  handleAdminWork(ofAdmin, answer, toOthers)
  handleMall(ofStore, (call) => {
    const clerk = clerkOf(call.db, call.member)
    return clerk && !clerk.is_driver ? answer({ ...call, store_id: clerk.store_id }) : fail(400, '您没有门店管理权限')
  })
}
