import type { Route } from '@/navigation/routes'
import { addsUp, get, post, type Paged } from '../endpoint'
import type {
  AreaIds,
  AreaNames,
  CompanyIntention,
  CompanyStoreForm,
  PersonalStoreForm,
  PictureReading,
  SettleApplication,
  SettleApplications,
  SettledStore,
  SettledStoreQuery,
} from '../types/settling'
import type { Id, None } from '../types/values'

/** The page of the member's stores shows one kind and edition at a time. */
const storesLike = ({ types, sign_service_type }: PersonalStoreForm | CompanyStoreForm): [Route, object] => [
  'settle/partner/partner',
  { type: types, sign_service_type },
]

export const settle = {
  member_settled: get<None, { type: number; name: string }[]>('GET', 'member/settled'),
  ocrinfo: post<{ type: 1 | 2 | 3; url: string }, PictureReading>('POST', 'ocr/main'),
  settleadd: addsUp(post<CompanyStoreForm>('POST', 'settled/sign_service_settled'), '入驻申请提交', {
    of: 'sign_service_type',
    at: storesLike,
  }),
  sign_service_settled_personal: addsUp(post<PersonalStoreForm>('POST', 'settled/sign_service_settled_personal'), '入驻申请提交', {
    of: 'sign_service_type',
    at: storesLike,
  }),
  settleinfo: post<{ type?: Id; id?: Id }, SettleApplication>('POST', 'Settled/settle_info'),
  agreementsign: post<{ ums_reg_id: string }, { url: string }>('POST', 'Settled/agreement_sign'),
  applySettleList: post<{ page: number }, SettleApplications>('POST', 'Settled/settle_list'),
  entry_intention: addsUp(post<CompanyIntention>('POST', 'settled/entry_intention'), '入驻申请提交', { at: 'settle/apply/apply' }),
  get_area_id_by_name: get<AreaNames, AreaIds>('POST', '/settled/get_area_id_by_name'),
  get_my_sign_service_list: get<SettledStoreQuery, Paged<SettledStore>>('POST', '/settled/get_my_sign_service_list'),

  // The platform offers these, too; no page calls them.
  faqclass: post<None, { id: number }[]>('POST', 'Settled/faqclass'),
  question: post('POST', 'Settled/faq'),
  guide: post('POST', 'Settled/settled'),
  empower: post('POST', 'Settled/empower'),
  enterprise_add: post('POST', 'settled/enterprise_add'),
  settleImgUp: post('POST', 'Settled/settle_in_all'),
  goodsCategory: post('POST', 'Index/goods_category'),
  fufee: post('POST', 'Settled/fu_fee'),
  manager_settled: post('POST', 'Settled/manager_settled'),
  qrcode_various: post('POST', 'Inviterecommend/qrcode_various'),
  settleindustry: post('POST', 'Settled/industry'),
  settlearea: post<{ deep: 1 }>('POST', 'Settled/area_yinlian'),
  settlebank: post('POST', 'Settled/branch_bank_list'),
  areaListJlr: post<None>('POST', 'Settled/area_list_jlr'),
  my_settle_in_list: post('GET', 'member/my_settle_in_list'),
  add_enterprise_task_list: post('GET', 'member/add_enterprise_task_list'),
  is_enterprise_salesman: post('POST', 'member/is_enterprise_salesman'),
  get_service_info: get('POST', '/picture_store/get_service_info'),
  picture_store_add: get('POST', '/picture_store/add'),
}
