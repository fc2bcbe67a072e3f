import type { CollectEvent } from '@/api/collect'
import type { Notice } from '@/api/types/messages'
import { parseQuery } from '@/navigation/links'
import { isTabPage } from '@/navigation/pages'
import type { Route } from '@/navigation/routes'

const ORDERS = 'meinfo/orderlist/orderlist' satisfies Route

interface Opening {
  link: string
  /** The page is one for who looks for work. */
  asSeeker: boolean
  events: CollectEvent[]
}

const kindOfAuthorisation = (title: string) => (title.includes('发票') ? '发票' : title.includes('授权') && '授权书')

/** Where a tap on a system message leads, and what the collector hears of it. */
export function openingOf({ member_msg_url, member_msg_title, member_msg_is_read }: Notice): Opening {
  const link = (member_msg_url ?? '').replace(/\s/g, '')
  const query = parseQuery(link.split('?')[1] ?? '')
  const clicked = (tipType: string) => ({ event_name: 'click_message', member_msg_is_read, tipType })
  if (link.includes('orderlist')) {
    const event = { event_name: 'click_payment_redirect', bid_id: query.bid_id, bid_price: query.bid_price }
    return { link: ORDERS, asSeeker: false, events: [event, clicked('订单未支付')] }
  }
  const tipType = link.includes('authStatus') && kindOfAuthorisation(member_msg_title)
  return {
    link,
    asSeeker: isTabPage(link),
    events: tipType ? [{ event_name: 'click_authorization_handle', productId: query.id, tipType }, clicked(tipType)] : [],
  }
}
