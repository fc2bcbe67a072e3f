import { handFarBack } from '@/composables/page/usePageOffers'
import { orderKeysOf, type OrderQuery } from '@/mall/orderKeys'
import { leavePages, openPage } from '@/navigation/navigate'

declare module '@/composables/page/usePageOffers' {
  interface PageOperations {
    /** An order takes its address while it is being put together, its invoice also later. */
    orderAddress(id: number): void
    orderInvoice(invoice: { id: number; name: string }): void
  }
}

/** Leads back to the order that something was chosen for: to its page if that lies below, else to a new one. */
export function backToOrder(query: OrderQuery, { addressId, invoice }: { addressId?: number; invoice?: { id: number; name: string } }) {
  const pages = addressId ? handFarBack('orderAddress', addressId) : invoice ? handFarBack('orderInvoice', invoice) : 0
  if (pages) return leavePages(pages)
  openPage(
    'pages_d/goods/order_confirm/index',
    {
      ...orderKeysOf(query),
      ...(addressId && { addressId, is_address: 1 }),
      ...(invoice && { invoice_id: invoice.id, invoice_name: invoice.name }),
    },
    { how: 'replace' },
  )
}
