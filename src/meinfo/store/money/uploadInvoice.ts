import { api } from '@/api'
import type { StoreIncomeRow } from '@/api/types/serviceWork'
import { chooseSource, pickFiles, uploadFile } from '@/composables/uploads'
import { toast } from '@/utils/feedback'
import { withLoading } from '@/utils/loading'

const MOST_PICTURES = 9

/** Photographs or picks the invoice of a payment and sends it; the server takes one picture at a time. */
export async function uploadInvoice({ bid, jiesuan, price }: Pick<StoreIncomeRow, 'bid' | 'jiesuan' | 'price'>) {
  const source = await chooseSource()
  const pictures = source ? await pickFiles(source, MOST_PICTURES) : []
  if (!pictures.length) return
  await withLoading('上传中', async () => {
    for (const { path } of pictures) {
      const invoice_url = await uploadFile(path)
      await api.service.invoice.post({ bid, invoice_url, price_num: jiesuan, invoice_amount: price })
    }
  })
  toast('上传成功')
}
