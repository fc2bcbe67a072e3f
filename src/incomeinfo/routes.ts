import type { ManagerType } from '@/api/types/serviceWork'
import { holdsBack, pages } from '../navigation/routes'

const own = {
  'incomeinfo/income/income': {},
  'incomeinfo/assign/assign': {
    sign_service_id: '',
    /** The assignment of a construction company to the store. */
    id: '',
  },
  'incomeinfo/compSettl/compSettl': {
    /** The service centre. */
    eid: 0,
  },
  'incomeinfo/compSettlDetail/index': {
    /** The company's `eid`. */
    id: 0,
  },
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
  'incomeinfo/detail/detail': {
    id: 0,
    /** As what the member looks at the order; see `ManagerType`. */
    type: 1,
  },
  'incomeinfo/revenueDetail/revenueDetail': {
    /** Whose income: 1 a manager's, 2 that of who invites construction companies. */
    types: 1,
  },
}

pages(own, {
  'incomeinfo/income/income': holdsBack,
  'incomeinfo/detail/detail': holdsBack,
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}
}
