import { openSheet } from '@/screen/feedback'
import TextSheet from './TextSheet.vue'

interface Options {
  title: string
  placeholder?: string
  /** What its button says. */
  action?: string
  value?: string
  maxlength?: number
  /** Gives the text several lines. */
  long?: boolean
  /** Takes a sum alone. */
  amount?: boolean
  /** Takes a whole number alone. */
  count?: boolean
  /** Keeps an empty text from being confirmed, with this notice. */
  required?: string
  /** Names a text of some length: it waits among what its member has `typed` until `send` has sent it. */
  draft?: string
  /** Sends the text, which stands there until the server has taken it. */
  send?: (text: string) => Promise<unknown>
}

/** Asks for a text; gives it trimmed, or nothing when the user changes their mind. */
export const askText = ({ title, placeholder = '请输入', action = '确定', value = '', maxlength = 100, ...more }: Options) =>
  openSheet<string>(TextSheet, { title, placeholder, action, value, maxlength, ...more })
