import { get, post } from '../endpoint'

export const deliveryWork = {
  deliveryInfo: get('delivery/clerk'),
  deliveryStatistics: get('delivery/figures'),
  deliveryList: get('delivery/days'),
  deliveryOrderList: get('delivery/orders'),
  confirmDelivery: post('delivery/arrived'),
}
