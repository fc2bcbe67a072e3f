import pagesJson from '@/pages.json'
import type { Route } from '@/routes'
import type { QueryOf } from '@/utils/navigate'

/** Of the member who has a smart office. */
const OWN_COMPANY = 1001

const company = { id: 1001 }
const group = { type: 'GROUP', pageId: 'group_1001' }

/** What a page needs to have something to show. */
const queries: { [Page in Route]?: QueryOf<Page> } = {
  'company/beian/beian': company,
  'company/chengxin/chengxin': company,
  'company/chengxin/info': { id: 60001 },
  'company/gongshang/index': company,
  'company/info/info': company,
  'company/renyuan/renyuan': company,
  'company/rongyu/info': { id: 50001 },
  'company/rongyu/rongyu': company,
  'company/xinyong/xinyong': company,
  'company/zb/info': { id: 40001 },
  'company/zb/zb': company,
  'company/zizhiInfo/zizhiInfo': company,
  'cooperate/authStatus/authStatus': { id: 6001 },
  'cooperate/index/index': { ...company, isSelectCompany: 1 },
  'cooperate/nopay/nopay': { id: 1018, bid: 6007, type: 2, pay_state: 10 },
  'cooperate/pay/pay': { id: 6007 },
  'cooperate/success/success': { id: 6001 },
  'incomeinfo/assign/assign': { sign_service_id: 31, id: 1 },
  'incomeinfo/compSettl/compSettl': { eid: 31 },
  'incomeinfo/compSettlDetail/index': { id: 1019 },
  'incomeinfo/detail/detail': { id: 7018, type: 1 },
  'incomeinfo/income/incomeStaff': { id: 31 },
  'incomeinfo/income/Acceptance': { sign_service_id: 31, id: 1 },
  'meinfo/message/messageinfo/messageinfo': { id: 30025 },
  'meinfo/message/room/edit': group,
  'meinfo/message/room/room': { pageId: 'GROUPgroup_1001' },
  'meinfo/message/room/roomInfo': group,
  'meinfo/message/room/setting': group,
  'office/coopDetails/coopDetails': { eid: OWN_COMPANY, bid: 6010, tabIndex: 1 },
  'meinfo/store/add/index': { sign_service_id: 31 },
  'meinfo/store/buildMoney/index': { sign_service_id: OWN_COMPANY },
  'meinfo/store/money/index': { sign_service_id: 31 },
  'pages/webView/index': { name: 'user' },
  'recruit/personalDetails/index': { id: 6013, area_ids: 2 },
  'service/info/info': { id: 34 },
  'recruit/positionManagement/details': { id: 3004, type_id: 8009 },
  'settle/companyts/companyts': { type: 1 },
  'settle/result/result': { type: 1 },
  'settle/sign/sign': { id: 'reg405' },
}

const WORKER = '13800000002'
const EMPLOYER = '13800000003'
const OFFICE = '13800000008'
const SERVICE_CENTRE = '13800000009'
const PROMOTER = '13800000014'
const PARTNER = '13800000023'

/** Who opens the pages under a route; a worker opens all others. */
const members = {
  service: SERVICE_CENTRE,
  cooperate: EMPLOYER,
  incomeinfo: SERVICE_CENTRE,
  'meinfo/exclusiveCode': PROMOTER,
  'meinfo/invite': SERVICE_CENTRE,
  'meinfo/invoice': EMPLOYER,
  'meinfo/orderlist': EMPLOYER,
  'meinfo/store/buildMoney': OFFICE,
  'meinfo/store': SERVICE_CENTRE,
  office: OFFICE,
  'search/positionSort': EMPLOYER,
  settle: PARTNER,
}

/** They show nothing of their own. */
const blankPages = ['pages/webView/webView', 'search/worker/index']

/** Every page of the app, with all that it takes to see something on it. */
export const visits = pagesJson.pages.map(({ path }) => ({
  route: path,
  query:
    (queries as Record<string, Record<string, string | number>>)[path] ??
    (path.startsWith('office/') ? { eid: OWN_COMPANY } : undefined),
  member: Object.entries(members).find(([start]) => path.startsWith(start))?.[1] ?? WORKER,
  isBlank: blankPages.includes(path),
  withMall: path.startsWith('meinfo/exclusiveCode'),
}))
