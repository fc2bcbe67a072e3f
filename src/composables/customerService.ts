import { api } from '@/api'
import { readRecord } from '@/api/answers'
import { openPage } from '@/utils/navigate'

/** Opens the chat with customer service; `urlTitle` is the page's title. */
export async function concat(urlTitle: string) {
  const { result } = await api.index.getconcat.post({})
  const { accessId, partment, num } = result
  openPage('pages/customer/customer', { accessId, agent: partment, peerId: num, urlTitle })
}

export async function hotline(): Promise<string> {
  return readRecord(await api.index.hotline.post({}))?.hotline ?? ''
}
