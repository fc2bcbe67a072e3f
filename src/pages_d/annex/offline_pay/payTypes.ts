import { BALANCE } from '@/composables/payment/mallPayable'
import type { OfflineMethods } from '@/mall/endpoints/money'
import type { PayTypeRow } from '@/mall/endpoints/orders'

/** The ways to pay that the mall has open. */
export function payTypesOf({ ali_pay_status, pay_weixin_open, yue_pay_status }: OfflineMethods): PayTypeRow[] {
  const all = [
    { isOpen: pay_weixin_open === 1, value: 'weixin', sign: 'wechat', name: '微信支付', title: '使用微信快捷支付' },
    { isOpen: String(ali_pay_status) === '1', value: 'alipay', sign: 'alipay', name: '支付宝支付', title: '使用支付宝支付' },
    { isOpen: yue_pay_status === 1, value: BALANCE, sign: 'balance', name: '余额支付', title: '' },
  ]
  return all.filter(({ isOpen }) => isOpen).map(({ isOpen: _, sign, ...type }) => ({ ...type, icon: `/static/pay/${sign}.svg` }))
}
