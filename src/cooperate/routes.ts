import type { CompanyFilter } from '@/components/cooperation/companyFilter'
import { holdsBack, pages } from '../navigation/routes'

const own = {
  'cooperate/index/index': {
    /** With the `id` of a company that was chosen first. */
    isSelectCompany: false,
    id: 0,
    /** Changes the unpaid order `bid`. */
    isOrDer: false,
    bid: '',
    /** Text of an agent's scanned code. */
    q: '',
    /** The same code, opened by a camera: the agent and their service centre. */
    jlr_phone: '',
    serviceId: '',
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
}

pages(own, {
  'cooperate/index/index': holdsBack,
  'cooperate/nopay/nopay': holdsBack,
})

type Own = typeof own

declare module '../navigation/routes' {
  interface Routes extends Own {}

  interface PageData {
    'cooperate/index/index': { filter: CompanyFilter }
  }
}
