import { visits as company } from '@/company/visits'
import { visits as cooperate } from '@/cooperate/visits'
import '@/features'
import { visits as incomeinfo } from '@/incomeinfo/visits'
import { visits as meinfo } from '@/meinfo/visits'
import { visits as office } from '@/office/visits'
import { visits as pages } from '@/pages/visits'
import { visits as pagesC } from '@/pages_c/visits'
import { visits as activity } from '@/pages_d/activity/visits'
import { visits as mallAdmin } from '@/pages_d/admin/visits'
import { visits as annex } from '@/pages_d/annex/visits'
import { visits as behalf } from '@/pages_d/behalf/visits'
import { visits as columnGoods } from '@/pages_d/columnGoods/visits'
import { visits as discover } from '@/pages_d/discover/visits'
import { visits as extension } from '@/pages_d/extension/visits'
import { visits as mallGoods } from '@/pages_d/goods/visits'
import { visits as shortVideos } from '@/pages_d/short_video/visits'
import { visits as shops } from '@/pages_d/store/visits'
import { visits as mallUsers } from '@/pages_d/users/visits'
import { visits as recruit } from '@/recruit/visits'
import { visits as search } from '@/search/visits'
import { visits as service } from '@/service/visits'
import { visits as settle } from '@/settle/visits'
import { WORKER, type Visit, type Visits } from '@/testing/visits'
import { visits as vlnews } from '@/vlnews/visits'
import { listPages } from '../src/navigation/routes'

const declared: Visits = {
  ...company,
  ...cooperate,
  ...incomeinfo,
  ...meinfo,
  ...office,
  ...pages,
  ...pagesC,
  ...activity,
  ...mallAdmin,
  ...annex,
  ...behalf,
  ...columnGoods,
  ...discover,
  ...shortVideos,
  ...shops,
  ...extension,
  ...mallGoods,
  ...mallUsers,
  ...recruit,
  ...search,
  ...service,
  ...settle,
  ...vlnews,
}

/** From the feature's own to the page's own. */
const shortestFirst = Object.keys(declared).sort((one, other) => one.length - other.length)

function visitOf(route: string) {
  const visit: Visit = {}
  for (const start of shortestFirst) {
    if (!`${route}/`.startsWith(`${start}/`)) continue
    const { query, ...rest } = declared[start]!
    Object.assign(visit, rest, query && { query: { ...visit.query, ...query } })
  }
  return visit
}

/** Every page of the app, with all that it takes to see something on it. */
export const visits = listPages().map(({ path: route }) => {
  const { by: member = WORKER, query, withMall = false, isBlank = false } = visitOf(route)
  return { route, member, query, withMall, isBlank }
})
