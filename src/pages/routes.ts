import { holdsBack, pages, systemBar } from '../navigation/routes'

const own = {
  'pages/workList/index': {
    /** 1 find work, 2 hire workers, 3 find subcontracts. */
    occupationType: 0,
    /** The tab to light: a post's or a work type's by its id, or -1 for the first one. */
    refreshTab: 0,
    /** Lights the tab after "推荐". */
    inPageChooseTab1: false,
    isShare: false,
  },
  'pages/pcLogin/pcLogin': {},
  'pages/cooperate/search/index': {
    /** The menu to open, by its number. */
    searchType: 0,
  },
  'pages/gzh/gzh': {},
  'pages/message/index': {
    /** 0 groups and members, 1 members alone. */
    tabindex: 0,
  },
  'pages/noData/index': { type: '' },
  'pages/me/me': {},
  'pages/webView/index': {
    /** Of a document, or of who takes a payment on the page that `weburl` stores. */
    name: '',
  },
  'pages/webView/webView': { url: '', title: '' },
  'pages/customer/customer': {
    /** The service desk, the adviser there and the member, as the desk knows them. */
    accessId: '',
    agent: '',
    peerId: '',
    urlTitle: '',
  },
  'pages/appPay/appPay': { id: '', tk: '', type: '' },
  'pages/positionManagement/index': {},
}

pages(own, {
  'pages/workList/index': holdsBack,
  'pages/pcLogin/pcLogin': holdsBack,
  'pages/cooperate/search/index': holdsBack,
  'pages/gzh/gzh': holdsBack,
  'pages/noData/index': holdsBack,
  'pages/webView/index': systemBar,
  'pages/webView/webView': systemBar,
  'pages/customer/customer': systemBar,
  'pages/positionManagement/index': holdsBack,
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
  interface PageData {
    /** Of a login on the web, as the member has scanned it: from an address it could be a stranger's. */
    'pages/pcLogin/pcLogin': { code: string }
  }
}
