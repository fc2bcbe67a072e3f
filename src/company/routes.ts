import { pages, whiteClock } from '../navigation/routes'

const own = {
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
}

pages(own, {
  'company/info/info': whiteClock,
  'company/rank/rank': whiteClock,
  'company/zb/zb': whiteClock,
  'company/rongyu/rongyu': whiteClock,
  'company/chengxin/chengxin': whiteClock,
  'company/xinyong/xinyong': whiteClock,
  'company/beian/beian': whiteClock,
  'company/zizhiInfo/zizhiInfo': whiteClock,
  'company/renyuan/renyuan': whiteClock,
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
