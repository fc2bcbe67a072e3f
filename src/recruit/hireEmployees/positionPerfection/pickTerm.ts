import { openSheet } from '@/utils/feedback'
import { dictOptions } from '@/utils/recruitDict'
import OptionSheet from './OptionSheet.vue'

const titles = { people_num: '人数', duration: '工期' }

/** Where the wheel stands while nothing is chosen. */
const FIRST = 2

/** Lets the user choose how many people, or for how long; gives the code, or nothing. */
export async function pickTerm(term: keyof typeof titles, code = FIRST) {
  const options = dictOptions(term)
  const place = await openSheet<number>(OptionSheet, {
    title: titles[term],
    options: options.map(({ text }) => text),
    place: options.findIndex(({ value }) => value === Number(code)),
  })
  return place === undefined ? undefined : options[place]!.value
}
