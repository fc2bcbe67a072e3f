import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'

const { me } = endpoints

/** 2: the application to become a promoter has passed. */
handle(me.identity_apply_info, ({ member }) => ({ apply_state: member.part === 'promoter' ? 2 : 0 }))
