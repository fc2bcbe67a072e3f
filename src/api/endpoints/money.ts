import { addsUp, get, post } from '../endpoint'
import type { BidResult, BidResultForm, DuePayment, MadePayment, PaymentReport, PaymentsQuery, ProjectQuery } from '../types/fees'
import type { Sum } from '../types/values'

export const money = {
  getBidResult: get<ProjectQuery, BidResult | null>('GET', 'income/getBidResult'),
  get_order_price_list: get<PaymentsQuery, { pay_num_list: DuePayment[] }>('GET', 'cooperate/get_order_price_list'),
  get_order_actual_price_list: get<PaymentsQuery, MadePayment[]>('GET', 'cooperate/get_order_actual_price_list'),
  confirm_order_price: addsUp(post<PaymentReport>('POST', 'cooperate/confirm_order_price'), '打款提交', { of: 'bid' }),
  /** The same for a payment that is there, whose last state holds. */
  correct_order_price: post<PaymentReport>('POST', 'cooperate/confirm_order_price'),
  createBidResult: addsUp(get<BidResultForm>('GET', 'income/createBidResult'), '中标结果提交'),

  // The platform offers these, too; no page calls them.
  getServiceFee: get<ProjectQuery & { content: string }, { service_fee: Sum }>('GET', 'income/getServiceFee'),
}
