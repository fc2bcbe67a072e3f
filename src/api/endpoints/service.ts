import { addsUp, get, post, type Loose } from '../endpoint'
import type {
  MyStores,
  NewStaff,
  NewStaffAnswer,
  Revenue,
  StaffList,
  StaffRow,
  Store,
  StoreDetail,
  StoreInvoice,
  StoreList,
  StoreQuery,
} from '../types/stores'
import type { Id, None } from '../types/values'

export const service = {
  serviceList: post<StoreQuery, StoreList>('POST', 'Signservice/sign_service_list'),
  self_sign_service_list: get<None, { data: Store[] }>('GET', 'signservice/self_sign_service_list'),
  serviceInfo: post<{ sign_service_id: Id; address_longitude: Id; address_latitude: Id }, StoreDetail>(
    'POST',
    'Signservice/sign_service_detail',
  ),
  staff_manage: get<{ sign_service_id: Id; name: string; page: number }, StaffList>('GET', 'staff_manage/index'),
  my_sign_service_list: get<None, MyStores>('GET', 'staff_manage/my_sign_service_list'),
  add_staff: get<NewStaff, NewStaffAnswer>('GET', 'staff_manage/add_staff'),
  serviceAgreeEnterprise: addsUp(get<{ sign_service_id: Id; id: Id; tel: string }>('GET', 'corp/serviceAgreeEnterprise'), '指派', {
    at: ({ sign_service_id }) => ['incomeinfo/compSettl/compSettl', { eid: sign_service_id }],
  }),
  edit_position: post<{ sign_service_id: Id; position: StaffRow['position']; staff_id: Id }>('POST', 'staff_manage/edit_position'),
  del_staff: post<{ sign_service_id: Id; staff_id: Id }>('POST', 'staff_manage/del_staff'),
  invoice: addsUp(post<StoreInvoice>('POST', 'income/invoice'), '发票上传', { of: 'bid', sum: 'invoice_amount' }),

  // The platform offers these, too; no page calls them.
  personnelList: post<{ sign_service_id: Id; page: number }, { data: Loose[] }>('POST', 'Signservice/personnel_list'),
  revenueData: post<None, { month: Revenue; week: Revenue }>('POST', 'signservice/revenueData'),
  performanceAnalysis: post<{ sid: Id }>('POST', 'signservice/performanceAnalysis'),
  riskList: post<{ sid: Id }, string[]>('POST', 'signservice/riskList'),
  serviceTotal: get('GET', 'income/serviceTotal'),
}
