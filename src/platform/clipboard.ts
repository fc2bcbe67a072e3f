import { toast } from '@/screen/feedback'
import { attempt, type Outcome } from './outcome'

/** Tells the user that the text was copied, unless the caller does. */
export async function copyText(data: string, { showToast = true } = {}): Promise<Outcome> {
  const copied = await attempt(() => uni.setClipboardData({ data, showToast: false }))
  if (showToast && copied.state === 'done') toast('内容已复制')
  return copied
}
