import { get, post } from '../endpoint'

export const money = {
  orderOfflinePayType: get('offline_pay/methods'),
  offlineCheckPrice: get('offline_pay/price'),
  offlineCreate: post('offline_pay/create'),
  getRechargeApi: get('user/balance/offers'),
  rechargeAPi: post('user/balance/recharge'),
}
