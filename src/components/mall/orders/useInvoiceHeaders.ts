import { whenChanged } from '@/composables/records/useChanges'
import { useRecord } from '@/composables/records/useRecord'
import { mall } from '@/mall/api'
import { ORDINARY } from './invoice'

/** Whom the buyer's invoices can be for; those for special invoices only where the shop writes them. */
export function useInvoiceHeaders() {
  const headers = useRecord(async () => {
    const { special_invoice, list } = (await mall.invoices.getInvoiceList()).result ?? {}
    const hasSpecial = Boolean(special_invoice)
    return { hasSpecial, rows: (list ?? []).filter(({ type }) => type === ORDINARY || hasSpecial) }
  })
  whenChanged('invoiceHeaders', () => headers.renew())
  return headers
}
