import { addsUp, call, get, post, type Paged } from '../endpoint'
import type { OrderArea } from '../types/area'
import type { CallListQuery, CallRecord, PrivacyNumber, Redial } from '../types/calls'
import type { LegalPerson } from '../types/companies'
import type {
  CompanyJobRow,
  JobInfo,
  JobInfoQuery,
  JobListQuery,
  JobRow,
  OwnJobInfo,
  OwnPost,
  OwnPostRow,
  OwnPostsQuery,
  PositionStatus,
  PostForm,
} from '../types/jobs'
import type { Favorite, MarkCounts, MarkListQuery, MarkedJobRow, Unsuitable } from '../types/marks'
import type {
  MessageOrder,
  MessageOrders,
  MessagePrice,
  OrderListQuery,
  PayState,
  Payment,
  PaymentPage,
  TopOrder,
  TopOrders,
  TopPrice,
} from '../types/orders'
import type { MemberResume, NewResume, ResumeProject, ResumeTypes, WorkTypeNode } from '../types/resume'
import type { Id, None, Point } from '../types/values'
import type {
  ContactRow,
  DatedWorkerRow,
  NearWorkerRow,
  PostVisitsQuery,
  WorkerListQuery,
  WorkerResume,
  WorkerRow,
} from '../types/workers'

export const work = {
  jobList: get<JobListQuery, Paged<JobRow>>('POST', 'job_member_resume/jobList'),
  jobInfo: call<JobInfoQuery, JobInfo>('GET', 'job_member_resume/jobInfo'),
  get_member_job_info: call<Partial<Point> & { pid: Id; type_id: Id }, OwnJobInfo>(
    'GET',
    'employer/position',
  ),
  jobListCompany: call<{ member_id: Id; company_id: Id }, CompanyJobRow[]>(
    'GET',
    'job_member_resume/jobListCompany',
  ),
  keyword_list: call<{ keyword: string }, { keyword: string; type_id: number }[]>(
    'GET',
    'job_member_resume/keyword_list',
  ),
  recommendPosition: call<None, { id: number; name: string; icon: string }[]>(
    'GET',
    'employer/recommendPosition',
  ),
  job_resume_list: call<WorkerListQuery, Paged<WorkerRow>>('GET', 'job_resume/list'),
  resume_info: call<{ member_resume_id?: Id; see_member_id?: Id }, WorkerResume>('GET', 'employer/info'),
  near_worker: call<{ jmr_id: Id; area_ids: Id }, { data: NearWorkerRow[] }>('GET', 'employer/nearby'),
  member_resume_info: get<{ is_self?: number; member_resume_id?: Id }, MemberResume | null>(
    'GET',
    'job_member_resume/member_resume_info',
  ),
  create_member_resume: call<NewResume, { member_resume_id: number }>(
    'POST',
    'job_member_resume/create_member_resume',
  ),
  update_member_resume: call<Partial<MemberResume>>('POST', 'job_member_resume/update_member_resume'),
  create_member_resume_type_batch: call<ResumeTypes>(
    'POST',
    'job_member_resume/create_member_resume_type_batch',
  ),
  job_type_list: get<None, WorkTypeNode[]>('GET', 'job_member_resume/job_type_list'),
  get_member_resume_project_list: call<None, ResumeProject[]>(
    'GET',
    'job_member_resume/get_member_resume_project_list',
  ),
  create_member_resume_project: addsUp(call<ResumeProject>('POST', 'job_member_resume/create_member_resume_project'), { at: 'recruit/projectList/index' }),
  update_member_resume_project: call<ResumeProject>('POST', 'job_member_resume/update_member_resume_project'),
  delete_member_resume_project: call<Omit<ResumeProject, 'project_images'> & { project_images: string[] }>(
    'POST',
    'job_member_resume/delete_member_resume_project',
  ),
  job_add: addsUp(post<PostForm & { is_self?: number }, number>('POST', 'employer/create'), { at: 'pages/positionManagement/index' }),
  job_update: call<PostForm & { id: Id }>('POST', 'employer/update'),
  getFailure: call<None, { name: string; time: number }[]>('GET', 'employer/getFailure'),
  recommend: post<None, { id: number; job_name: string; top: string }[]>('GET', 'employer/recommend'),
  getJobListing: call<OwnPostsQuery, Paged<OwnPostRow>>('GET', 'job_position_manage/list'),
  getJobListingCount: call<{ position_type?: '1,2' }, { status: PositionStatus; count: number }[]>(
    'GET',
    'job_position_manage/count',
  ),
  getJobInfo: call<{ pid: Id }, OwnPost>('GET', 'job_position_manage/info'),
  closePosition: call<{ pid: Id }>('POST', 'job_position_manage/close_position'),
  rePublish: call<{ id: Id; status: 1 }>('POST', 'employer/release'),
  worker_list: call<PostVisitsQuery, Paged<DatedWorkerRow>>('POST', 'job_position_manage/worker_list'),
  contact_list: call<PostVisitsQuery, Paged<ContactRow>>('POST', 'job_position_manage/contact_list'),
  getOrderTopConfigList: call<{ top_type: 1 | 2 }, TopPrice[]>('GET', 'job_order/getTopConfig'),
  getLastOrderInfo: call<{ pid: Id }, OrderArea[]>('GET', 'job_position_manage/get_last_order_info'),
  top_order_commit: call<TopOrder, { order_id: number }>('POST', 'job_order/create_order'),
  top_order_pay: call<Payment & { order_id: Id }, PaymentPage>('POST', 'job_order/order_pay'),
  top_order_info: call<{ order_id: Id }, PayState>('GET', 'job_order/order_info'),
  get_order_list: call<OrderListQuery, TopOrders>('GET', 'job_order/get_order_list'),
  get_msg_price: call<None, MessagePrice[]>('GET', 'job_msg_order/get_msg_price'),
  msg_create_order: call<MessageOrder, { job_msg_order_id: number }>('POST', 'job_msg_order/create_order'),
  msg_order_pay: call<Payment & { job_msg_order_id: Id }, PaymentPage>('POST', 'job_msg_order/order_pay'),
  msg_get_order_info: call<{ job_msg_order_id: Id }, PayState>('GET', 'job_msg_order/get_order_info'),
  job_msg_order_list: call<OrderListQuery, MessageOrders>('GET', 'job_msg_order/get_order_list'),
  mark_favorite: call<Favorite>('POST', 'job_mark/mark_favorite'),
  mark_unsuitable: call<Unsuitable>('POST', 'job_mark/mark_unsuitable'),
  record_views_resume: call<MarkListQuery, Paged<DatedWorkerRow>>('POST', 'job_mark/record_views_resume'),
  record_views_job: call<MarkListQuery, Paged<MarkedJobRow>>('POST', 'job_mark/record_views_job'),
  favorites_resume: call<MarkListQuery, Paged<DatedWorkerRow>>('POST', 'job_mark/favorites_resume'),
  favorites_job: call<MarkListQuery, Paged<MarkedJobRow>>('POST', 'job_mark/favorites_job'),
  marked_unsuitable_resume: call<MarkListQuery, Paged<DatedWorkerRow>>(
    'POST',
    'job_mark/marked_unsuitable_resume',
  ),
  marked_unsuitable_job: call<MarkListQuery, Paged<MarkedJobRow>>('POST', 'job_mark/marked_unsuitable_job'),
  interact_nums: call<None, MarkCounts>('POST', 'job_user/interact_nums'),
  AxJmr: call<{ a_phone: string; jmr_id: Id }, PrivacyNumber>('GET', 'outbound/AxJmr'),
  AxJmt: call<{ a_phone: string; jmt_id: Id }, PrivacyNumber>('GET', 'outbound/AxJmt'),
  self_Jmr: call<{ a_phone: string; jmr_id: Id }>('POST', 'outbound/self_Jmr'),
  self_Jmt: call<{ a_phone: string; jmt_id: Id }>('POST', 'outbound/self_Jmt'),
  redial: call<Redial, PrivacyNumber>('POST', 'outbound/redial'),
  self_redial: call<Redial>('POST', 'outbound/self_redial'),
  getCallList: call<CallListQuery, Paged<CallRecord>>('GET', 'job_member_resume/callList2'),
  legal_auth: call<LegalPerson>('GET', 'job_company_check_in/legal_auth'),
  update_share_time: call<{ id: Id }>('GET', 'job_company_check_in/update_share_time'),
  check_green: call<{ text: string }, { code: number; msg: string }>(
    'POST',
    'job_company_check_in/check_green',
  ),

  // The platform offers these, too; no page calls them.
  jobListBack: get<Partial<JobListQuery>, Paged<JobRow>>('POST', 'job_member_resume/jobListBack'),
  worker: get<WorkerListQuery, Paged<WorkerRow>>('POST', 'employer/worker'),
  workerBack: get<Partial<WorkerListQuery>, Paged<WorkerRow>>('POST', 'employer/workerBack'),
  get_ip: call<None, string>('GET', 'job_position_manage/get_ip_address'),
  ip_location: call<{ ip: string }, string>('GET', 'job_position_manage/ip_address'),
  opened: call('GET', 'job_position_manage/opened'),
  add_count: call('POST', 'employer/add_count'),
  my_order_expire: call('POST', 'job_user/my_order_expire'),
  saveCall: call('GET', 'job_member_resume/save_call_log'),
  saveBossCall: call('GET', 'job_member_resume/save_call_log'),
  telecomOperatorAuth: call('GET', 'member/telecomOperatorAuth'),
}
