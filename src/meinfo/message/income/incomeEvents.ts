import type { CollectEvent } from '@/api/collect'
import type { Notice } from '@/api/types/messages'
import { parseQuery } from '@/navigation/links'

const kinds: Record<string, string> = { 1: '授权服务费', 2: '工程管理费' }

/** What the collector hears when a notice of income is opened: the link tells its figures. */
export function incomeEvents({ member_msg_id, member_msg_is_read, member_msg_url }: Notice): CollectEvent[] {
  const { price_type = '', price_amount, bid_id } = parseQuery((member_msg_url ?? '').split('?')[1] ?? '')
  const tipType = kinds[price_type]
  if (!tipType) return []
  return [
    { event_name: 'click_view_revenue_notification', member_msg_id, tipType, price_amount, bid_id },
    { event_name: 'click_message', member_msg_is_read, tipType },
  ]
}
