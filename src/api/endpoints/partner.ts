import { addsUp, get, post, type Paged } from '../endpoint'
import type { FeeTier } from '../types/cooperation'
import type {
  Ladder,
  LadderChange,
  QualificationFee,
  QualificationFeeChange,
  QualificationFeeForm,
  QualificationFeeQuery,
} from '../types/fees'
import type { Id, PageQuery } from '../types/values'

export const partner = {
  qua_fee_list: get<QualificationFeeQuery, Paged<QualificationFee>>('GET', 'enapi/partner/qua_fee_list'),
  qua_fee_del: get<{ eid: Id; id: Id }>('GET', 'enapi/partner/qua_fee_del'),
  qua_fee_add: addsUp(post<QualificationFeeForm>('POST', 'enapi/partner/qua_fee_add'), '资质费用添加', {
    of: 'eid',
    at: ({ eid }) => ['office/expensesAdjust/aptitude/index', { eid }],
  }),
  qua_fee_edit: post<QualificationFeeForm & { id: Id }>('POST', 'enapi/partner/qua_fee_edit'),
  qua_fee_info: get<{ id: Id; eid: Id }, QualificationFee>('GET', 'enapi/partner/qua_fee_info'),
  qua_fee_log: get<QualificationFeeQuery, Paged<QualificationFeeChange>>('GET', 'enapi/partner/qua_fee_log'),
  project_fee_log: get<PageQuery & { eid: Id; fee_name: string }, Paged<LadderChange>>('GET', 'enapi/partner/project_fee_log'),
  project_fee_list: get<{ eid: Id }, FeeTier[]>('GET', 'enapi/partner/project_fee_list'),
  project_fee_ratio: get<{ eid: Id }, { data: number }>('GET', 'enapi/partner/project_fee_ratio'),
  project_fee_save: post<Ladder>('POST', 'enapi/partner/project_fee_save'),
}
