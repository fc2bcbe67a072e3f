import { EMPLOYER, type Visits } from '@/testing/visits'

export const visits: Visits = {
  cooperate: { by: EMPLOYER },
  'cooperate/authStatus/authStatus': { query: { id: 6001 } },
  'cooperate/index/index': { query: { id: 1001, isSelectCompany: 1 } },
  'cooperate/nopay/nopay': { query: { id: 1018, bid: 6007, type: 2, pay_state: 10 } },
  'cooperate/pay/pay': { query: { id: 6007 } },
  'cooperate/success/success': { query: { id: 6001 } },
}
