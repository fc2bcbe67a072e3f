import { needResult } from '@/api/answers'
import { ApiFailure, inPassing } from '@/api/failure'
import { mall } from '@/mall/api'
import type { PaymentStart } from '@/mall/endpoints/orders'
import { isSecure } from '@/utils/webAddress'
import type { Payable, PayingPlace } from './payables'

/** The way to pay that takes the money at once. */
export const BALANCE = 'yue'

const entities: Record<string, string> = { amp: '&', quot: '"', lt: '<', gt: '>', apos: "'" }
const text = (value: string) =>
  value.replace(/&(?:(amp|quot|lt|gt|apos)|#(\d+));/g, (_, name, code) => (name ? entities[name]! : String.fromCharCode(code)))
const attribute = (tag: string, name: string) => text(new RegExp(`\\b${name}=(["'])(.*?)\\1`, 'is').exec(tag)?.[2] ?? '')

/** The address that a payment's form leads to, with its fields; nothing for a form that is none, or leads elsewhere than to https. */
export function addressOfForm(html: string | undefined) {
  const action = attribute(/<form\b[^>]*>/i.exec(html ?? '')?.[0] ?? '', 'action')
  if (!isSecure(action)) return
  const fields = (html!.match(/<input\b(?:"[^"]*"|'[^']*'|[^>"'])*>/gi) ?? []).map(
    (tag) => [attribute(tag, 'name'), attribute(tag, 'value')] as const,
  )
  const query = fields.filter(([name]) => name).map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
  return [action, query.join('&')].filter(Boolean).join(action.includes('?') ? '&' : '?')
}

/** Where a payment of the mall goes on; nothing when the money has been taken already. */
export function payingPlace({ status, msg, result: { jsConfig } = {}, formContent }: PaymentStart): PayingPlace {
  if (status === 'SUCCESS') return
  const webPage = jsConfig?.mweb_url ?? addressOfForm(formContent)
  if (webPage) return { webPage }
  if (status === 'WECHAT_PAY' && jsConfig) return { weChat: jsConfig }
  throw inPassing(new ApiFailure(400, msg || '支付失败'))
}

/** The mall takes the money for an order, or for what `from_type` names. */
export const byMall = (what: string, from_type?: string): Payable => ({
  what,
  async begin(order, method) {
    const asked = { order_id: String(order), from_type, pay_type: String(method) }
    return payingPlace(needResult(await mall.orders.postOrderPay(asked)))
  },
  async state(order) {
    const { result } = await mall.orders.getPayState({ order_id: String(order), from_type })
    if (!result) return 'unclear'
    return result.status ? 'paid' : 'unpaid'
  },
})
