import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'

const { index, me } = endpoints

handle(index.register_activity, ({ member }) => (member.hasRegisterReward ? { activity_id: 4 } : ''))

handle(index.share_activity_7d, () => ({ progress: [] }))

handle(me.check_can_get_benefit, () => '')
