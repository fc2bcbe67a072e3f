import type { OwnRecord } from '@/api/types/ownRecords'
import { holdsBack, pages, whiteClock } from '../navigation/routes'

/** `eid` names the company. */
const ofCompany = { eid: 0 }
/** A new record, or the one that `params` or `id` names. */
const recordForm = { eid: 0, id: 0, params: {} as { id?: number } }

const own = {
  'office/office/office': {},
  'office/coopDetails/coopDetails': {
    eid: 0,
    bid: 0,
    /** Of the list that led here: 1 are the agreed requests. */
    tabIndex: 0,
  },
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
  'office/luopan/luopan': ofCompany,
  'office/invoice/index': ofCompany,
  'office/licensing/index': ofCompany,
  'office/manage/index': ofCompany,
  'office/membermenu/basicInformation/index': recordForm,
  'office/membermenu/biddingPerformance/index': ofCompany,
  'office/membermenu/biddingPerformance/details': recordForm,
  'office/membermenu/branches_/index': ofCompany,
  'office/membermenu/branches_/details': recordForm,
  'office/membermenu/changeRecords/index': ofCompany,
  'office/membermenu/changeRecords/details': recordForm,
  'office/membermenu/constructionQualification/index': ofCompany,
  'office/membermenu/constructionQualification/details': recordForm,
  'office/membermenu/creditRecord/index': ofCompany,
  'office/membermenu/creditRecord/details': recordForm,
  'office/membermenu/engineeringHonor/index': ofCompany,
  'office/membermenu/engineeringHonor/details': recordForm,
  'office/membermenu/enterpriseBlacklist/index': ofCompany,
  'office/membermenu/enterpriseBlacklist/details': recordForm,
  'office/membermenu/enterpriseShareholders/index': ofCompany,
  'office/membermenu/enterpriseShareholders/details': recordForm,
  'office/membermenu/externalInvestment/index': ofCompany,
  'office/membermenu/externalInvestment/details': recordForm,
  'office/membermenu/governmentBlacklist/index': ofCompany,
  'office/membermenu/governmentBlacklist/details': recordForm,
  'office/membermenu/legalRisk/index': ofCompany,
  'office/membermenu/legalRisk/executionCase': recordForm,
  'office/membermenu/legalRisk/hearingNotice': recordForm,
  'office/membermenu/personnelQualification/index': ofCompany,
  'office/membermenu/personnelQualification/details': recordForm,
  'office/membermenu/recordLocation/index': ofCompany,
  'office/membermenu/recordLocation/details': recordForm,
  'office/membermenu/taxRating/index': ofCompany,
  'office/membermenu/taxRating/details': recordForm,
  'office/expensesAdjust/aptitude/index': ofCompany,
  'office/expensesAdjust/aptitudeForm/index': {
    eid: 0,
    /** Empty for a new qualification. */
    id: 0,
  },
  'office/expensesAdjust/aptitudeRecord/index': ofCompany,
  'office/projectFee/projectFeeRecord/index': ofCompany,
  'office/projectFee/projectFeeList/index': ofCompany,
}

pages(own, {
  'office/office/office': { ...holdsBack, ...whiteClock },
  'office/membermenu/basicInformation/index': holdsBack,
  'office/membermenu/biddingPerformance/details': holdsBack,
  'office/membermenu/branches_/details': holdsBack,
  'office/membermenu/changeRecords/details': holdsBack,
  'office/membermenu/constructionQualification/details': holdsBack,
  'office/membermenu/creditRecord/details': holdsBack,
  'office/membermenu/engineeringHonor/details': holdsBack,
  'office/membermenu/enterpriseBlacklist/details': holdsBack,
  'office/membermenu/enterpriseShareholders/details': holdsBack,
  'office/membermenu/externalInvestment/details': holdsBack,
  'office/membermenu/governmentBlacklist/details': holdsBack,
  'office/membermenu/legalRisk/executionCase': holdsBack,
  'office/membermenu/legalRisk/hearingNotice': holdsBack,
  'office/membermenu/personnelQualification/details': holdsBack,
  'office/membermenu/recordLocation/details': holdsBack,
  'office/membermenu/taxRating/details': holdsBack,
  'office/expensesAdjust/aptitudeForm/index': holdsBack,
  'office/projectFee/projectFeeList/index': holdsBack,
})

type Own = typeof own

/** The pages on which a company adds and edits its records. */
export type OwnRecordForm = { [Page in keyof Own]: Own[Page] extends typeof recordForm ? Page : never }[keyof Own]
type HandedRecords = Record<OwnRecordForm, { record: OwnRecord }>

declare module '../navigation/routes' {
  interface Routes extends Own {}
  interface PageData extends HandedRecords {}
}
