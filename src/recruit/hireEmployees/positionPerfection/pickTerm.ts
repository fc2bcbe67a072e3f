import { openSheet } from '@/screen/feedback'
import { dictOptions } from '@/utils/recruitDict'
import OptionSheet from './OptionSheet.vue'

const titles = { people_num: '人数', duration: '工期' }

/** Where the wheel stands while nothing is chosen: on its second row. */
const START = 1

/** Lets the user choose how many people, or for how long; gives the code, or nothing. */
export async function pickTerm(term: keyof typeof titles, code?: number) {
  const options = dictOptions(term)
  const chosen = options.findIndex(({ value }) => value === code)
  const place = await openSheet<number>(OptionSheet, {
    title: titles[term],
    options: options.map(({ text }) => text),
    place: chosen < 0 ? START : chosen,
  })
  return place === undefined ? undefined : options[place]!.value
}
