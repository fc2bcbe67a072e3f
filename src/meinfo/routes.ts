import type { ComplaintDraft } from '@/api/types/complaints'
import type { BidInvoice, InvoiceTitle } from '@/api/types/invoices'
import { holdsBack, pages, systemBar, whiteClock } from '../navigation/routes'

const own = {
  'meinfo/sharingGroup/index': {},
  'meinfo/wxpaymoeny/index': {},
  'meinfo/redenvelope/index': {},
  'meinfo/orderlist/orderlist': {
    /** 0 promotions, 1 cooperation orders. */
    headerIndex: 1,
    /** Cooperation orders that are: 0 waiting, 1 finished, 2 voided. */
    type: '',
  },
  'meinfo/entitlement/entitlement': {
    /** 0 for employers, 1 for job seekers; the role in use decides. */
    headerIndex: 0,
  },
  'meinfo/franchiseTalent/index': { onlyShow: 0 },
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
  'meinfo/invite/invite': {
    /** The store that invites. */
    sign_service_id: '',
    /** 1 a service centre, 2 a construction company. */
    sign_service_type: 1,
  },
  'meinfo/message/creatGroup/creatGroup': { pageId: '' },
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
  'meinfo/bindbankcard/bindbankcard': {
    /** 1 adds a card, 2 changes the identity. */
    pageType: 0,
    from: '' as '' | 'share' | 'expert' | 'phone',
    name: '',
    sign_service_id: '',
  },
  'meinfo/bindbanklist/bindbanklist': { noback: false },
  'meinfo/information/index': { companyId: '', backMe: false },
  'meinfo/setting/serviceAgreement/index': {},
  'meinfo/setting/agreement/agreement': {},
  'meinfo/setting/logout/logout': {},
  'meinfo/deviceagreement/deviceagreement': {},
  'meinfo/infoshare/infoshare': {},
  'meinfo/setting/setting/index': {},
  'meinfo/vlzizhi/index': { type: 0 },
  'meinfo/setting/address/address': {
    /** Chooses one for the page before. */
    isChoose: false,
  },
  'meinfo/setting/addaddress/addaddress': { id: '', order: '' },
  'meinfo/setting/selectmap/selectmap': { latitude: '', longitude: '', city: '', address_name: '' },
  'meinfo/setting/about/about': {},
  'meinfo/setting/rule/rule': {},
  'meinfo/message/income/income': {},
  'meinfo/message/messageinfo/messageinfo': { id: '' },
  'meinfo/follow/follow': {},
  'meinfo/concat/concat': {},
  'meinfo/update/index/index': {},
  'meinfo/update/updateinfo/updateinfo': { value: '', data: '' },
  'meinfo/update/tel/tel': {},
  'meinfo/update/pwd/pwd': {},
  'meinfo/sign/sign': {},
  'meinfo/score/score': {},
  'meinfo/recharge/recharge': {
    /** 1 what can be bought, 2 what was bought. */
    type: 1,
  },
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
  'meinfo/activityCenter/index': {},
  'meinfo/activityCenter/details': {
    /** 1 invites to the job board, 2 into the member's team of the mall. */
    type: 1,
  },
  'meinfo/exclusiveCode/index': {},
  'meinfo/exclusiveCode/details': { id: 0 },
  'meinfo/exclusiveCode/poster': {},
  'meinfo/workbench/index': {},
  'meinfo/kaigongrule/index': {},
  'meinfo/taskCenter/index': { isShare: false },
}

pages(own, {
  'meinfo/orderlist/orderlist': holdsBack,
  'meinfo/entitlement/entitlement': holdsBack,
  'meinfo/store/add/index': holdsBack,
  'meinfo/bindbankcard/bindbankcard': holdsBack,
  'meinfo/setting/agreement/agreement': systemBar,
  'meinfo/feedback/feedback': holdsBack,
  'meinfo/reportUp/reportUp': holdsBack,
  'meinfo/setting/addaddress/addaddress': holdsBack,
  'meinfo/invite/invite': holdsBack,
  'meinfo/invoice/addinvoice/addinvoice': holdsBack,
  'meinfo/invoice/invoiceDetail/invoiceDetail': holdsBack,
  'meinfo/message/creatGroup/creatGroup': holdsBack,
  'meinfo/message/room/edit': holdsBack,
  'meinfo/information/index': holdsBack,
  'meinfo/update/updateinfo/updateinfo': holdsBack,
  'meinfo/exclusiveCode/details': holdsBack,
  'meinfo/taskCenter/index': whiteClock,
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}

  interface PageData {
    'meinfo/invoice/invoiceDetail/invoiceDetail': { invoice: BidInvoice }
    'meinfo/invoice/addinvoice/addinvoice': { title: InvoiceTitle }
  }
}
