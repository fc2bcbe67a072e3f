import { api } from '@/api'
import { track } from '@/api/track'
import type { JointRequest } from '@/api/types/office'
import { askText } from '@/components/form/askText'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { presentUser } from '@/storage/user'

export const REFUSE = 1
export const AGREE = 2
export type Answer = typeof REFUSE | typeof AGREE

type Asked = Pick<JointRequest, 'bid' | 'pro_name'>

/** Where a reason waits that did not reach the server. */
const nameOf = (bid: number) => `refusal ${bid}`

let sending = false

/** The reason of a refusal, '' for a grant, or nothing when the user changes their mind. */
async function ask({ bid, pro_name }: Asked, answer: Answer) {
  if (answer === AGREE) return (await confirm({ title: '', content: `确认要授权‘${pro_name}’吗？` })) ? '' : undefined
  const placeholder = '请输入拒绝原因'
  return askText({ title: '拒绝授权', placeholder, draft: nameOf(bid), long: true, required: placeholder })
}

/** Answers a request for the company's qualifications; resolves to the reason given once the server has taken it. */
export async function decide(request: Asked, answer: Answer, staff?: number[]) {
  const refuse_msg = await ask(request, answer)
  if (refuse_msg === undefined || sending) return
  const { bid } = request
  sending = true
  const { typed } = presentUser()
  try {
    const decision = { bid, is_use: answer, refuse_msg, ...(staff && { zhipairenyaun: staff.join() }) }
    await withLoading('提交中', () => api.office.refund_price.post(decision))
  } finally {
    sending = false
  }
  typed.delete(nameOf(bid))
  toast(answer === AGREE ? '授权成功' : '拒绝成功')
  return { refuse_msg }
}

/** Tells the collector of an answer that was given in the list. */
export function trackAnswer({ bid, show_service_price }: JointRequest, en_eid: number, answer: Answer, fail_result: string) {
  const event = { en_eid, bid_id: bid, process_progress: 100, show_service_price }
  if (answer === AGREE) track({ event_name: 'show_service_price', ...event })
  else track({ event_name: 'cooperation_fail', ...event, fail_result })
}
