import { openSheet } from '@/screen/feedback'
import { longPresets, type DateRange, type Preset } from './dateRange'
import DateRangeSheet from './DateRangeSheet.vue'

interface Options {
  title?: string
  presets?: Preset[]
}

/** Lets the user choose from which day to which; both ends are empty when they take the range back. */
export const pickDateRange = (
  value: DateRange = { start: '', end: '' },
  { title = '按项目开始结束日期筛选', presets = longPresets }: Options = {},
) => openSheet<DateRange>(DateRangeSheet, { title, value, presets })
