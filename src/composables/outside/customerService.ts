import { api } from '@/api'
import { needResult, readRecord } from '@/api/answers'
import { noteTopPage, openPage } from '@/navigation/navigate'
import { toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { phone } from './phone'

/** Opens the chat with customer service, and tells whether it has; `urlTitle` is the page's title. */
export async function concat(urlTitle: string) {
  const isOnTop = noteTopPage()
  const answer = await withLoading('加载中', () => api.index.getconcat.post({}))
  const { accessId, partment, num } = needResult(answer)
  return isOnTop() && openPage('pages/customer/customer', { accessId, agent: partment, peerId: num, urlTitle })
}

export async function hotline(): Promise<string> {
  return readRecord(await api.index.hotline.post({}))?.hotline ?? ''
}

/** Dials the hotline. */
export async function callService() {
  const isOnTop = noteTopPage()
  const number = await withLoading('加载中', hotline)
  if (!isOnTop()) return
  if (number) phone(number)
  else toast('请配置官方电话')
}
