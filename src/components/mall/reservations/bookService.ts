import { confirm, openSheet } from '@/utils/feedback'
import { openPage } from '@/utils/navigate'
import BookSheet from './BookSheet.vue'

export interface BookedService {
  /** Of the order that bought it. */
  oid: number
  /** Of a card: what is booked of it. */
  benefit_id?: number
  product_id: number
  reservation_type: number
  store_id: number
  store_name: string
}

/** Lets the buyer book; gives the way on, once that is done. */
export async function bookService(service: BookedService) {
  const booked = await openSheet<number | 'unclear'>(BookSheet, { service })
  if (booked === 'unclear') {
    const isWanted = await confirm({ content: '预约可能已经成功，请先查看预约单，以免重复预约', confirmText: '查看' })
    return isWanted ? () => openPage('pages_d/goods/reservation_list/index', { orderId: String(service.oid) }) : undefined
  }
  return booked ? () => openPage('pages_d/goods/reservation_status/index', { orderId: service.oid }) : undefined
}
