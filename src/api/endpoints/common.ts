import { call, post } from '../endpoint'
import type { AppVersion, DictKey } from '../types/app'
import type { AreaNode } from '../types/area'
import type { Member } from '../types/members'
import type { Flag, Id, None } from '../types/values'

export const common = {
  site_name: post<None, { site_name: string }>('POST', 'Index/site_name'),
  site_ewm: post<None, { gzhewm: string }>('POST', 'Index/ewm'),
  userInfo: post<{ token?: string }, Member>('POST', 'Users/index'),
  bankCardComplete: post<None, { check: Flag }>('POST', 'member/bank_card_complete'),
  areaList: post<{ deep?: 1; eid?: Id }, AreaNode[]>('POST', 'Users/area_list'),
  get_version: post<{ app_version: Id; app_type: 1 | 2 }, AppVersion>('POST', 'app_version/get_version'),
  get_dict_by_key: call<{ key: DictKey }, { config_value: string }>('GET', 'dict/get_dict_by_key'),

  // The platform offers these, too; no page calls them.
  payment_code: post('POST', 'Payment/payment_code'),
  subscribe: post('POST', 'member/subscribe'),
  proNameSearchHint: post<{ pro_name: string }, { search_key: string }[]>('POST', 'Enterprise/pro_name_search_hint'),
}
