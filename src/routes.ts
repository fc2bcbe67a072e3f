import type { ComplaintDraft } from '@/api/types/complaints'
import type { BidInvoice, InvoiceTitle } from '@/api/types/invoices'
import type { JobFilter, JobListQuery } from '@/api/types/jobs'
import type { OwnRecord } from '@/api/types/ownRecords'
import type { ResumeProject } from '@/api/types/resume'
import type { SettledStore } from '@/api/types/settling'
import type { ManagerType } from '@/api/types/serviceWork'
import type { WorkerFilter, WorkerListQuery } from '@/api/types/workers'
import type { CompanyFilter } from '@/components/cooperation/companyFilter'
import type { ChosenArea } from '@/utils/areas'
import type { WorkType } from '@/utils/workTypes'

/** `eid` names the company. */
const ofCompany = { eid: 0 }
/** A new record, or the one that `params` or `id` names. */
const recordForm = { eid: 0, id: 0, params: {} as { id?: number } }

/**
 * The query of every page, by its route. The defaults say what each value is: a number, a text, a flag or
 * a record. `openPage` and `usePageQuery` go by this table.
 */
export const routes = {
  'pages/workList/index': {
    /** 1 find work, 2 hire workers, 3 find subcontracts. */
    occupationType: 0,
    /** The tab to light: a post's or a work type's by its id, or -1 for the first one. */
    refreshTab: 0,
    /** Lights the tab after "推荐". */
    inPageChooseTab1: false,
    isShare: false,
  },

  'pages/positionManagement/index': {},
  'pages/me/me': {},
  'pages/pcLogin/pcLogin': {
    /** The scanned text, with the code of the login on the web. */
    q: '',
  },
  'pages/gzh/gzh': {},
  'pages/noData/index': { type: '' },
  'pages/appPay/appPay': { id: '', tk: '', type: '' },
  'pages/webView/webView': { url: '', title: '' },

  'pages/cooperate/search/index': {
    /** The menu to open, by its number. */
    searchType: 0,
  },

  'pages/webView/index': {
    /** Of a document, or "alipay"; any other page is known by the stored `weburl`. */
    name: '',
  },

  'login/login/login': {
    /** Where the page that asked for the login wants to go on. */
    pageTo: '',
  },
  'login/register/register': {},
  'login/forget/forget': {},
  'login/agreement/agreement': { type: 0, typevalue: '' },

  'search/work/index': { name: '', searchType: '' },
  'search/workSearch/index': { name: '' },
  'search/workerSearch/index': { name: '' },
  'search/worker/index': {},
  'search/positionFilter/index': { filterData: {} as Partial<JobFilter> },
  'search/workerFilter/index': { filterData: {} as Partial<WorkerFilter> },
  'search/positionSort/index': {},

  'recruit/index': {},
  'recruit/init/index': { back: false },
  'recruit/initHireEmployees/index': {
    /** 1 publishes a job, 2 a subcontract, 3 a resume. */
    position_type: 1,
  },
  'recruit/initHireEmployees/company': {
    /** Who hires: 1 a person, 2 a company. */
    company_type: 1,
    /** "1" a job, "2" a subcontract, if the caller knows. */
    position_type: '',
    /** Phone of the member who has shared the page. */
    sharePhone: '',
    back: false,
  },
  'recruit/initHireEmployees/industry': {
    id: '0',
    position_type: '',
    name: '',
    login: false,
    /** The company's profile asks for another trade than this one; no step is taken. */
    isEdit: false,
    job_name: '',
  },
  'recruit/initHireEmployees/scale': { id: '', position_type: '', name: '', login: false, jobName: '' },
  'recruit/initHireEmployees/bindbankcard': { id: '', position_type: '', name: '', login: false },
  'recruit/tip/index': {
    /** 1: the company has been taken down. */
    pageType: 0,
    companyId: '',
    failureTxt: '',
    positionId: '',
    name: '',
    from: '',
  },
  'recruit/authorize/index': { positionId: '' },
  'recruit/publishResume/index': {},
  'recruit/myResume/index': {
    /** Opens the sale of a place at the top. */
    keepTop: false,
  },
  'recruit/introduction/index': {},
  'recruit/expectation/index': { activeList: [] as WorkType[] },
  'recruit/projectList/index': { id: '' },
  'recruit/projectIntroduction/index': { id: '' },
  'recruit/workType/workType': {
    /** What follows the choice: "back", "index" or "jump". */
    pageType: '',
    activeList: [] as WorkType[],
    indexFil: '',
    hope: false,
  },
  'recruit/cityList/cityList': {
    pageType: 1,
    activeList: [] as ChosenArea[],
    isFirst: false,
    onlySelectCity: false,
  },
  'recruit/markList/index': { type: '1' },
  'recruit/compDetail/index': { occupationType: '' },
  'recruit/personalDetails/index': {
    id: 0,
    /** Place in the list that the page was opened from, and that list's query. */
    index: 0,
    filterParams: {} as WorkerListQuery,
    isIm: '',
    area_ids: '',
  },
  'recruit/positionManagement/details': {
    id: 0,
    type_id: 0,
    occupationType: '',
    /** As on the worker's page. */
    index: 0,
    filterParams: {} as JobListQuery,
  },
  'recruit/positionManagement/dialRecord': {},
  'recruit/hireEmployees/index': {
    /** The post to edit; 0 for a new one. */
    id: 0,
    /** Of a new post: 1 a job, 2 a subcontract. */
    position_type: 1,
    inviter_id: '',
    /** Told by some callers, and not needed. */
    occupationType: 0,
  },
  'recruit/hireEmployees/positionPerfection/index': {},
  'recruit/hireEmployees/hireSelectmap/selectmap': {
    title: '选择地址',
    /** The place that the caller has, if any. */
    longitude: '',
    latitude: '',
    city: '',
    /** Its district. */
    cityText: '',
    address_name: '',
  },
  'recruit/positionManagement/index': {},
  'recruit/positionManagement/viewList': {
    /** 0 who has looked at the post, 1 who has called about it. */
    type: 0,
    id: 0,
  },
  'recruit/publishPay/index': {
    /** What is promoted: 1 a resume, 2 a job post, 3 a subcontract post. */
    occupationType: 1,
    id: 0,
    /** 1 welcomes who has just published for the first time. */
    firstResume: 2,
    /** The tab that a post opens with: 1 pin to the top, 2 mass message. */
    bombType: 1,
  },
  'recruit/order/order': {},
  'recruit/paymentSuccessful/index': {
    /** What was promoted: 1 a resume, 2 a job post, 3 a subcontract post. */
    occupationType: 1,
    top_price: '',
    top_underline_price: '',
    /** 1 a pin to the top, 2 a mass message. */
    bombType: 1,
  },

  'meinfo/information/index': { companyId: '', backMe: false },
  'meinfo/bindbankcard/bindbankcard': {
    /** 1 adds a card, 2 changes the identity. */
    pageType: 0,
    from: '' as '' | 'share' | 'expert' | 'phone',
    name: '',
    sign_service_id: '',
  },
  'meinfo/bindbanklist/bindbanklist': { noback: false },
  'meinfo/orderlist/orderlist': {
    /** 0 promotions, 1 cooperation orders. */
    headerIndex: 1,
    /** Cooperation orders that are: 0 waiting, 1 finished, 2 voided. */
    type: '',
  },
  'meinfo/invoice/index/index': {
    /** 0 issued, 1 applied for, 2 not applied for. */
    index: 0,
  },
  'meinfo/invoice/invoiceDetail/invoiceDetail': {
    /** 1 can be changed, 2 can't. */
    flag: 1,
  },
  'meinfo/invoice/incoiceRegulate/incoiceRegulate': {},
  'meinfo/invoice/addinvoice/addinvoice': {},
  'meinfo/recharge/recharge': {
    /** 1 what can be bought, 2 what was bought. */
    type: 1,
  },
  'meinfo/redenvelope/index': {},
  'meinfo/wxpaymoeny/index': {},
  'meinfo/taskCenter/index': { isShare: false },
  'meinfo/entitlement/entitlement': {
    /** 0 for employers, 1 for job seekers; the role in use decides. */
    headerIndex: 0,
  },
  'meinfo/kaigongrule/index': {},
  'meinfo/franchiseTalent/index': { onlyShow: 0 },
  'meinfo/activityCenter/index': {},
  'meinfo/activityCenter/details': {
    /** 1 invites to the job board, 2 into the member's team of the mall. */
    type: 1,
  },
  'meinfo/sharingGroup/index': {},
  'meinfo/sign/sign': {},
  'meinfo/score/score': {},
  'meinfo/invite/invite': {
    /** The store that invites. */
    sign_service_id: '',
    /** 1 a service centre, 2 a construction company. */
    sign_service_type: 1,
  },
  'meinfo/exclusiveCode/index': {},
  'meinfo/exclusiveCode/details': { id: 0 },
  'meinfo/exclusiveCode/poster': {},

  'pages/customer/customer': {
    /** The service desk, the adviser there and the member, as the desk knows them. */
    accessId: '',
    agent: '',
    peerId: '',
    urlTitle: '',
  },
  'meinfo/setting/setting/index': {},
  'meinfo/setting/serviceAgreement/index': {},
  'meinfo/setting/agreement/agreement': {},
  'meinfo/setting/rule/rule': {},
  'meinfo/setting/about/about': {},
  'meinfo/setting/logout/logout': {},
  'meinfo/deviceagreement/deviceagreement': {},
  'meinfo/infoshare/infoshare': {},
  'meinfo/vlzizhi/index': { type: 0 },
  'meinfo/setting/address/address': {
    /** Chooses one for the page before. */
    isChoose: false,
  },
  'meinfo/setting/addaddress/addaddress': { id: '', order: '' },
  'meinfo/setting/selectmap/selectmap': { latitude: '', longitude: '', city: '', address_name: '' },
  'meinfo/update/index/index': {},
  'meinfo/update/updateinfo/updateinfo': { value: '', data: '' },
  'meinfo/update/tel/tel': {},
  'meinfo/update/pwd/pwd': {},
  'meinfo/concat/concat': {},
  'meinfo/follow/follow': {},
  'meinfo/workbench/index': {},
  'meinfo/feedback/feedback': { name: '' },
  'meinfo/report/report': { options: {} as Partial<ComplaintDraft> },
  'meinfo/reportUp/reportUp': {
    options: {} as Partial<ComplaintDraft>,
    /** The member's word against a blacklisting, in place of a complaint. */
    appeal: false,
    appeal_content: '',
    name: '',
  },
  'meinfo/reportLogs/reportLogs': {},
  'vlnews/index': {},
  'vlnews/newsDetail/index': { id: '' },

  'service/onebyone/index': {},
  'service/index/index': {},
  'service/info/info': { id: 0 },
  'meinfo/store/money/index': { sign_service_id: 0 },
  'meinfo/store/buildMoney/index': {
    /** Of the member's company. */
    sign_service_id: 0,
  },
  'meinfo/store/staff/index': {
    sign_service_id: 0,
    /** The member's own. */
    phone: '',
  },
  'meinfo/store/add/index': { sign_service_id: 0 },

  'incomeinfo/compSettl/compSettl': {
    /** The service centre. */
    eid: 0,
  },
  'incomeinfo/compSettlDetail/index': {
    /** The company's `eid`. */
    id: 0,
  },
  'incomeinfo/revenueDetail/revenueDetail': {
    /** Whose income: 1 a manager's, 2 that of who invites construction companies. */
    types: 1,
  },
  'incomeinfo/detail/detail': {
    id: 0,
    /** As what the member looks at the order; see `ManagerType`. */
    type: 1,
  },
  'incomeinfo/income/income': {},
  'incomeinfo/income/incomeStaff': {
    /** As what the member may look at the orders of the store `id`. */
    identityList: [] as { name: string; type: ManagerType }[],
    id: 0,
    /** The stage to begin with. */
    tabsIndex: 0,
  },
  'incomeinfo/income/Acceptance': {
    sign_service_id: '',
    /** The order that the platform has sent to the store. */
    id: '',
  },
  'incomeinfo/assign/assign': {
    sign_service_id: '',
    /** The assignment of a construction company to the store. */
    id: '',
  },

  'pages/message/index': {
    /** 0 groups and members, 1 members alone. */
    tabindex: 0,
  },

  'meinfo/message/room/room': {
    /** The conversation: "C2C" and the other member's user id, or "GROUP" and the group's id. */
    pageId: '',
    /** "C2C" or "GROUP"; the conversation's id says it too. */
    type: '',
    isPinned: false,
    /** Anything: the member has just joined the group. */
    openGroupTip: '',
    /** Anything: the chat is about the other member's resume. */
    power: '',
  },
  // In these `pageId` is the group's id alone.
  'meinfo/message/room/roomInfo': { pageId: '', type: '', name: '', memberCount: 0 },
  'meinfo/message/room/setting': {
    pageId: '',
    type: '',
    name: '',
    memberCount: 0,
    ownerID: '',
    isPinned: false,
  },
  'meinfo/message/room/edit': {
    pageId: '',
    type: '',
    /** 1 the group's notice, 2 the member's name in the group. */
    index: 1,
    nameCard: '',
  },
  'meinfo/message/creatGroup/creatGroup': { pageId: '' },
  'meinfo/message/income/income': {},
  'meinfo/message/messageinfo/messageinfo': { id: '' },

  'cooperate/index/index': {
    /** With the `id` of a company that was chosen first. */
    isSelectCompany: false,
    id: 0,
    /** Changes the unpaid order `bid`. */
    isOrDer: false,
    bid: '',
    /** Text of an agent's scanned code. */
    q: '',
  },
  'cooperate/list/list': {},
  'cooperate/nopay/nopay': {
    /** Of the company. */
    id: 0,
    /** 1 comes from the steps before, 2 is about an order that the server has. */
    type: 1,
    /** Number of the order. */
    bid: '',
    pay_state: 0,
    /** Opened by whom the payment was shared with. */
    share: false,
  },
  'cooperate/pay/pay': { id: 0, isShare: false },
  'cooperate/success/success': { id: 0 },
  'cooperate/authStatus/authStatus': { id: 0 },

  'company/info/info': {
    id: 0,
    /** Opened to choose a company for an order that is still to be described. */
    isSelectCompany: false,
    isShare: false,
    /** Lists say these too; the page asks for itself. */
    is_authentication: 0,
    tabIndex: '',
  },
  'company/rank/rank': {},
  'company/zb/zb': { id: 0 },
  'company/zb/info': { id: 0 },
  'company/gongshang/index': { id: 0 },
  'company/rongyu/rongyu': { id: 0 },
  'company/rongyu/info': { id: 0 },
  'company/chengxin/chengxin': { id: 0 },
  'company/chengxin/info': { id: 0 },
  'company/xinyong/xinyong': { id: 0 },
  'company/beian/beian': { id: 0 },
  'company/zizhiInfo/zizhiInfo': { id: 0 },
  'company/renyuan/renyuan': { id: 0 },

  'office/office/office': {},
  'office/cooperate/index': {
    eid: 0,
    /** What is listed first: 0 to decide, 1 refused, 2 agreed. */
    use_state: 0,
    /** The tabs to light, when they are named apart. */
    tabsIndex: '',
    agreeTabIndex: '',
    /** Together they name a tab and one of the agreed requests' letters. */
    pageIndex: '',
    tabindex: '',
  },
  'office/coopDetails/coopDetails': {
    eid: 0,
    bid: 0,
    /** Of the list that led here: 1 are the agreed requests. */
    tabIndex: 0,
  },
  'office/luopan/luopan': ofCompany,
  'office/invoice/index': ofCompany,
  'office/licensing/index': ofCompany,
  'office/manage/index': ofCompany,
  'office/expensesAdjust/aptitude/index': ofCompany,
  'office/expensesAdjust/aptitudeForm/index': {
    eid: 0,
    /** Empty for a new qualification. */
    id: 0,
  },
  'office/expensesAdjust/aptitudeRecord/index': ofCompany,
  'office/projectFee/projectFeeList/index': ofCompany,
  'office/projectFee/projectFeeRecord/index': ofCompany,
  'office/membermenu/basicInformation/index': recordForm,
  'office/membermenu/biddingPerformance/index': ofCompany,
  'office/membermenu/biddingPerformance/details': recordForm,
  'office/membermenu/constructionQualification/index': ofCompany,
  'office/membermenu/constructionQualification/details': recordForm,
  'office/membermenu/personnelQualification/index': ofCompany,
  'office/membermenu/personnelQualification/details': recordForm,
  'office/membermenu/enterpriseShareholders/index': ofCompany,
  'office/membermenu/enterpriseShareholders/details': recordForm,
  'office/membermenu/governmentBlacklist/index': ofCompany,
  'office/membermenu/governmentBlacklist/details': recordForm,
  'office/membermenu/enterpriseBlacklist/index': ofCompany,
  'office/membermenu/enterpriseBlacklist/details': recordForm,
  'office/membermenu/externalInvestment/index': ofCompany,
  'office/membermenu/externalInvestment/details': recordForm,
  'office/membermenu/branches_/index': ofCompany,
  'office/membermenu/branches_/details': recordForm,
  'office/membermenu/changeRecords/index': ofCompany,
  'office/membermenu/changeRecords/details': recordForm,
  'office/membermenu/taxRating/index': ofCompany,
  'office/membermenu/taxRating/details': recordForm,
  'office/membermenu/creditRecord/index': ofCompany,
  'office/membermenu/creditRecord/details': recordForm,
  'office/membermenu/engineeringHonor/index': ofCompany,
  'office/membermenu/engineeringHonor/details': recordForm,
  'office/membermenu/recordLocation/index': ofCompany,
  'office/membermenu/recordLocation/details': recordForm,
  'office/membermenu/legalRisk/index': ofCompany,
  'office/membermenu/legalRisk/executionCase': recordForm,
  'office/membermenu/legalRisk/hearingNotice': recordForm,

  'settle/settlelist/settlelist': {
    /** A whole invitation, scanned: it counts in place of the next three. */
    q: '',
    type: '',
    inviter_tel: '',
    sign_service_id: '',
    /** The kind of store that a code of the platform's web site is for. */
    pcType: 0,
  },
  'settle/addcompany/addcompany': {
    /** 1 a service centre, 2 a print shop. */
    sign_service_type: 1,
    /** The personal store that becomes a company's. */
    sign_service_id: 0,
    /** Begun on the platform's web site. */
    isPc: false,
    /** Leads back in place of on to the member's stores. */
    isBack: false,
    /** Opens the company's form. */
    isCom: false,
  },
  'settle/partner/partner': {
    /** 1 run by companies, 2 by people. */
    type: 2,
    sign_service_type: 1,
    isPc: false,
  },
  'settle/companyts/companyts': { type: 0 },
  'settle/addSuccess/addSuccess': { type: 0, add_time: '' },
  'settle/apply/apply': {},
  'settle/result/result': { type: '', id: '' },
  'settle/sign/sign': { id: '' },
}

/** The pages on which a company adds and edits its records. */
export type OwnRecordForm = {
  [Page in keyof typeof routes]: (typeof routes)[Page] extends typeof recordForm ? Page : never
}[keyof typeof routes]

/** Records that must not stand in an address: the opened page takes them with `takePageData`. */
export interface PageData extends Record<OwnRecordForm, { record: OwnRecord }> {
  'settle/addcompany/addcompany': { store: SettledStore }
  'meinfo/invoice/invoiceDetail/invoiceDetail': { invoice: BidInvoice }
  'meinfo/invoice/addinvoice/addinvoice': { title: InvoiceTitle }
  'cooperate/index/index': { filter: CompanyFilter }
  'recruit/introduction/index': { memberIntroduce: { member_introduce: string; member_certificate: string[] } }
  'recruit/projectIntroduction/index': { someItem: ResumeProject }
  'recruit/workType/workType': { workType: WorkType[] }
  'recruit/cityList/cityList': { workCity: ChosenArea[] }
}

/** Pages that the app is still to get: a way to one of them gives a notice. */
type LaterRoute =
  | 'pages_c/index_c/index_c'
  | 'pages_c/index/index'
  | 'pages_c/goods_details/index'
  | 'pages_c/store_list/index'
  | 'pages_c/user/index'
  | 'pages_c/goods_cate/goods_cate'
  | 'pages_c/order_addcart/order_addcart'
  | 'pages_d/users/user_vip_areer/index'
  | 'pages_d/users/privacy/index'
  | 'pages_d/users/message_center/index'
  | 'pages_d/users/message_center/messageDetail'
  | 'pages_d/users/user_invoice_order/index'
  | 'pages_d/users/user_invoice_list/index'
  | 'pages_d/users/user_invoice_form/index'
  | 'pages_d/users/user_info/index'
  | 'pages_d/users/visit_list/index'
  | 'pages_d/users/user_goods_collection/index'
  | 'pages_d/users/user_address_list/index'
  | 'pages_d/users/user_address/index'
  | 'pages_d/users/user_address/addClient'
  | 'pages_d/users/user_payment/index'
  | 'pages_d/users/promoter-list/index'
  | 'pages_d/users/promoter-order/index'
  | 'pages_d/users/promoter_rank/index'
  | 'pages_d/users/commission_rank/index'
  | 'pages_d/users/user_return_list/index'
  | 'pages_d/users/login/index'
  | 'pages_d/users/franchisees/index'
  | 'pages_d/users/franchisees/record'
  | 'pages_d/users/franchisees/state'
  | 'pages_d/users/supplier/index'
  | 'pages_d/users/supplier/state'
  | 'pages_d/users/supplier/record'
  | 'pages_d/users/agent/state'
  | 'pages_d/users/distributor/apply'
  | 'pages_d/users/distributor/index'
  | 'pages_d/users/user_member_code/index'
  | 'pages_d/users/user_card_list/index'
  | 'pages_d/users/user_card/index'
  | 'pages_d/short_video/appSwiper/index'
  | 'pages_d/store/list/index'
  | 'pages_d/store/mapnvue/index'
  | 'pages_d/store/home/index'
  | 'pages_d/store/info/index'
  | 'pages_d/store/service/index'
  | 'pages_d/activity/points_mall/index'
  | 'pages_d/activity/goods_bargain_details/index'
  | 'pages_d/activity/goods_details/index'
  | 'pages_d/admin/reservation_write/index'
  | 'pages_d/admin/reservation_details/index'
  | 'pages_d/admin/reservation_list/index'
  | 'pages_d/admin/user/list'
  | 'pages_d/admin/user/index'
  | 'pages_d/admin/goods/index'
  | 'pages_d/admin/goods/specs'
  | 'pages_d/admin/goods/specsStock'
  | 'pages_d/admin/order/index'
  | 'pages_d/admin/order/store'
  | 'pages_d/admin/orderList/index'
  | 'pages_d/admin/orderDetail/index'
  | 'pages_d/admin/delivery/index'
  | 'pages_d/admin/order_cancellation/index'
  | 'pages_d/admin/distribution/index'
  | 'pages_d/admin/distribution/scanning/index'
  | 'pages_d/admin/distribution/scanning/detail/index'
  | 'pages_d/admin/distribution/orderDetail/index'
  | 'pages_d/admin/work/index'
  | 'pages_d/admin/work/store'
  | 'pages_d/admin/logistics/index'
  | 'pages_d/admin/refundOrderList/index'
  | 'pages_d/admin/refund/index'
  | 'pages_d/admin/refundOrderDetail/index'
  | 'pages_d/admin/spread/index'
  | 'pages_d/admin/delivery_confirm/index'
  | 'pages_d/admin/agent/index'
  | 'pages_d/columnGoods/rank/index'
  | 'pages_d/annex/web_view/index'
  | 'pages_d/annex/offline_pay/index'
  | 'pages_d/annex/offline_result/index'
  | 'pages_d/annex/special/index'
  | 'pages_d/annex/vip_agreement/index'
  | 'pages_d/extension/invite_friend/index'
  | 'pages_d/extension/customer_list/chat'
  | 'pages_d/extension/customer_list/feedback'
  | 'pages_d/extension/news_list/index'
  | 'pages_d/extension/news_details/index'
  | 'pages_d/work/userInfo/index'
  | 'pages_d/work/orderList/index'
  | 'pages_d/work/orderDetail/index'
  | 'pages_d/work/record/index'
  | 'pages_d/work/groupInfo/index'
  | 'pages_d/goods/goods_list/index'
  | 'pages_d/goods/goods_search/index'
  | 'pages_d/goods/order_pay_status/index'
  | 'pages_d/goods/goods_comment_list/index'
  | 'pages_d/goods/goods_comment_con/index'
  | 'pages_d/goods/goods_comment_con/comment_con'
  | 'pages_d/goods/goods_comment_con/lottery_comment'
  | 'pages_d/goods/goods_logistics/index'
  | 'pages_d/goods/goods_return_list/index'
  | 'pages_d/goods/goods_return/index'
  | 'pages_d/goods/order_details/index'
  | 'pages_d/goods/order_list/index'
  | 'pages_d/goods/order_refund_goods/index'
  | 'pages_d/goods/order_confirm/index'
  | 'pages_d/goods/reservation_details/index'
  | 'pages_d/goods/reservation_list/index'
  | 'pages_d/goods/reservation_status/index'
  | 'pages_d/goods/cashier/index'
  | 'pages_d/goods/order_after_details/index'
  | 'pages_d/behalf/user_list/index'
  | 'pages_d/behalf/goods_list/index'
  | 'pages_d/behalf/record/index'
  | 'pages_d/behalf/order_confirm/index'
  | 'pages_d/behalf/cashier/index'
  | 'pages_d/discover/discoverUser/index'
  | 'pages_d/discover/discoverDesc/index'
  | 'pages_d/discover/discoverCreate/index'
  | 'pages_d/discover/discoverDetails/index'
  | 'pages_d/discover/discoverFollow/index'
  | 'pages_d/discover/discoverSearch/index'
  | 'pages_d/discover/discoverVideo/app'
  | 'pages_d/discover/discoverMessage/index'
  | 'pages_d/discover/discoverIndex/index'

export type Route = keyof typeof routes | LaterRoute
