import { get, post } from '../endpoint'

export const afterSale = {
  getRefundOrderList: get('after_sale/list'),
  refundGoodsList: get('after_sale/goods'),
  getRefundForm: post('after_sale/form'),
  postRefund: post('after_sale/apply'),
  getRefundOrderDetail: get('after_sale/detail'),
  refundExpress: post('after_sale/send_back'),
  cancelRefundOrder: post('after_sale/cancel'),
  refundOrderDel: post('after_sale/delete'),
  orderRefundAgain: post('after_sale/again'),
}
