import { attempt, type Outcome } from './outcome'

/** The platform says that the text was copied, unless the caller does. */
export const copyText = (data: string, { showToast = true } = {}): Promise<Outcome> =>
  attempt(() => uni.setClipboardData({ data, showToast }))
