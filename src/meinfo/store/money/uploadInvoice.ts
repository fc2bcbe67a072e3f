import { api } from '@/api'
import type { StoreIncomeRow } from '@/api/types/serviceWork'
import { chooseSource, pickFiles, storeFiles } from '@/composables/uploads/uploads'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'

const MOST_PICTURES = 9

/** Photographs or picks the invoice of a payment and sends it; the server takes one picture at a time. */
export async function uploadInvoice({ bid, jiesuan, price }: Pick<StoreIncomeRow, 'bid' | 'jiesuan' | 'price'>) {
  const source = await chooseSource()
  const pictures = source ? await pickFiles(source, MOST_PICTURES) : []
  if (!pictures.length) return
  const areStored = await withLoading('上传中', async () => {
    const invoices: string[] = []
    const areAll = await storeFiles(pictures, { room: MOST_PICTURES, unit: '张图' }, (address) => invoices.push(address))
    for (const invoice_url of invoices) {
      await api.service.invoice.post({ bid, invoice_url, price_num: jiesuan, invoice_amount: price })
    }
    return areAll
  })
  if (areStored) toast('上传成功')
}
