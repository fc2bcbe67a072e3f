import { endpoints } from '../../src/api/endpoints/all'
import { handle } from '../core/handle'

handle(endpoints.me.signInfo, () => ({
  days: 5,
  xday: 2,
  ewjf: 20,
  nums: 3286,
  is_sign: 0 as const,
  con: '在公众号每日签到可得积分，连续签到 7 天另得 20 积分，积分可用于查看联系方式。',
}))
