import { endpoints } from '../../src/api/endpoints/all'
import type { Blacklisting } from '../../src/api/types/complaints'
import { handle } from '../core/handle'

const { me } = endpoints

const blacklisting: Blacklisting = {
  appeal_content: '',
  complaint_name: '发布虚假信息',
  reason: '多名用户投诉',
  is_appealed: 0,
}

handle(me.appeal_info, ({ member }) => (member.part === 'blacklisted' ? blacklisting : null))
