import type { ApiResponse } from '@/api/endpoint'
import type { BuyerAddress } from '@/mall/endpoints/addresses'
import type { OrderQuery } from '@/mall/orderKeys'
import { openSheet } from '@/screen/feedback'
import AddressSheet from './AddressSheet.vue'

declare module '@/composables/records/useChanges' {
  interface Topics {
    buyerAddresses: true
  }
}

export const placeOf = ({ province, city, district, street, detail }: Omit<BuyerAddress, 'id' | 'real_name' | 'phone' | 'is_default'>) =>
  [province, city === province ? '' : city, district, street, detail].filter(Boolean).join('')

export const receiverOf = ({ real_name, phone }: Pick<BuyerAddress, 'real_name' | 'phone'>) => [real_name, phone].filter(Boolean).join(' ')

/** Whose addresses they are, unless the buyer's own. */
export interface AddressBook {
  load: () => Promise<ApiResponse<BuyerAddress[] | null>>
  /** Opens where a new one is written. */
  add: () => void
}

/** Lets the buyer choose one of their addresses, for an order by its `keys`; gives nothing when they close the sheet. */
export const chooseAddress = (chosen?: number, keys?: Partial<OrderQuery>, book?: AddressBook) =>
  openSheet<BuyerAddress>(AddressSheet, { chosen, keys, book })
