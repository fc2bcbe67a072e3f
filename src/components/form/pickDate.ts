import { openSheet } from '@/screen/feedback'
import DateSheet from './DateSheet.vue'
import type { DateMode } from './dateWheels'

interface Options {
  title?: string
  mode?: DateMode
  /** Written like the date itself. */
  min?: string
  max?: string
  /** Offered in place of 取消, for a date that isn't settled yet: "待定". */
  open?: string
  /** What the user is told of a date that can't be: the wheels stay. */
  refusal?: (date: string) => string | undefined
}

/** Lets the user choose a date on wheels; starts at `value`, or today. */
export const pickDate = (value: string, { title = '选择日期', mode = 'date', ...limits }: Options = {}) =>
  openSheet<string>(DateSheet, { title, mode, value, ...limits })
