import { api } from '@/api'
import type { ApiResponse } from '@/api/endpoint'
import type { PaymentPage } from '@/api/types/orders'
import type { Id } from '@/api/types/values'

/** How the platform takes the money for one kind of order. */
export interface Payable {
  /** Begins an Alipay payment, and gives the address of its page. */
  pay(order: Id): Promise<string | undefined>
  /** 10 not paid, 20 paid. */
  state(order: Id): Promise<number>
  /** A payment that Alipay refuses goes on in WeChat. */
  elseWeChat?: boolean
  /** By this the mini-program knows the kind; an order without it is a service fee. */
  miniProgram?: number
}

const alipay = { payment_code: 'alipay_app', member_wxopenid: '' } as const

const addressIn = async (answer: Promise<ApiResponse<PaymentPage>>) => (await answer).result?.acc_resp_fields?.code

/** All that the app sells. A new kind is an entry here; `usePayment` does the rest. */
export const payables = {
  pin: {
    pay: (order_id) => addressIn(api.work.top_order_pay({ order_id, ...alipay })),
    state: async (order_id) => (await api.work.top_order_info({ order_id })).result.pay_status,
    miniProgram: 2,
  },
  massMessage: {
    pay: (job_msg_order_id) => addressIn(api.work.msg_order_pay({ job_msg_order_id, ...alipay })),
    state: async (job_msg_order_id) => (await api.work.msg_get_order_info({ job_msg_order_id })).result.pay_status,
    miniProgram: 3,
  },
  fee: {
    pay: (id) => addressIn(api.company.YlPay.post({ id, payment_code: 'alipay_app' })),
    state: async (id) => Number((await api.company.getBidPayState.post({ id })).result?.pay_state),
    elseWeChat: true,
  },
} satisfies Record<string, Payable>

export type PayableKind = keyof typeof payables
