import { openSheet } from '@/screen/feedback'
import type { ChosenArea } from '@/utils/areas'
import AreaSheet from './AreaSheet.vue'

/** Lets the user choose a province, a city or a district; it opens where `value` lies. */
export const pickArea = (value?: ChosenArea, title = '选择地区') => openSheet<ChosenArea>(AreaSheet, { title, value })
