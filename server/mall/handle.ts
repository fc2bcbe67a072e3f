import type { MallEndpoint } from '../../src/mall/endpoint'
import { type Handler, handlers } from '../core/handle'
import type { Member } from '../members/memberData'

const ofMall = handlers()
export const findMallHandler = ofMall.find

/**
 * Answers an endpoint of the mall's tables: what `answer` returns is the answer's `data`, a failure's code its
 * `status`. Where visitors may ask, too, there may be no member.
 */
export const handleMall = <Query, Result, Guest extends boolean>(
  endpoint: MallEndpoint<Query, Result, Guest>,
  answer: Handler<Query, Result, Guest extends true ? Member | null : Member>,
) => ofMall.add(endpoint, answer, endpoint.guest)
