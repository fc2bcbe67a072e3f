import { api } from '@/api'
import type { ApiResponse } from '@/api/endpoint'
import { isRefusal } from '@/api/failure'
import type { PaymentPage } from '@/api/types/orders'
import type { Id } from '@/api/types/values'
import type { PayType } from '@/mall/endpoints/orders'
import { readStored } from '@/storage/storage'
import { byMall } from './mallPayable'

export const WECHAT = 1
export const ALIPAY = 2

/** A way to pay: those of the platform, or one that the mall's server lists. */
export type PayMethod = typeof WECHAT | typeof ALIPAY | PayType

/** `unclear`: the server doesn't say, or counts it as paid and still takes money. */
type PaymentState = 'unpaid' | 'paid' | 'unclear'

/** Where the user goes on to pay; nothing when that is done by then, from a balance for instance. */
export type PayingPlace = { webPage: string } | { miniProgram: string } | { weChat: object } | undefined

/** How a server takes the money for one kind of order. */
export interface Payable {
  /** What the user calls it. */
  what: string
  begin(order: Id, method: PayMethod): Promise<PayingPlace>
  state(order: Id): Promise<PaymentState>
}

interface PlatformOrder {
  what: string
  /** Begins an Alipay payment, and gives the address of its page. */
  alipay(order: Id): Promise<ApiResponse<PaymentPage>>
  /** 10 not paid, 20 paid, 30 a fee that can still be paid. */
  state(order: Id): Promise<number | undefined>
  /** By this the mini-program knows the kind; an order without it is a service fee. */
  type?: number
  /** A payment that Alipay refuses goes on in WeChat. */
  elseWeChat?: boolean
}

const platformStates: Record<number, PaymentState | undefined> = { 10: 'unpaid', 20: 'paid' }

/** The platform takes money by Alipay's page, or in its mini-program. */
function byPlatform({ what, alipay, state, type, elseWeChat }: PlatformOrder): Payable {
  async function alipayPage(order: Id) {
    try {
      return (await alipay(order)).result?.acc_resp_fields?.code ?? ''
    } catch (error) {
      if (!elseWeChat || !isRefusal(error)) throw error
      return ''
    }
  }
  return {
    what,
    async begin(order, method) {
      if (method === ALIPAY) {
        const webPage = await alipayPage(order)
        if (webPage || !elseWeChat) return { webPage }
      }
      return { miniProgram: `pages/appPay/appPay?id=${order}&tk=${readStored('token')}${type ? `&type=${type}` : ''}` }
    },
    state: async (order) => platformStates[Number(await state(order))] ?? 'unclear',
  }
}

const alipay = { payment_code: 'alipay_app', member_wxopenid: '' } as const

/** All that the app sells. A new kind is an entry here; `usePayment` does the rest. */
export const payables = {
  pin: byPlatform({
    what: '置顶付款',
    alipay: (order_id) => api.work.top_order_pay({ order_id, ...alipay }),
    state: async (order_id) => (await api.work.top_order_info({ order_id })).result?.pay_status,
    type: 2,
  }),
  massMessage: byPlatform({
    what: '群发付款',
    alipay: (job_msg_order_id) => api.work.msg_order_pay({ job_msg_order_id, ...alipay }),
    state: async (job_msg_order_id) => (await api.work.msg_get_order_info({ job_msg_order_id })).result?.pay_status,
    type: 3,
  }),
  fee: byPlatform({
    what: '服务费付款',
    alipay: (id) => api.company.YlPay.post({ id, payment_code: 'alipay_app' }),
    state: async (id) => (await api.company.getBidPayState.post({ id })).result?.pay_state,
    elseWeChat: true,
  }),
  mallOrder: byMall('付款'),
  recharge: byMall('充值', 'recharge'),
  offline: byMall('付款', 'offline'),
} satisfies Record<string, Payable>

export type PayableKind = keyof typeof payables
