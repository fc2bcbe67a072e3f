import { openSheet } from '@/utils/feedback'
import TextSheet from './TextSheet.vue'

interface Options {
  title: string
  placeholder?: string
  value?: string
  maxlength?: number
}

/** Asks for a line of text; gives it trimmed, or nothing when the user changes their mind. */
export const askText = ({ title, placeholder = '请输入', value = '', maxlength = 100 }: Options) =>
  openSheet<string>(TextSheet, { title, placeholder, value, maxlength })
