import { track } from '@/api/track'
import type { Id } from '@/api/types/values'
import { config } from '@/config'
import { NO_WECHAT, shareMiniProgram } from '@/platform/wechat'
import { toast } from '@/screen/feedback'

/** Leaves the payment to the customer: a card in their chat opens the order for them. */
export async function shareToPay({ eid, bid, pay_state }: { eid: Id; bid: Id; pay_state: number }) {
  track({ event_name: 'trigger_sharing', page_name: '联营合作支付', sharing_type: 1 })
  const { state } = await shareMiniProgram({
    title: '联营合作服务费需要您支付',
    path: `/cooperate/nopay/nopay?id=${eid}&bid=${bid}&type=2&pay_state=${pay_state || ''}&share=1`,
    imageUrl: config.SHARE_PICTURE,
  })
  if (state === 'unavailable') toast(NO_WECHAT)
}
