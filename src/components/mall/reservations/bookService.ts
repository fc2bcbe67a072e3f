import { openPage } from '@/navigation/navigate'
import { openSheet } from '@/screen/feedback'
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
  const isBooked = await openSheet<boolean>(BookSheet, { service })
  return isBooked ? () => openPage('pages_d/goods/reservation_status/index', { orderId: service.oid }) : undefined
}
